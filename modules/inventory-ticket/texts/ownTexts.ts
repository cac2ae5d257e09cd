/** What this module alone says. */
export const ownTexts = {
  lang_ticket_list_tab_undone: { en: 'Incompleted', zh: '未完成' },
  lang_ticket_list_tab_done: { en: 'Completed', zh: '已完成' },
  lang_ticket_execute_time: { en: 'Execute Time', zh: '建议执行时间' },
  lang_ticket_location: { en: 'Location', zh: '位置' },

  lang_ticket_detail_execute_time: { en: 'Time', zh: '执行时间' },
  lang_ticket_detail_execute_person: { en: 'Executor', zh: '执行人' },
  lang_ticket_detail_device_tab1: { en: 'All', zh: '全部' },
  lang_ticket_detail_device_tab2: { en: 'Unchecked', zh: '未盘' },
  lang_ticket_detail_device_tab3: { en: 'Checked', zh: '已盘' },
  lang_ticket_detail_device_tab4: { en: 'Loss', zh: '盘亏' },
  lang_ticket_detail_device_tab5: { en: 'Gain', zh: '盘盈' },
  lang_ticket_detail_device_check: { en: 'Inventory', zh: '盘点' },
  lang_ticket_detail_add_device: { en: 'Add Asset', zh: '新增盘盈' },
  lang_ticket_detail_scan_device: { en: 'QR Code Scan', zh: '扫码盘点' },
  lang_ticket_detail_submit_success: { en: 'Submit Success', zh: '提交成功' },
  lang_ticket_detail_not_include_device: {
    en: 'This asset is not in the scope of this inventory',
    zh: '该资产不在本次盘点范围内',
  },
  lang_ticekt_detail_info_exception: {
    en: 'Inventory gain asset cannot be created due to current ticket error',
    zh: '当前工单异常，无法创建盘盈设备',
  },
  lang_ticket_detail_delete_device_confirm: {
    en: 'Delete this inventory gain asset?',
    zh: '确定删除这个盘盈设备吗？',
  },

  lang_ticket_close_toast: { en: 'Approved and task is complete', zh: '审批通过，任务已完成' },
  lang_ticket_detail_submit_check1: {
    en: 'Inventory Gain Assets Automatically Added',
    zh: '盘盈资产自动新增入库',
  },
  lang_ticket_detail_submit_check2: {
    en: 'Unchecked Assets Automatically Marked as Loss and Created as Retirement Task',
    zh: '未盘资产自动盘亏处理并创建清理报废单',
  },
  lang_ticket_detail_submit_check3: {
    en: 'Inventory Loss Assets Automatically Created as Retirement Task',
    zh: '盘亏资产自动创建清理报废单',
  },
  lang_ticket_detail_submit_check4: {
    en: 'Fault Assets Automatically Created as Repair Ticket',
    zh: '标记为故障的资产自动创建报修单',
  },
  lang_ticket_detail_submit_check5: {
    en: 'Marked Assets Automatically Created as Retirement Task',
    zh: '标记为待清理的资产自动创建清理报废单',
  },
  lang_add_device_success_tip: {
    en: 'Create Inventory Gain Asset Successfully!',
    zh: '创建盘盈设备成功!',
  },
  lang_add_scrap_ticket_tip: {
    en: 'Create Retirement Record Successfully!',
    zh: '创建报废单成功！',
  },

  lang_approval_unfinished: {
    en: 'The task is complete, but not all that should follow is done',
    zh: '任务已完成，但部分后续操作失败',
  },
  lang_approval_devices: { en: 'New assets', zh: '盘盈资产入库' },
  lang_approval_scrap: { en: 'Retirement task', zh: '清理报废单' },
  lang_approval_write_off: { en: 'Retired assets', zh: '资产报废' },
  lang_approval_retry: { en: 'Retry', zh: '重试' },

  lang_scan_page_alert_error_title: { en: 'Recognition Failure', zh: '识别失败' },
  lang_scan_page_alert_error_content: { en: 'Unrecognizable QR code', zh: '非系统可识别的二维码' },
  lang_scan_page_alert_error_button: { en: 'Confirm', zh: '知道了' },

  lang_scan_result_label1: { en: 'Result', zh: '盘点结果' },
  lang_scan_result_label2: { en: 'Checked', zh: '已盘' },
  lang_scan_result_label3: { en: 'Loss', zh: '盘亏' },
  lang_scan_result_label4: { en: 'Tag', zh: '标签' },
  lang_scan_result_label5: { en: '(Optional)', zh: '(选填)' },
  lang_scan_result_label6: { en: 'Please input notes(Optional)', zh: '请输入备注（选填）' },
  lang_scan_result_label7: { en: 'In query', zh: '查询中' },
  lang_scan_result_label9: { en: 'Confirm', zh: '确认盘点' },
  lang_scan_result_label10: { en: 'Number', zh: '编号' },
  lang_scan_result_page_tag1: { en: 'Fault', zh: '故障资产' },
  lang_scan_result_page_tag2: { en: 'Marked', zh: '待清理资产' },
  lang_scan_result_page_status_tag1: { en: 'In Use', zh: '在用' },
  lang_scan_result_page_status_tag2: { en: 'Missing', zh: '缺失' },
  lang_scan_result_page_status_tag3: { en: 'Idle', zh: '闲置' },
  lang_scan_result_page_status_tag4: { en: 'In Allocation', zh: '调拨中' },
  lang_scan_result_page_status_tag5: { en: 'Under Repair', zh: '维修中' },
  lang_scan_result_page_status_tag6: { en: 'Retired', zh: '报废' },
  lang_scan_result_page_status_tag7: { en: 'Retiring', zh: '清理中' },
  lang_ticket_detail_set_status_error: { en: 'Failed to set status!', zh: '设置状态失败！' },
  lang_scan_result_submit_success_tip: {
    en: 'Inventory result submitted successfully!',
    zh: '盘点结果提交成功！',
  },
  lang_scan_result_submit_error_tip: {
    en: 'Inventory Failure, please check parameters!',
    zh: '盘点失败，请检查参数！',
  },

  lang_add_device_title: { en: 'Gain', zh: '盘盈' },
  lang_add_device_group_basic: { en: 'Basic Info', zh: '基本信息' },
  lang_add_device_basic_name: { en: 'Name', zh: '产品名称' },
  lang_add_device_basic_num: { en: 'Number', zh: '产品编号' },
  lang_add_device_basic_place: { en: 'Store', zh: '所在门店' },
  lang_add_device_group_params: { en: 'Parameters', zh: '参数配置' },
  lang_add_device_params_class: { en: 'Class', zh: '设备总称' },
  lang_add_device_params_type: { en: 'Type', zh: '设备类型' },
  lang_add_device_params_model: { en: 'Model', zh: '设备型号' },
  lang_add_device_options: { en: '(Optional)', zh: '(选填)' },
  lang_add_device_group_photo: { en: 'Photo', zh: '照片' },
  lang_add_device_submit_button: { en: 'Submit', zh: '保存' },
  lang_add_device_row_select: { en: 'Please select', zh: '请选择' },
  lang_add_device_submit_valid: {
    en: 'Name, Number, Class, Type, Model, Photo of the asset cannot be empty',
    zh: '资产名称、编号、总称、类型、型号、图片都不能为空',
  },
  lang_add_device_image_uploading: {
    en: 'Uploading Image, please wait',
    zh: '图片上传中，请稍后...',
  },
  lang_add_device_image_failed: {
    en: 'The photo was not uploaded. Try again, or choose another one.',
    zh: '照片上传失败，请重试或重新选择',
  },
  lang_add_device_api_submit_error: { en: 'Failed to save!', zh: '保存失败!' },
  lang_add_device_api_tpl_error: { en: 'Failed to get template data!', zh: '获取模板数据失败！' },
  lang_add_device_api_tpl2_error: {
    en: 'Failed to get hierarchy template data!',
    zh: '获取层级模板数据失败！',
  },
}
