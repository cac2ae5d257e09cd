import { bodyOf, ID, NUMBER } from '../../bodies'
import {
  deviceOfTag,
  measuredAt,
  protectionOf,
  runtimeOf,
  type Point,
} from '../../estate/ledger/points'
import { historyOf, readingAt, type Step } from '../../estate/ledger/readings'
import type { User } from '../../estate/users'
import { need, refuse, type Feature } from '../../feature'
import { answer } from '../../replies'
import { findNode } from '../findNode'

const PATH = '/bff/zt/rest'
const RUNTIME = 5
const FAILED = ['20504', '网关无响应，请稍后重试'] as const

type OfNode = { Body: { hierarchyId: number | string; type?: number } }
const ofNode = { schema: bodyOf({ hierarchyId: ID }, { type: NUMBER }) }

/** The measuring points of a device, their values now and their history. */
export const addMeasurements: Feature = (cloud, estate) => {
  const now = () => Math.floor(Date.now() / 1000)
  const itemOf = (point: Point) => ({
    tagId: point.tagId,
    deviceParameterId: point.tagId,
    name: point.name,
    unit: point.unit,
    deviceId: deviceOfTag(point.tagId),
    gatewayId: 1,
  })
  const valued = (point: Point) => ({ ...itemOf(point), value: readingAt(point, now()) })

  /** The live page loads the values one by one; the others come with theirs. */
  const itemsOf = ({ hierarchyId, type }: OfNode['Body'], user: User) => {
    const device = findNode(estate, user, hierarchyId)
    const points = type === RUNTIME ? runtimeOf(device) : measuredAt(device)
    return points.map(point => ({ point, item: type === RUNTIME ? valued(point) : itemOf(point) }))
  }
  const findPoint = (user: User, tagId: number) => {
    const device = findNode(estate, user, deviceOfTag(tagId))
    const points = [...measuredAt(device), ...runtimeOf(device), ...protectionOf(device)]
    const point = points.find(held => held.tagId === tagId)
    if (!point) throw refuse(404, 'There is no such measuring point.')
    return point
  }

  cloud.post<OfNode>(`${PATH}/getDeviceConfigByHierarchy`, ofNode, ({ body, user }) =>
    answer(itemsOf(body, user).map(({ item }) => item)),
  )

  cloud.post<OfNode>(`${PATH}/findGroups`, ofNode, ({ body, user }) => {
    const items = itemsOf(body, user)
    const groups = new Map(items.map(({ point }) => [point.group, point.isHidden]))
    return answer(
      [...groups].map(([groupName, isHidden]) => ({
        groupName,
        displayType: isHidden ? 0 : 1,
        deviceParameterList: items
          .filter(({ point }) => point.group === groupName)
          .map(({ item }) => item),
      })),
    )
  })

  cloud.post<OfNode>(`${PATH}/getParameterConfigAndValue`, ofNode, ({ body, user }) =>
    answer(protectionOf(findNode(estate, user, body.hierarchyId)).map(valued)),
  )

  cloud.post<OfNode>(`${PATH}/getAgingData`, ofNode, ({ body, user }) => {
    const { id } = findNode(estate, user, body.hierarchyId)
    return answer({ aging: 20 + (id % 60), state: 100 })
  })

  cloud.post<{ Body: { parameter: number } }>(
    `${PATH}/getRealtimeData`,
    { schema: bodyOf({ device: ID, parameter: NUMBER, gateway: ID }) },
    ({ body, user }) => {
      const point = findPoint(user, body.parameter)
      need(point.trouble !== 'fails', ...FAILED)
      return answer({ val: point.trouble ? null : readingAt(point, now()) })
    },
  )

  type HistoryAsked = {
    readonly tags: readonly { readonly tagId: number }[]
    readonly startTime: number
    readonly endTime: number
    readonly step: Step
  }
  const tags = { type: 'array', items: bodyOf({ tagId: NUMBER, tagType: { enum: [1] } }).body }
  cloud.post<{ Body: HistoryAsked }>(
    `${PATH}/tagHistory`,
    {
      schema: bodyOf({
        customerId: ID,
        tags,
        startTime: NUMBER,
        endTime: NUMBER,
        step: { enum: [0, 1, 2, 3, 5] },
      }),
    },
    ({ body: { tags: asked, startTime, endTime, step }, user }) =>
      answer(
        asked.map(({ tagId }) => ({
          tagId,
          values: historyOf(findPoint(user, tagId), startTime, endTime, step),
        })),
      ),
  )
}
