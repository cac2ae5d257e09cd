/*
 * Binds the general node screen to devices and adds the tabs that only a device can have. The
 * loaded record decides which of the live, runtime and indicator tabs there are. Rows pressed on
 * the screen or in the live tab end in one function, which picks the parameter values, the history
 * or the environment editor by the type of the row.
 */
import { useSelector } from 'react-redux'
import {
  delLogbookDevice,
  loadDeviceDetail,
  saveDeviceEnv,
  type DeviceEnvironment,
} from '@/app/assets/data/actions/deviceActions'
import { deviceOf } from '@/app/assets/data/assetSlice'
import type { InfoRow } from '@/app/assets/data/infoRows'
import type { DeviceDetail } from '@/app/assets/data/slices/deviceRecord'
import {
  deviceLogSections,
  deviceSections,
  DEVICE_ENVIRONMENT,
} from '@/app/assets/data/slices/deviceRows'
import type { NodeInputs, NodeTab } from '@/app/assets/detail/common/NodeFrame'
import { NodeScreen } from '@/app/assets/detail/common/NodeScreen'
import { placeOfNode } from '@/app/assets/detail/common/placeOfNode'
import {
  openEnvironment,
  type EnvironmentSource,
} from '@/app/assets/detail/environment/openEnvironment'
import { openDeviceEditor } from '@/app/assets/edit/openDeviceEditor'
import { openHistory } from '@/app/assets/history/openHistory'
import type { SceneProps } from '@/app/ui/scene/scene'
import { trackOpening } from '@/app/ui/scene/trackOpening'
import { IndicatorPage } from './indicators/IndicatorPage'
import { LivePage } from './live/LivePage'
import { openParameterValues } from './openParameterValues'
import { RuntimePage } from './runtime/RuntimePage'

const environment: EnvironmentSource<DeviceEnvironment> = {
  fields: DEVICE_ENVIRONMENT,
  heldOf: deviceOf,
  load: loadDeviceDetail,
  save: saveDeviceEnv,
}

/**
 * The keys are tab titles and must match those used in `tabsOf` letter for letter, or the tab
 * loses its page name. The indicators have no entry here.
 */
const PAGE_NAMES = {
  数据监视: 'data_monitor',
  运维参数: 'O&M_parameters',
  维护日志: 'maintance_log',
}

/** A device: what it measures, how it is set, what it is, and the work on it. */
export function DeviceScreen(props: SceneProps & NodeInputs) {
  const { navigation, node } = props
  const { Id: id } = node
  // Looked up by id, so that another device loaded later does not show up on this screen.
  const held = useSelector((root: unknown) => deviceOf(root, id))

  // The order of the cases matters: whatever is neither a parameter nor a history counts as a row
  // of the environment. A history row without a tag does nothing, as there would be nothing to ask
  // for.
  function open(row: InfoRow): void {
    const { type, title, tagId, unit } = row
    if (type === 'parameter') openParameterValues(navigation, row)
    else if (type !== 'historydata') openEnvironment(navigation, environment, id, row)
    else if (tagId !== undefined) {
      // Reported only here, once it is certain that a history opens.
      trackOpening(navigation, 'App_HistoryData', placeOfNode(props))
      openHistory(navigation, { tagId, unit, name: title })
    }
  }

  // Works on the loaded device, so the tabs follow its flags. `onOpen` is handed in by the node
  // screen and passed on to the live page.
  const tabsOf = (device: DeviceDetail, onOpen: (row: InfoRow) => void): readonly NodeTab[] => {
    const { hasRealtime, hasRuntime, hasIndicators, hasHighTraffic } = device
    const live = {
      title: '数据监视',
      draw: () => <LivePage id={id} hasHighTraffic={hasHighTraffic} onOpen={onOpen} />,
    }
    const runtime = { title: '运维参数', draw: () => <RuntimePage id={id} device={device} /> }
    const indicators = {
      title: '运行指标',
      // The only one of the three that is told whether its tab is shown.
      draw: (isShown: boolean) => <IndicatorPage id={id} isShown={isShown} />,
    }
    // The order here is the order of the tabs. A device with none of the flags adds no tab of its
    // own.
    return [
      ...(hasRealtime ? [live] : []),
      ...(hasRuntime ? [runtime] : []),
      ...(hasIndicators ? [indicators] : []),
    ]
  }
  // `onEdit` does nothing until there is a record, because the editor is filled from its detail.
  return (
    <NodeScreen
      {...props}
      kind="设备"
      held={held}
      load={loadDeviceDetail}
      remove={delLogbookDevice}
      onEdit={edit =>
        held.record && openDeviceEditor(navigation, { ...edit, id, device: held.record.detail })
      }
      photoKind="device"
      sectionsOf={deviceSections}
      logSectionsOf={deviceLogSections}
      tabsOf={tabsOf}
      onOpen={open}
      pageNames={PAGE_NAMES}
    />
  )
}
