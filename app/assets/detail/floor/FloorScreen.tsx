import { useSelector } from 'react-redux'
import { delLogbookRoom, loadFloor, updateLogbookRoom } from '@/app/assets/data/actions/roomActions'
import { selectAssets } from '@/app/assets/data/assetSlice'
import { heldFloor } from '@/app/assets/data/slices/floorSlice'
import { NodeFrame, type NodeInputs } from '@/app/assets/detail/common/NodeFrame'
import { useNode } from '@/app/assets/detail/common/useNode'
import { openNameEditor } from '@/app/assets/edit/openNameEditor'
import type { SceneProps } from '@/app/ui/scene/scene'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { EmptyView } from '@/app/ui/widgets/EmptyView'

/** A floor has a name, and nothing else that could be shown. */
export function FloorScreen(props: SceneProps & NodeInputs) {
  const { navigation, node } = props
  const { Id: id } = node
  const held = heldFloor.of(useSelector(selectAssets).floor, id)
  const answer = useNode(loadFloor, id, held)
  return (
    <NodeFrame
      {...props}
      kind="楼层"
      name={held.record?.name}
      failure={held.failure}
      isLogbook={held.record?.isLogbook}
      remove={delLogbookRoom}
      onEdit={edit =>
        openNameEditor(navigation, { ...edit, id, rename: name => updateLogbookRoom(id, name) })
      }
      tabs={[
        {
          title: '楼层信息',
          draw: () => <AnswerView {...answer}>{() => <EmptyView />}</AnswerView>,
        },
      ]}
    />
  )
}
