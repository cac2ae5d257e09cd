import type { ComponentType } from 'react'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { NotBuiltYet } from './NotBuiltYet'

const ScreenNotBuiltYet = (screen: SceneProps) => (
  <Screen {...screen}>
    <NotBuiltYet />
  </Screen>
)

/** What each screen is opened with, beside the standard inputs. */
export type DetailInputs = {
  readonly WorkOrderDetail: {
    readonly ticketId: string
    /** The id is hexadecimal text. */
    readonly fromHex?: boolean
    readonly fromFilterResult: boolean
    readonly isFutureTask?: boolean
    readonly onPostingCallback: () => void
  }
  readonly AlarmDetail: {
    readonly alarmId: string
    readonly fromHex?: boolean
    readonly onPostingCallback: () => void
  }
  readonly JobBillPage: { readonly billId: string }
  readonly CommandBillPage: { readonly billId: string }
}

type Detail<Inputs> = {
  readonly id: string
  readonly component: ComponentType<SceneProps & Inputs>
}
type DetailScreens = {
  readonly [Name in keyof DetailInputs]: Detail<DetailInputs[Name]>
} & { readonly SubstationSelectPage: Detail<object> }

/** The screens that the frame opens by itself. A feature that gets built takes over its line. */
export const detailScreens: DetailScreens = {
  WorkOrderDetail: { id: 'ticket_detail', component: ScreenNotBuiltYet },
  AlarmDetail: { id: 'alarm_detail', component: ScreenNotBuiltYet },
  JobBillPage: { id: 'notify_jobbill', component: ScreenNotBuiltYet },
  CommandBillPage: { id: 'notify_command_bill', component: ScreenNotBuiltYet },
  SubstationSelectPage: { id: 'substation_list', component: ScreenNotBuiltYet },
}
