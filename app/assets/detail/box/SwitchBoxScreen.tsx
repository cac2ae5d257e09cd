/*
 * Shows a distribution box by handing its held record, its actions and its sections to NodeScreen.
 * The box is loaded through NodeScreen, while this component asks for the building itself whenever
 * the box starts to load. Both come back through the store, and a building that arrives later
 * gives new sections.
 */
import { useCallback, useEffect } from 'react'
import { useSelector } from 'react-redux'
import {
  delLogbookPanel,
  getBuildingInfo,
  loadSwitchBoxDetail,
} from '@/app/assets/data/actions/panelActions'
import { selectAssets } from '@/app/assets/data/assetSlice'
import type { InfoRow } from '@/app/assets/data/infoRows'
import {
  buildingOf,
  switchBoxOf,
  switchBoxSections,
  type SwitchBoxDetail,
} from '@/app/assets/data/slices/switchBoxSlice'
import type { NodeInputs } from '@/app/assets/detail/common/NodeFrame'
import { NodeScreen } from '@/app/assets/detail/common/NodeScreen'
import { openSwitchBoxEditor } from '@/app/assets/edit/openSwitchBoxEditor'
import { useAppDispatch } from '@/app/core/common/store'
import type { SceneProps } from '@/app/ui/scene/scene'
import { openBoxLocation } from './location/openBoxLocation'

/** A distribution box, which hangs somewhere in a building. */
export function SwitchBoxScreen(props: SceneProps & NodeInputs) {
  const { navigation, node } = props
  const dispatch = useAppDispatch()
  const { switchBoxData } = useSelector(selectAssets)
  const held = switchBoxOf(switchBoxData, node.Id)
  const building = buildingOf(switchBoxData, node.Id)
  // NodeScreen gets the same function until the building changes; then a new one carries the name
  // into the row of the place.
  const sectionsOf = useCallback(
    (box: SwitchBoxDetail) => switchBoxSections(box, building),
    [building],
  )
  // Only the row of the place opens something here, and only once the box is held.
  function open({ type }: InfoRow): void {
    if (type !== 'location' || !held.record) return
    const { boxData, locationImages: images } = held.record
    const rowData = { boxLocation: boxData.Location, building }
    openBoxLocation(navigation, { rowData, images })
  }
  // Asked for with each load of the box.
  const isLoading = held.status === 'loading'
  // It runs when the status turns to 'loading' or the node changes meanwhile. The end of the load
  // runs it too, but then the condition stops a second request.
  useEffect(() => {
    if (isLoading) void dispatch({ ...getBuildingInfo(node.Id), isQuiet: 'whenLost' })
  }, [dispatch, isLoading, node.Id])

  return (
    <NodeScreen
      {...props}
      kind="配电箱"
      held={held}
      load={loadSwitchBoxDetail}
      remove={delLogbookPanel}
      onEdit={({ title }) =>
        held.record && openSwitchBoxEditor(navigation, { title, box: held.record.boxData })
      }
      photoKind="switch_box"
      sectionsOf={sectionsOf}
      onOpen={open}
      hasOpenLog
    />
  )
}
