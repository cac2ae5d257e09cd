import { openNoticedAlarm } from '@/app/alarms/older/openNoticedAlarm'
import { openCommandBill } from '@/app/bills/command/openCommandBill'
import { openNoticedWorkBill } from '@/app/bills/work/openWorkBill'
import { openWorkOrder } from '@/app/tickets/detail/openWorkOrder'
import type { Navigation } from '@/app/ui/scene/scene'

/** Opens a screen with its inputs. */
type Door<Inputs> = (navigation: Navigation, inputs: Inputs) => void

export type AlarmInputs = {
  readonly alarmId: string
  readonly fromHex?: boolean
  readonly onPostingCallback: () => void
}

type BillInputs = { readonly billId: string }

/** The screens that the frame opens by itself. */
export const detailDoors = {
  workOrder: openWorkOrder,
  alarm: openNoticedAlarm satisfies Door<AlarmInputs>,
  jobBill: openNoticedWorkBill satisfies Door<BillInputs>,
  commandBill: openCommandBill satisfies Door<BillInputs>,
}
