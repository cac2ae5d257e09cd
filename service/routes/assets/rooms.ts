/*
 * Serves rooms: a detail reply with counts and contacts, saving of environment values, and
 * removal. roomReply builds on nodeReply and counts across the whole subtree, not just direct
 * children, so devices inside a room's panels are included. The saved environment object is the
 * one that comes back as EnvData.
 */
import { bodyOf, ID } from '../../bodies'
import { idsBelow, NODE } from '../../estate/assets/nodes'
import type { Estate } from '../../estate/estate'
import { executorsAt } from '../../estate/people'
import type { Feature } from '../../feature'
import { result } from '../../replies'
import { findAsset, needRight, type Found } from './findAsset'
import { nodeReply } from './nodeReply'
import { addRemoval } from './removal'

const VALUE = { type: ['number', 'string', 'null'] } as const
/**
 * Matched by position with the people picked in roomReply, so this list and the slice there must
 * keep the same length.
 */
const JOBS = ['配电值班长', '运维工程师']

function roomReply(estate: Estate, found: Found) {
  const { node, nodes, customerId } = found
  const below = idsBelow(nodes, node.id)
  // Gives the matching nodes themselves; callers take the length.
  const count = (type: number) => nodes.filter(each => below.has(each.id) && each.type === type)
  // The last two executors; with fewer people the list is shorter, and an empty one gives no
  // administrators.
  const people = executorsAt(estate.users, customerId).slice(-2)
  return {
    ...nodeReply(estate, found),
    Location: '1层东侧',
    Level: 2,
    TransformerVoltage: 1250,
    StatisticData: {
      BasicStatistic: [
        { Key: '配电柜', Value: count(NODE.panel).length, Unit: '面' },
        { Key: '能耗统计', Value: 48213.27, Unit: 'kWh' },
      ],
      DeviceStatistic: [{ Key: '设备', Value: count(NODE.device).length, Unit: '台' }],
    },
    EnvData: node.environment,
    Administrators: people.map(({ id, realName, phone, email }, index) => ({
      Id: id,
      Name: realName,
      Title: JOBS[index],
      Telephone: phone,
      Email: email,
    })),
  }
}

/** Power rooms and floors. */
export const addRooms: Feature = (cloud, estate) => {
  cloud.post<{ Params: { id: string } }>('/qoxapi/api/room/:id', ({ params, user }) =>
    result(roomReply(estate, findAsset(estate, user, params.id, NODE.room))),
  )

  cloud.post<{ Body: { RoomId: number | string } }>(
    '/qoxapi/api/room/environment/save',
    {
      schema: bodyOf({
        RoomId: ID,
        IndoorTemperature: VALUE,
        IndoorHumidity: VALUE,
        IndoorDustDegree: VALUE,
      }),
    },
    ({ body, user }) => {
      needRight(user, 'edit')
      // Replaces the former environment as a whole, RoomId included, rather than merging single
      // values.
      findAsset(estate, user, body.RoomId, NODE.room).node.environment = body
      return result(body)
    },
  )

  addRemoval(cloud, estate, 'room')
}
