/**
 * Holds the wording of the privacy notice and the terms of use, in Chinese and in English, as
 * plain data. The key of an entry in `PAGES` is also its address: `createPages` makes one route
 * from each key and takes the language from its first two characters, so renaming a key moves the
 * page, and a new entry is served without further code. The languages are independent entries with
 * nothing to tie them together, so a change to one text has to be carried over to its counterpart
 * by hand.
 */
export type Page = {
  /**
   * Appears twice on the page, as the document's title and as its main heading.
   */
  readonly title: string
  /**
   * Becomes a single paragraph above the first section; a line break in it would show as a mere
   * space.
   */
  readonly intro: string
  /**
   * Shown in the order of the array. Each text becomes one paragraph under its heading, so a
   * section that needs two paragraphs has to be split into two entries.
   */
  readonly sections: readonly (readonly [heading: string, text: string])[]
}

/** By language and page name, as they stand in the address. */
export const PAGES: Readonly<Record<string, Page>> = {
  'zh/privacy': {
    title: '数据隐私声明',
    intro:
      '本声明说明 Amperio 应用在设施运维工作中处理哪些个人数据、用于什么目的，以及您拥有的权利。',
    sections: [
      [
        '我们处理的数据',
        '账号信息（登录名、姓名、手机号、邮箱），您在工单中填写的记录、拍摄的照片和手写签名，以及设备标识和系统版本。',
      ],
      [
        '使用目的',
        '用于登录验证、分派和记录运维工作、发送报警与工单通知，以及排查故障。我们不会将这些数据用于广告。',
      ],
      [
        '权限',
        '相机用于拍照和扫码，相册用于选择照片，位置仅在您为工单记录地点时使用。您可以随时在系统设置中关闭这些权限。',
      ],
      [
        '保存期限',
        '工单记录按您所在企业的规定保存。离线下载的工单保存在本机，切换客户或退出登录时删除。',
      ],
      ['您的权利', '您可以查询、更正或删除您的个人数据，也可以在“个人中心”注销账号。'],
      ['联系我们', '如有疑问，请联系您所在企业的管理员，或拨打登录页面上的服务电话。'],
    ],
  },
  'zh/app': {
    title: '使用条款',
    intro: '使用 Amperio 应用即表示您同意以下条款。',
    sections: [
      [
        '账号',
        '账号由您所在企业的管理员开通，仅限本人使用。请妥善保管密码，发现异常请立即通知管理员。',
      ],
      [
        '安全作业',
        '应用中的数据和提示不能代替现场的安全规程。操作电气设备前，请按规程停电、验电、挂接地线并悬挂标示牌。',
      ],
      ['数据准确性', '请如实填写工单、检查结果和签名。实时数据可能因网络中断而延迟。'],
      ['服务变更', '我们会更新应用的功能。涉及您权益的重要变更，会提前在应用内告知。'],
    ],
  },
  'en/privacy': {
    title: 'Privacy Notice',
    intro:
      'This notice says which personal data the Amperio app handles while you maintain installations, what for, and which rights you have.',
    sections: [
      [
        'What we handle',
        'Your account (login name, name, telephone, e-mail), what you write, photograph and sign in work orders, and the device’s id and system version.',
      ],
      [
        'What for',
        'To log you in, to assign and record maintenance work, to notify you of alarms and work orders, and to find faults. Never for advertising.',
      ],
      [
        'Permissions',
        'The camera takes pictures and scans codes, the photo library offers pictures to choose from, and your position is used only when you record the place of a work order. You can withdraw each in the system settings.',
      ],
      [
        'How long',
        'Work orders are kept as your company rules. Work orders downloaded for offline use lie on this device, and go when you change the customer or log out.',
      ],
      [
        'Your rights',
        'You can see, correct or delete your personal data, and deactivate your account on the Profile page.',
      ],
      ['Contact', 'Please ask your company’s administrator, or call the number on the login page.'],
    ],
  },
  'en/app': {
    title: 'Terms of Use',
    intro: 'By using the Amperio app you agree to these terms.',
    sections: [
      [
        'Account',
        'Your company’s administrator opens your account. It is yours alone: keep the password safe, and report anything unusual at once.',
      ],
      [
        'Safe work',
        'What the app shows does not replace the safety rules on site. Before you work on electrical equipment, disconnect it, check that it is dead, earth it, and put up the signs.',
      ],
      [
        'Accuracy',
        'Fill in work orders, results and signatures truthfully. Live values can be late when the network fails.',
      ],
      [
        'Changes',
        'The app changes over time. What touches your rights is announced in the app beforehand.',
      ],
    ],
  },
}
