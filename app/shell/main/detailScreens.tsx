import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { useScreenLife } from '@/app/ui/scene/backHandler'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Toolbar } from '@/app/ui/widgets/Toolbar'
import { NotBuiltYet } from './NotBuiltYet'

function ScreenNotBuiltYet({ navigation, route }: SceneProps) {
  useScreenLife(navigation, route.id)
  return (
    <View style={styles.fill}>
      <Toolbar navIcon="back" onIconClicked={() => navigation.pop()} />
      <NotBuiltYet />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })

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

type Screen<Inputs> = {
  readonly id: string
  readonly component: ComponentType<SceneProps & Inputs>
}
type DetailScreens = {
  readonly [Name in keyof DetailInputs]: Screen<DetailInputs[Name]>
} & { readonly SubstationSelectPage: Screen<object> }

/** The screens that the frame opens by itself. A feature that gets built takes over its line. */
export const detailScreens: DetailScreens = {
  WorkOrderDetail: { id: 'ticket_detail', component: ScreenNotBuiltYet },
  AlarmDetail: { id: 'alarm_detail', component: ScreenNotBuiltYet },
  JobBillPage: { id: 'notify_jobbill', component: ScreenNotBuiltYet },
  CommandBillPage: { id: 'notify_command_bill', component: ScreenNotBuiltYet },
  SubstationSelectPage: { id: 'substation_list', component: ScreenNotBuiltYet },
}
