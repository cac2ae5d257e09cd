/*
 * Shows the runtime record that the store holds for a device and polls the service for a newer
 * one. Sections without an `isExpanded` flag become fixed cards, whose rows pick a chart or a
 * plain line; the others become groups that open and close through the store. Smart breakers also
 * get a health card, which needs the panel type from a request of its own.
 */
import { useCallback } from 'react'
import { useWindowDimensions } from 'react-native'
import { useSelector } from 'react-redux'
import {
  loadDeviceRuntimeSetting,
  updateMaintenExpandInfo,
} from '@/app/assets/data/actions/deviceActions'
import { selectAssets } from '@/app/assets/data/assetSlice'
import type { DeviceDetail } from '@/app/assets/data/slices/deviceRecord'
import type { RuntimeRow, RuntimeSection } from '@/app/assets/data/slices/deviceRuntimeRecord'
import { heldRuntime } from '@/app/assets/data/slices/deviceRuntimeSlice'
import { NO_DATA } from '@/app/assets/device/noData'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { NetworkImage } from '@/app/media/cache/NetworkImage'
import { usePolling } from '@/app/ui/scene/usePolling'
import { Card } from '@/app/ui/widgets/Card'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { LabelledRow } from '@/app/ui/widgets/LabelledRow'
import { PulledPage } from '@/app/ui/widgets/PulledPage'
import { BreakerHealthCard } from './BreakerHealthCard'
import { HealthIndexCircle } from './HealthIndexCircle'
import { ParameterGroup } from './ParameterGroup'
import { ScaleRuler } from './ScaleRuler'
import { usePanelType } from './usePanelType'

type Props = { readonly id: Id; readonly device: DeviceDetail }

/** How a device protects, how far it has aged, and what it has been through. */
export function RuntimePage({ id, device }: Props) {
  const dispatch = useAppDispatch()
  const runtime = useSelector(
    (root: unknown) => heldRuntime.of(selectAssets(root).deviceRuntimSetting, id).record,
  )
  // Devices that are not smart breakers hand the hook undefined, which settles on null without a
  // request.
  const { parent, runtime: options } = device
  // The panel around a smart breaker says which values are recommended.
  const { panelType, askAgain } = usePanelType(options.isSmartQRV ? parent?.Id : undefined)
  // `askAgain` does nothing unless the panel request has failed, so polling doesn't load a known
  // panel again.
  const polling = usePolling(() => {
    askAgain()
    return dispatch(loadDeviceRuntimeSetting(id, options))
  })
  // Kept stable because ParameterGroup is memoized: a new function at every render would draw all
  // groups again.
  const toggle = useCallback(
    (value: { readonly key: string }) => void dispatch(updateMaintenExpandInfo({ value })),
    [dispatch],
  )
  // `data` stands after the spread, so the record from the store wins over a field of that name in
  // the polling state.
  return (
    <PulledPage answer={{ ...polling, data: runtime }}>
      {({ data, imageId, smartData }) => (
        <>
          {smartData && <BreakerHealthCard health={smartData} panelType={panelType} />}
          {data.length === 0 && <EmptyView emptyText={NO_DATA} />}
          {data.map(section =>
            section.isExpanded === undefined ? (
              <FixedSection key={section.key} section={section} imageId={imageId} />
            ) : (
              <ParameterGroup key={section.key} group={section} onToggle={toggle} />
            ),
          )}
        </>
      )}
    </PulledPage>
  )
}

/** What a card leaves beside its content. */
const MARGINS = 52

type SectionProps = { readonly section: RuntimeSection; readonly imageId?: string }

const FixedSection = ({ section: { title, data }, imageId }: SectionProps) => (
  <Card title={title}>
    {data.map((row, index) => (
      <RuntimeLine key={index} row={row} hasLine={index > 0} imageId={imageId} />
    ))}
  </Card>
)

/**
 * The line above a row parts it from the one before, so the first row of a card has none.
 */
type LineProps = {
  readonly row: RuntimeRow
  readonly hasLine: boolean
  readonly imageId?: string
}

function RuntimeLine({ row, hasLine, imageId }: LineProps) {
  // The default covers a missing amount; the charts take null as having no value.
  const { title, value, chart, amount = null, errStr } = row
  // The hook has to run before the switch, so that hooks keep their order whatever the chart. A
  // window 390 wide leaves 338, and a curve 225 high.
  const width = useWindowDimensions().width - MARGINS
  switch (chart) {
    case 'aging':
      return <HealthIndexCircle value={amount} errStr={errStr} />
    case 'demandRatio':
      return <ScaleRuler value={amount} errStr={errStr} />
    case 'curve':
      // Without an image name a curve leaves no trace in the card.
      return imageId ? (
        <NetworkImage
          name={imageId}
          width={width}
          height={Math.trunc((width * 2) / 3)}
          resizeMode="contain"
        />
      ) : null
    // Rows without a chart, or with one not named above, are shown as text.
    default:
      return <LabelledRow hasLine={hasLine} label={title} value={value} />
  }
}
