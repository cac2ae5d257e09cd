/*
 * Binds the general node screen to rooms by giving it the room's record, its requests and its
 * rows. A pressed row comes back through `onOpen` and leads either to a person's card or to the
 * environment editor. Both the screen and that editor find the room through the same lookup by id.
 */
import { useSelector } from 'react-redux'
import {
  delLogbookRoom,
  loadRoomDetail,
  saveRoomEnv,
  updateLogbookRoom,
} from '@/app/assets/data/actions/roomActions'
import { selectAssets } from '@/app/assets/data/assetSlice'
import type { InfoRow } from '@/app/assets/data/infoRows'
import type { RoomEnvironment } from '@/app/assets/data/nodeRecords'
import { heldRoom, roomSections, ROOM_ENVIRONMENT } from '@/app/assets/data/slices/roomSlice'
import type { NodeInputs } from '@/app/assets/detail/common/NodeFrame'
import { NodeScreen } from '@/app/assets/detail/common/NodeScreen'
import {
  openEnvironment,
  type EnvironmentSource,
} from '@/app/assets/detail/environment/openEnvironment'
import { openNameEditor } from '@/app/assets/edit/openNameEditor'
import type { Id } from '@/app/core/common/id'
import type { SceneProps } from '@/app/ui/scene/scene'
import { openAdministrator } from './openAdministrator'

/**
 * Asks for the room by id, since `roomDetailData` may be about another room that was opened later.
 */
const roomOf = (root: unknown, id: Id) => heldRoom.of(selectAssets(root).roomDetailData, id)

/**
 * What the editor needs to work on a room by itself: its fields, where its record is held, and how
 * to load and save it.
 */
const environment: EnvironmentSource<RoomEnvironment> = {
  fields: ROOM_ENVIRONMENT,
  heldOf: roomOf,
  load: loadRoomDetail,
  save: saveRoomEnv,
}

/** A power room: where it is, how it does, and who looks after it. */
export function RoomScreen(props: SceneProps & NodeInputs) {
  const { navigation, node } = props
  const { Id: id } = node
  const held = useSelector((root: unknown) => roomOf(root, node.Id))

  function open(row: InfoRow): void {
    // Without a record, or with an id that is not in its list, nobody is found and the press on
    // such a row does nothing.
    const admin = held.record?.admin.find(({ Id: id }) => id === row.id)
    if (row.type !== 'admin') openEnvironment(navigation, environment, node.Id, row)
    else if (admin) openAdministrator(navigation, { roomId: node.Id, admin })
  }
  return (
    <NodeScreen
      {...props}
      kind="配电室"
      held={held}
      load={loadRoomDetail}
      remove={delLogbookRoom}
      onEdit={edit =>
        openNameEditor(navigation, { ...edit, id, rename: name => updateLogbookRoom(id, name) })
      }
      photoKind="room"
      sectionsOf={roomSections}
      onOpen={open}
    />
  )
}
