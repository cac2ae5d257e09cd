import { openNoticedAlarm } from '@/app/alarms/older/openNoticedAlarm'
import { pushScene, type Navigation, type SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { NotBuiltYet } from './NotBuiltYet'

/** Opens a screen with its inputs. */
type Door<Inputs> = (navigation: Navigation, inputs: Inputs) => void

const ScreenNotBuiltYet = (screen: SceneProps) => (
  <Screen {...screen}>
    <NotBuiltYet />
  </Screen>
)

const notBuiltYet =
  <Inputs extends object>(id: string): Door<Inputs> =>
  (navigation, passProps) =>
    pushScene(navigation, { id, component: ScreenNotBuiltYet, passProps })

export type WorkOrderInputs = {
  readonly ticketId: string
  /** The id is hexadecimal text. */
  readonly fromHex?: boolean
  readonly fromFilterResult: boolean
  readonly isFutureTask?: boolean
  readonly onPostingCallback: () => void
}
export type AlarmInputs = {
  readonly alarmId: string
  readonly fromHex?: boolean
  readonly onPostingCallback: () => void
}

/** The screens that the frame opens by itself. A feature that gets built puts its own door here. */
export const detailDoors = {
  workOrder: notBuiltYet<WorkOrderInputs>('ticket_detail'),
  alarm: openNoticedAlarm satisfies Door<AlarmInputs>,
  jobBill: notBuiltYet<{ readonly billId: string }>('notify_jobbill'),
  commandBill: notBuiltYet<{ readonly billId: string }>('notify_command_bill'),
  substations: notBuiltYet<object>('substation_list'),
}
