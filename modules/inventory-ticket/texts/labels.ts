import { CHECK } from '@/modules/inventory-ticket/records/codes'

/** What can be said of a device, in the order in which it is shown. */
export const CHECK_LABELS = [
  [CHECK.open, 'lang_ticket_detail_device_tab2'],
  [CHECK.found, 'lang_ticket_detail_device_tab3'],
  [CHECK.lost, 'lang_ticket_detail_device_tab4'],
  [CHECK.gained, 'lang_ticket_detail_device_tab5'],
] as const

/** What can be said of a device that is there. */
export const TAG_LABELS = [
  ['Fault', 'lang_scan_result_page_tag1'],
  ['Marked', 'lang_scan_result_page_tag2'],
] as const
