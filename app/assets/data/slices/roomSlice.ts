/*
 * Turns the service's reply for a room into facts, statistics, environment values and
 * administrators, and holds the result by room id. toRoom does the conversion on each load, and
 * roomSections lays the held record out for the screen. A saved environment replaces only envObj
 * in the held room, so the rest stays without another load.
 */
import { recordsIn } from '@/app/core/common/actions'
import { failureTable } from '@/app/core/common/failureTable'
import { heldRecord } from '@/app/core/common/heldRecord'
import type { Id } from '@/app/core/common/id'
import { toFixed } from '@/app/ui/format/unitFormatter'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import { loadRoomDetail, saveRoomEnv } from '@/app/assets/data/actions/roomActions'
import { environmentRows, type EnvironmentField } from '@/app/assets/data/environment'
import {
  documentSection,
  factRow,
  statisticRows,
  toNodeDetail,
  type InfoRow,
  type InfoSection,
  type NodeDetail,
} from '@/app/assets/data/infoRows'
import type { NodeReply, RoomEnvironment, Statistic } from '@/app/assets/data/nodeRecords'
import { changed, nodeClauses, savedEnvironment } from './nodeClauses'
import { NODE_GONE, withSaveFailures } from './nodeFailures'

export type Administrator = {
  readonly Id: Id
  readonly Name?: string | null
  readonly Title?: string | null
  readonly Telephone?: string | null
  readonly Email?: string | null
}

/**
 * EnvData comes without the id of its room; toRoom adds it from the request, so that envObj is a
 * whole RoomEnvironment.
 */
type RoomReply = NodeReply & {
  readonly Location?: string | null
  readonly Level?: number | null
  readonly TransformerVoltage?: Id | null
  readonly EnvData?: Omit<RoomEnvironment, 'RoomId'> | null
  readonly Administrators?: readonly Administrator[] | null
}

export type RoomDetail = NodeDetail & {
  readonly facts: readonly InfoRow[]
  readonly statistics: readonly InfoRow[]
  readonly envObj: RoomEnvironment
  readonly admin: readonly Administrator[]
}

/**
 * Level 1 is the first name and level 5 the last; toRoom takes one off the level to get the index.
 */
const LEVELS = ['一级', '二级', '三级', '四级', '五级']
const ENERGY = '能耗统计'

export const ROOM_ENVIRONMENT: readonly EnvironmentField<keyof RoomEnvironment>[] = [
  { type: 'temperature', title: '室内温度', field: 'IndoorTemperature', kind: 'temperature' },
  { type: 'humidity', title: '室内湿度', field: 'IndoorHumidity', kind: 'humidity' },
  { type: 'dust', title: '室内粉尘浓度', field: 'IndoorDustDegree', kind: 'dust' },
]

/** Energy is measured to the last watt hour, which nobody reads. */
function statisticText({ Key, Value }: Statistic): Id {
  // Value may be text, so it is turned into a number for the checks, but what is not shortened is
  // returned as it came.
  const number = Number(Value)
  // Other statistics, whole numbers and texts that are no number leave here. A null Value counts
  // as 0, a whole number, and ends as ''.
  if (Key !== ENERGY || !Number.isFinite(number) || Number.isInteger(number)) return Value ?? ''
  // From 10 up one decimal is asked for, below that two: 12.345 gets one and 1.234 two. The size
  // is judged before rounding, so 9.996 still gets two, and Math.abs treats negative values alike.
  return toFixed(number, Math.abs(number) >= 10 ? 1 : 2)
}

function toRoom(reply: RoomReply, roomId: Id, before?: RoomDetail): RoomDetail {
  // A Level of 0 or null gives no row. The unit is joined only to a capacity that is there;
  // otherwise factRow would be handed 'null kVA' in place of an empty text.
  const { Location, Level, TransformerVoltage, EnvData } = reply
  return {
    ...toNodeDetail(reply, before),
    facts: [
      ...factRow('楼层位置', Location),
      ...(Level ? [{ title: '配电室等级', value: LEVELS[Level - 1] }] : []),
      ...factRow('变压器容量', TransformerVoltage ? `${TransformerVoltage} kVA` : ''),
    ],
    statistics: statisticRows(reply, statisticText),
    envObj: {
      IndoorTemperature: EnvData?.IndoorTemperature ?? null,
      IndoorHumidity: EnvData?.IndoorHumidity ?? null,
      IndoorDustDegree: EnvData?.IndoorDustDegree ?? null,
      RoomId: roomId,
    },
    admin: recordsIn(reply, 'Administrators'),
  }
}

/**
 * No section is dropped for lack of rows. The rows of administrators carry their Id, by which the
 * one that was tapped can be found in room.admin.
 */
export const roomSections = (room: RoomDetail, mayEdit: boolean): readonly InfoSection[] => [
  { key: 'facts', data: room.facts },
  documentSection(room),
  { key: 'statistics', title: '资产统计信息', data: room.statistics },
  {
    key: 'environment',
    title: '环境数据',
    data: environmentRows(ROOM_ENVIRONMENT, room.envObj, mayEdit),
  },
  {
    key: 'administrators',
    title: '维护负责人',
    data: room.admin.map(({ Id: id, Name, Title }) => ({
      id,
      title: Name ?? '',
      value: Title,
      type: 'admin',
      isNav: true,
    })),
  },
]

export const heldRoom = heldRecord(
  loadRoomDetail,
  {
    idOf: ({ body }) => body.roomId,
    // `before` is handed on to toNodeDetail, and the id of the request becomes envObj.RoomId. An
    // empty reply gives no record.
    read: (reply, { body }, before?: RoomDetail) =>
      reply ? toRoom(reply as RoomReply, body.roomId, before) : undefined,
    failures: failureTable({ ...NODE_GONE, [NO_RIGHT.code]: { alert: NO_RIGHT.text } }),
  },
  on => [
    ...nodeClauses(on, 'room'),
    on(saveRoomEnv.answered, (state, action) =>
      changed(state, action.body.RoomId, room => ({ ...room, envObj: savedEnvironment(action) })),
    ),
  ],
)

export const roomDetailData = withSaveFailures(heldRoom.slice, saveRoomEnv)
