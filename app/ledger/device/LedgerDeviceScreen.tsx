import { useCallback } from 'react'
import type { Id } from '@/app/core/common/id'
import type { Show } from '@/app/core/common/useAnswer'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import { localStr } from '@/app/core/texts/localization'
import { openHistory } from '@/app/assets/history/openHistory'
import type { DeviceDocument } from '@/app/ledger/devices/deviceRows'
import { mayReadStocktaking, mayReadTickets } from '@/app/ledger/rights'
import { TabPages } from '@/app/ui/widgets/TabPages'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { askDevice, type Device } from './askDevice'
import { InfoPage } from './InfoPage'
import { LivePage } from './LivePage'
import type { Parameter } from './parameters'
import { RuntimePage } from './RuntimePage'
import { StocktakingPage, WorkPage } from './TicketPages'
// Join the store, which has places for the ledger's devices and their files.
import '@/app/ledger/devices/deviceListSlice'
import '@/app/ledger/devices/fileListSlice'

export type DeviceInputs = {
  /** The node in the hierarchy. */
  readonly id: Id
  /** The node's `templateId`. */
  readonly typeId?: Id
  /** Without one, the title is what the ledger calls the device. */
  readonly name?: string
  /** The names on the way to it, joined by "/". */
  readonly location?: string
  /** Where the opener has the device out of the ledger's list, which names its files. */
  readonly documents?: readonly DeviceDocument[]
  /** The arrow of the bar leads past the scanner; the phone's back button leads to the next scan. */
  readonly isFromScan?: boolean
}

/** One device: what it measures now, what it is, how it is set, and what was done at it. */
export function LedgerDeviceScreen(props: SceneProps & DeviceInputs) {
  const { id, typeId, name, location = '', documents = [], isFromScan, ...screen } = props
  const { navigation } = screen
  const device = useOnlineAnswer(
    useCallback((show: Show<Device | null>) => askDevice(id, show), [id]),
  )
  const showHistory = useCallback(
    ({ tagId, unit, name: title }: Parameter) =>
      openHistory(navigation, { tagId, unit, name: title }),
    [navigation],
  )

  const always = [
    {
      title: localStr('lang_asset_realtime_data'),
      draw: () => <LivePage id={id} onOpen={showHistory} />,
    },
    {
      title: localStr('lang_asset_device_info'),
      draw: () => <InfoPage device={device} location={location} documents={documents} />,
    },
    {
      title: localStr('lang_asset_runtime_parameters'),
      draw: (isShown: boolean) => <RuntimePage id={id} isShown={isShown} onOpen={showHistory} />,
    },
  ]
  const ticketsOf = { id, typeId, location, navigation }
  const work = {
    title: localStr('lang_asset_tickets'),
    draw: () => <WorkPage {...ticketsOf} />,
  }
  const stocktaking = {
    title: localStr('lang_asset_inventory'),
    draw: () => <StocktakingPage {...ticketsOf} />,
  }
  return (
    <Screen
      {...screen}
      title={name ?? device.data?.record.name ?? ''}
      onArrow={isFromScan ? () => navigation.popToTop() : undefined}
    >
      <TabPages
        tabs={[
          ...always,
          ...(mayReadTickets() ? [work] : []),
          ...(mayReadStocktaking() ? [stocktaking] : []),
        ]}
      />
    </Screen>
  )
}
