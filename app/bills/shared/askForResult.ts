import { COMMAND } from '@/app/bills/data/billRecords'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'

/** The job has ended: its result is written into the command bill that it began with. */
export function askForResult(
  title: '已完成' | '已作废',
  commandTicketType: number | undefined,
  openCommandBill: () => void,
): void {
  const kind = commandTicketType === COMMAND ? '命令' : '申请'
  modalAlert.alert(title, `请前往${kind}票填写结果`, [
    { text: '取消' },
    { text: '前往', onPress: openCommandBill },
  ])
}
