/*
 * Serves panels and distribution boxes: their details, the building they stand in, their
 * environment values and their removal. The detail replies start from nodeReply, add fields of
 * their own and end with the node's ledger. What the environment route stores on the node comes
 * back as EnvData in the next panel reply, so the two share that object's shape.
 */
import { bodyOf, ID } from '../../bodies'
import { BOX, NODE } from '../../estate/assets/nodes'
import type { Estate } from '../../estate/estate'
import { kindOf } from '../../estate/hierarchy'
import { measuredAt } from '../../estate/ledger/points'
import type { Feature } from '../../feature'
import { result } from '../../replies'
import { findAsset, needRight, type Found } from './findAsset'
import { nodeReply } from './nodeReply'
import { addRemoval } from './removal'

/**
 * Accepts a number, a text or null for a measurement.
 */
const VALUE = { type: ['number', 'string', 'null'] } as const

/** What measures the bus bar's temperature, with its points. */
const busSensors = (estate: Estate, { node, customerId }: Found) =>
  estate
    .hierarchy(customerId)
    .filter(device => device.parentId === node.id && kindOf(device) === '温度传感器')
    .map(device => ({
      DeviceName: device.name,
      MonitorParameters: measuredAt(device).map(({ tagId, name, unit }, index) => ({
        Name: name,
        EdgeFormula: index === 0 ? 'Max' : null,
        Unit: unit,
        UniqueId: `T${tagId}`,
        TagId: tagId,
        DeviceId: device.id,
      })),
    }))

/**
 * The ledger is spread last, so a field stored there, such as SerialNumber, replaces the default
 * built above it. A new default must therefore stay in front of it.
 */
export const panelReply = (estate: Estate, found: Found) => ({
  ...nodeReply(estate, found),
  SerialNumber: `PG-${found.node.id}`,
  PanelType: found.node.name.startsWith('AH') ? 'KYN中压柜' : 'MNS 低压开关柜',
  PanelComponentSettings: [
    { Name: '框架断路器', Type: '2500A' },
    { Name: '电流互感器', Type: '2500/5' },
  ],
  WebUrl: 'https://cloud.amperio.example/panels',
  StatisticData: {
    BasicStatistic: [{ Key: '投运年限', Value: 6, Unit: '年' }],
    DeviceStatistic: [
      {
        Key: '设备',
        Value: found.nodes.filter(({ parentId }) => parentId === found.node.id).length,
        Unit: '台',
      },
    ],
  },
  EnvData: found.node.environment,
  ThermalSensorInfo: busSensors(estate, found),
  ...found.node.ledger,
})

/**
 * As with panels, ledger fields win over the defaults, for example over Number.
 */
export const boxReply = (estate: Estate, found: Found) => ({
  ...nodeReply(estate, found),
  Number: `PX-${found.node.id}`,
  Location: '走廊西端强电井旁',
  LocationImages: ['photo-panel.png', 'photo-breaker.png'],
  ...found.node.ledger,
})

/** Panels and distribution boxes. */
export const addPanels: Feature = (cloud, estate) => {
  type ById = { Params: { id: string } }

  cloud.post<ById>('/qoxapi/api/panel/:id', ({ params, user }) => {
    const found = findAsset(estate, user, params.id, NODE.panel)
    // Boxes share the panel node type, so the subtype alone picks the reply.
    return result((found.node.subType === BOX ? boxReply : panelReply)(estate, found))
  })

  cloud.post<ById>('/qoxapi/api/panel/:id/belongingbuilding', ({ params, user }) => {
    const { node, nodes } = findAsset(estate, user, params.id)
    let place = node
    // Climbs to the site; a site given as the id is its own answer. The loop relies on each chain
    // of parents ending in a site that is in the list.
    while (place.type !== NODE.site) {
      place = nodes.find(({ id }) => id === place.parentId)!
    }
    return result({ Name: place.name, Location: { Latitude: 30.8886, Longitude: 121.9291 } })
  })

  cloud.post<{ Body: { PanelId: number | string } }>(
    '/qoxapi/api/panel/environment/save',
    {
      schema: bodyOf(
        {
          PanelId: ID,
          InpanelTemperature: VALUE,
          InpanelHumidity: VALUE,
          InpanelDustDegree: VALUE,
        },
        { BusLineTemperature: VALUE },
      ),
    },
    ({ body, user }) => {
      needRight(user, 'edit')
      // The whole body replaces the former values, so a BusLineTemperature left out of the request
      // is gone afterwards.
      findAsset(estate, user, body.PanelId, NODE.panel).node.environment = body
      return result(body)
    },
  )
  addRemoval(cloud, estate, 'panel')
}
