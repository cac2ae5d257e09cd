import { NO_RIGHT } from '@/app/offline/ticketFailures'

type ScanFailure = {
  /** For the scan screen, which says it in place of the alert. */
  readonly errorMessage?: string
  /** The same as a short notice. */
  readonly errorToast?: string
  readonly nameExist?: true
}

const NO_ASSETS = '您没有查看资产权限，请联系系统管理员'

export const SCAN_FAILURES: Readonly<Record<string, ScanFailure>> = {
  [NO_RIGHT.code]: { errorMessage: NO_RIGHT.text },
  '050001207024': { errorMessage: NO_RIGHT.text },
  '040000307009': { errorMessage: NO_ASSETS },
  '050001251009': { errorMessage: NO_ASSETS },
  '050001201010': { errorMessage: '您扫的二维码不是Amperio资产二维码，请确认' },
  '050001201914': {
    errorMessage:
      '该资产的物料号（CR）还未在系统中注册，请在APP“我的”页面填写“用户反馈”，并把二维码图片传给我们！',
  },
  '050001201005': { errorToast: '设备名称重复', nameExist: true },
  '050001201908': { errorMessage: '该二维码的配电柜已存在，不允许再次绑定' },
  '050001201907': { errorMessage: '该二维码的设备已存在，不允许再次绑定' },
  '050001201906': { errorMessage: '被绑定二维码中CR与设备不匹配，不允许绑定' },
  '050001201905': { errorMessage: '绑定该二维码会导致设备通讯失败，不允许绑定！' },
  '050000201013': { errorToast: '二维码错误' },
}

/** An unregistered article can be bound to a node all the same: then nobody needs to hear of it. */
export const NOT_REGISTERED = '050001201914'

export const UNKNOWN_CODE = '无法识别与Amperio系统不相关的二维码，请确认后再试！'
export const NOT_ENTERED = '该设备尚未录入，请到“资产”页面添加该设备'
