/*
 * Shows one circuit by handing NodeScreen what is particular to circuits: the stored record, the
 * actions that load, rename and delete it, and its sections. The record is picked from the store
 * by the node's id. An overview tab is added only where the node is not entered by hand and the
 * user has the permission for it.
 */
import { useSelector } from 'react-redux'
import {
  deleteLogbookCircle,
  loadCircuitDetail,
  updateLogbookCircle,
} from '@/app/assets/data/actions/circuitActions'
import { selectAssets } from '@/app/assets/data/assetSlice'
import {
  circuitSections,
  heldCircuit,
  type CircuitDetail,
} from '@/app/assets/data/slices/circuitSlice'
import type { NodeInputs } from '@/app/assets/detail/common/NodeFrame'
import { NodeScreen } from '@/app/assets/detail/common/NodeScreen'
import { openNameEditor } from '@/app/assets/edit/openNameEditor'
import { modulePrivileges } from '@/app/core/session/modulePrivileges'
import { privilege } from '@/app/core/session/privilege'
import type { SceneProps } from '@/app/ui/scene/scene'
import { OverviewPage } from './OverviewPage'

/** A circuit: what is measured in it, what it is, and the work on it. */
export function CircuitScreen(props: SceneProps & NodeInputs) {
  const { navigation, node, customerId } = props
  const { Id: id } = node
  const held = useSelector((root: unknown) =>
    heldCircuit.of(selectAssets(root).circuitDetailData.circuit, node.Id),
  )
  // What was entered by hand has nothing that measures.
  const hasOverview =
    !node.IsAsset && privilege.checkModulePermission(modulePrivileges.ASSET_BASIC_INFO)
  // Takes the loaded detail, because OverviewPage needs its gid for polling and its hasHighTraffic
  // for the tip.
  const overviewOf = (circuit: CircuitDetail) => [
    {
      title: '回路概览',
      draw: () => <OverviewPage id={node.Id} customerId={customerId} circuit={circuit} />,
    },
  ]
  // The props are spread first, so that what is set here wins over a prop of the same name.
  return (
    <NodeScreen
      {...props}
      kind="回路"
      held={held}
      load={loadCircuitDetail}
      remove={deleteLogbookCircle}
      onEdit={edit =>
        openNameEditor(navigation, {
          ...edit,
          id,
          // The editor supplies only the new name; the id stays that of this node.
          rename: Name => updateLogbookCircle({ Name, Id: id }),
        })
      }
      sectionsOf={circuitSections}
      tabsOf={hasOverview ? overviewOf : undefined}
      hasLog
    />
  )
}
