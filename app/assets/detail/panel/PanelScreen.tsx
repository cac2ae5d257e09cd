/*
 * Shows a panel by giving the shared node screen what is particular to panels: how to load, edit,
 * remove and divide it into sections. The panel held in the store names the sensors of its bus
 * bar, these are polled for live temperatures, and the readings go to the node screen beside the
 * held record.
 */
import { useSelector } from 'react-redux'
import {
  delLogbookPanel,
  loadPanelDetail,
  savePanelEnv,
} from '@/app/assets/data/actions/panelActions'
import { panelOf } from '@/app/assets/data/assetSlice'
import type { InfoRow } from '@/app/assets/data/infoRows'
import type { PanelEnvironment } from '@/app/assets/data/nodeRecords'
import { panelSections, PANEL_ENVIRONMENT } from '@/app/assets/data/slices/panelSlice'
import type { NodeInputs } from '@/app/assets/detail/common/NodeFrame'
import { NodeScreen } from '@/app/assets/detail/common/NodeScreen'
import {
  openEnvironment,
  type EnvironmentSource,
} from '@/app/assets/detail/environment/openEnvironment'
import { openPanelEditor } from '@/app/assets/edit/openPanelEditor'
import type { SceneProps } from '@/app/ui/scene/scene'
import { openBusHistory } from './openBusHistory'
import { openSettings } from './openSettings'
import { useBusReadings } from './useBusReadings'

/**
 * Tells the environment screen which fields there are and how to find, load and save them for a
 * panel.
 */
const environment: EnvironmentSource<PanelEnvironment> = {
  fields: PANEL_ENVIRONMENT,
  heldOf: panelOf,
  load: loadPanelDetail,
  save: savePanelEnv,
}

/** A panel: what it is, how warm it is, and what is done at it. */
export function PanelScreen(props: SceneProps & NodeInputs) {
  const { navigation, node } = props
  const held = useSelector((root: unknown) => panelOf(root, node.Id))
  // Undefined until the detail is held. Nothing is polled then, and the history does not open.
  const sensors = held.record?.busTemp
  const live = useBusReadings(node.Id, sensors)

  function open(row: InfoRow): void {
    // Component settings are only listed to read; every other row opens the environment.
    if (row.type === 'PanelComponentSettings') openSettings(navigation, row)
    else openEnvironment(navigation, environment, node.Id, row)
  }
  return (
    <NodeScreen
      {...props}
      kind="配电柜"
      held={held}
      load={loadPanelDetail}
      live={live}
      remove={delLogbookPanel}
      onEdit={edit =>
        held.record &&
        openPanelEditor(navigation, { ...edit, id: node.Id, panel: held.record.detail })
      }
      photoKind="panel"
      sectionsOf={panelSections}
      onOpen={open}
      onHistory={() => sensors && openBusHistory(navigation, sensors)}
    />
  )
}
