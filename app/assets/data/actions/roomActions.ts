import type { Id } from '@/app/core/common/id'
import { loadsFresh, writes } from '@/app/core/common/requests'
import type { RoomEnvironment } from '@/app/assets/data/nodeRecords'
import { findRemoved, sureEdit, sureValues } from './lostAnswers'

// Rooms, and floors, which the service keeps among the rooms

/** Some requests are sent with the id as their body, too. */
const ofRoom = (roomId: Id) => ({
  url: `/qoxapi/api/room/${encodeURIComponent(roomId)}`,
  body: { roomId },
})

/** A record that its editor has made. */
type Draft = Readonly<Record<string, unknown>>

export const loadRoomDetail = loadsFresh('ROOM_LOAD', ofRoom)

export const saveRoomEnv = writes('ROOM_SAVE_ENV', (body: RoomEnvironment) => ({
  url: '/qoxapi/api/room/environment/save',
  body,
  ...sureValues(ofRoom(body.RoomId), body),
}))

export const addLogbookRoom = writes('LOGBOOK_ADD_ROOM', (body: Draft) => ({
  url: '/qoxapi/api/room/Create',
  body,
}))

export const updateLogbookRoom = writes('LOGBOOK_UPDATE_ROOM', (Id: Id, Name: string) => ({
  url: '/qoxapi/api/room/update',
  body: { Id, Name },
  ...sureEdit(ofRoom(Id), { Name }),
}))

export const delLogbookRoom = writes('LOGBOOK_DEL_ROOM', (id: Id) => ({
  url: `/qoxapi/api/room/delete/${encodeURIComponent(id)}`,
  body: { id },
  find: findRemoved(ofRoom(id)),
}))

export const addFloor = writes('ADD_FLOOR', (body: Draft) => ({
  url: '/qoxapi/api/Room/createFloor',
  body,
}))

export const loadFloor = loadsFresh('LOAD_FLOOR', ofRoom)
