type OwnText = { readonly en: string; readonly zh: string }

/** Texts that this app needs beyond the shared tables. */
const ownTexts = {
  app_load_failed: { en: 'Could not load', zh: '加载失败' },
  app_retry: { en: 'Retry', zh: '重试' },
  app_save_failed: { en: 'Could not save', zh: '保存失败' },
  app_maybe_done: {
    en: 'The connection broke. It may be done already: please look before you try again.',
    zh: '连接已中断，操作可能已经完成，请先查看再重试。',
  },
  app_leave_unsaved: {
    en: 'What you have entered is not saved yet. Leave all the same?',
    zh: '您填写的内容尚未保存，确定离开吗？',
  },
  app_stay: { en: 'Stay', zh: '继续填写' },
  app_leave: { en: 'Leave', zh: '离开' },
  app_bill_outdated: {
    en: 'Somebody else has changed this bill meanwhile. Please check it and go on from there.',
    zh: '此票已被他人更新，请核对后再操作。',
  },
  app_bill_undue: {
    en: 'Nothing was saved: the bill that this one is made from has changed, or somebody else has made this one. Please go back and check.',
    zh: '未保存：来源票已被更改，或他人已生成此票，请返回核对。',
  },
  app_bill_their_remark: {
    en: 'Somebody else has written this remark:',
    zh: '他人已填写备注：',
  },
  app_bill_keep_theirs: { en: 'Keep theirs', zh: '保留对方的' },
  app_bill_keep_both: { en: 'Keep both', zh: '两者都保留' },
  app_order_outdated: {
    en: 'Work on this order has begun meanwhile: its start can’t be changed any more. Please check it before you save.',
    zh: '此工单已开始执行，无法再修改建议执行时间，请核对后再保存。',
  },
  app_job_left_out: {
    en: 'The inspection was handed in without what you had not saved.',
    zh: '该巡检已提交，您尚未保存的内容未包含在内。',
  },
  app_order_clash: {
    en: 'Somebody else has changed the same meanwhile. Overwrite their changes?',
    zh: '他人已修改了相同内容，是否覆盖？',
  },
  app_order_second: {
    en: 'This alarm has a work order by now. Create another one?',
    zh: '此报警已有工单，是否仍要再创建一个？',
  },
  app_order_take_theirs: { en: 'Show theirs', zh: '查看最新内容' },
  app_order_overwrite: { en: 'Overwrite', zh: '覆盖' },
  app_choose_time: { en: 'Select Time', zh: '选择时间' },

  app_choose_photos: { en: 'Choose photos', zh: '选择图片' },
  app_delete_file: { en: 'Delete this file?', zh: '删除这个文件吗？' },
  app_uploading: { en: 'Uploading', zh: '正在上传' },
  app_upload_failed: { en: 'Upload failed', zh: '上传失败' },
  app_one_download: {
    en: 'Another file is still loading.',
    zh: '正在下载其他文件，请稍候。',
  },

  app_store_locked: {
    en: 'The protected storage of this phone can’t be read. If this message stays, restart the phone.',
    zh: '无法读取本机的安全存储。如果一直如此，请重启手机。',
  },
  app_open_elsewhere: {
    en: 'The app is open in another tab of this browser.',
    zh: '应用已在此浏览器的另一个标签页中打开。',
  },
  app_go_on_here: { en: 'Go on here', zh: '在此继续' },

  app_unsent_logout: {
    en: 'Changes not sent yet: {0}. Logging out deletes them.',
    zh: '有{0}项更改尚未上传，退出登录后将被删除。',
  },
  app_unsent_switch: {
    en: 'Changes not sent yet: {0}. Switching to another customer deletes them.',
    zh: '有{0}项更改尚未上传，切换客户后将被删除。',
  },
  app_offline_damaged: {
    en: 'The storage for offline work was damaged. Downloaded tickets and changes not sent yet are gone from this phone.',
    zh: '离线数据已损坏，本机已下载的工单和尚未上传的更改已丢失。',
  },
  app_delete_and_go_on: { en: 'Delete and go on', zh: '删除并继续' },

  app_change_password_at: {
    en: 'Contact {0} to change your password.',
    zh: '修改密码请联系 {0}',
  },

  // What a screen reader says for controls that show only an icon.
  app_back: { en: 'Back', zh: '返回' },
  app_close: { en: 'Close', zh: '关闭' },
  app_search: { en: 'Search', zh: '搜索' },
  app_clear: { en: 'Clear text', zh: '清除文字' },
  app_scan: { en: 'Scan code', zh: '扫码' },
  app_code_read: { en: 'Code read', zh: '已识别' },
  app_show_password: { en: 'Show password', zh: '显示密码' },
  app_hide_password: { en: 'Hide password', zh: '隐藏密码' },
  app_agree_terms: { en: 'Agree to the terms', zh: '同意条款' },
  app_more: { en: 'More', zh: '更多' },
  app_explanation: { en: 'Explanation', zh: '说明' },
  app_day_not_kept: {
    en: 'The tickets of {0} could not be kept on this phone',
    zh: '{0}的工单未能保存到本机',
  },
  app_place_of: { en: '{0} of {1}', zh: '第{0}张，共{1}张' },
  app_previous: { en: 'Previous', zh: '上一个' },
  app_next: { en: 'Next', zh: '下一个' },
  app_add: { en: 'Add', zh: '添加' },
  app_edit: { en: 'Edit', zh: '编辑' },
  app_delete: { en: 'Delete', zh: '删除' },
  app_filter: { en: 'Filter', zh: '筛选' },
  app_calendar: { en: 'Calendar', zh: '日历' },
  app_share: { en: 'Share', zh: '分享' },
  app_open_alarms: { en: 'Active alarms: {0}', zh: '未解除报警：{0}' },
  app_new_version: { en: 'New version available', zh: '有新版本' },
  app_previous_year: { en: 'Previous year', zh: '上一年' },
  app_next_year: { en: 'Next year', zh: '下一年' },
  app_target_kept: { en: 'Target met', zh: '指标达成' },
  app_target_missed: { en: 'Target missed', zh: '指标未达成' },

  // Energy analysis: kinds of values, tariff periods, kinds of time.
  app_energy_consumption: { en: 'Energy consumption', zh: '能耗' },
  app_cost: { en: 'Cost', zh: '费用' },
  app_energy_intensity: { en: 'Energy use intensity', zh: '单位面积能耗' },
  app_peak: { en: 'Peak', zh: '峰时' },
  app_mid_peak: { en: 'Mid-peak', zh: '平时' },
  app_off_peak: { en: 'Off-peak', zh: '谷时' },
  app_working_time: { en: 'Working hours', zh: '工作时间' },
  app_non_working_time: { en: 'Non-working hours', zh: '非工作时间' },
  app_workday: { en: 'Workday', zh: '工作日' },
  app_holiday: { en: 'Holiday', zh: '节假日' },
  app_no_unit: { en: 'None', zh: '无' },

  app_picture_refused: {
    en: 'The service does not take one of the pictures.',
    zh: '服务器拒绝接收其中一张图片。',
  },
  app_phone_full: {
    en: 'This phone has no room left to keep your work. Please free some space.',
    zh: '本机存储空间不足，无法保存您的工作内容，请清理后继续。',
  },
  app_change_refused: {
    en: 'The service does not take one of your changes.',
    zh: '服务器未接受您的一项更改',
  },
  app_step_refused: {
    en: 'The service did not take this. Somebody else may have changed the work order.',
    zh: '服务器未接受此操作，工单可能已被他人更改',
  },

  app_sign_title: { en: 'Signature', zh: '客户签名' },
  app_sign_inspection: {
    en: "Today's inspection has been completed. Please sign to accept.",
    zh: '今日巡检任务已经完成，请签名验收:',
  },
  app_sign_place: { en: 'Horizontal handwritten signature', zh: '正楷手写横向签名' },
  app_sign_again: { en: 'Rewrite', zh: '重写' },
  app_sign_done: { en: 'Confirm', zh: '确认' },
  app_sign_first: { en: 'Please sign before you confirm.', zh: '请先签名，再确认！' },
  app_sign_failed: { en: 'The signature could not be sent.', zh: '签名上传失败' },

  app_alarm_elsewhere: {
    en: 'No work order can be created here: this alarm belongs to no site of the current customer.',
    zh: '该报警不属于当前客户的站点，无法在此创建工单。',
  },
  app_node_gone: {
    en: 'This place or device no longer exists.',
    zh: '该资产已不存在',
  },
  app_choose_both_times: {
    en: 'Please choose both times.',
    zh: '请选择开始时间和结束时间',
  },
} satisfies Record<`app_${string}`, OwnText>

type OwnTable = Readonly<Record<keyof typeof ownTexts, string>>

export const ownTable = (language: keyof OwnText): OwnTable =>
  Object.fromEntries(
    Object.entries(ownTexts).map(([key, text]) => [key, text[language]]),
  ) as OwnTable
