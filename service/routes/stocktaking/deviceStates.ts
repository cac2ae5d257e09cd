import { bodyOf, ID, NUMBER, TEXT } from '../../bodies'
import { customerOfNode } from '../../estate/hierarchy'
import { pictureText } from '../../estate/stocktaking/assetCheck'
import type { User } from '../../estate/users'
import { ownCustomer, refuse, type Feature } from '../../feature'
import { answer } from '../../replies'

const PATH = '/bff/zt/rest'
type IdText = number | string

/** The state of devices in the ledger: 0 in use, 1 missing, 2 idle, 3 moved, 4 in repair, 5 retired. */
export const addDeviceStates: Feature = (cloud, estate) => {
  const findDevice = (user: User, deviceId: IdText) => {
    const id = Number(deviceId)
    const nodes = estate.hierarchy(ownCustomer(user, customerOfNode(id)))
    const device = nodes.find(node => node.id === id)
    if (!device) throw refuse(400, 'This device does not stand in the ledger.')
    return device
  }
  const stateOf = (deviceId: IdText) => estate.deviceStates.get(Number(deviceId)) ?? 0

  cloud.post<{ Body: { deviceId: IdText } }>(
    `${PATH}/hierarchyInstantiation/getAssetStatus`,
    { schema: bodyOf({ deviceId: ID }) },
    ({ body: { deviceId }, user }) => {
      findDevice(user, deviceId)
      return answer([{ deviceId, deviceStatus: stateOf(deviceId) }])
    },
  )

  cloud.post<{ Body: { deviceId: IdText; deviceStatus: number } }>(
    `${PATH}/hierarchyInstantiation/updateAssetStatus`,
    { schema: bodyOf({ deviceId: ID, deviceStatus: NUMBER }) },
    ({ body, user }) => {
      estate.deviceStates.set(findDevice(user, body.deviceId).id, body.deviceStatus)
      return answer(true)
    },
  )

  cloud.post<{ Body: { deviceIds: readonly IdText[]; pointCheckStatus: 0 | 1 } }>(
    `${PATH}/setDevicesStatus`,
    {
      schema: bodyOf({
        deviceIds: { type: 'array', items: ID, minItems: 1 },
        hierarchyId: ID,
        pointCheckStatus: { enum: [0, 1] },
      }),
    },
    ({ body, user }) => {
      const devices = body.deviceIds.map(id => findDevice(user, id))
      for (const { id } of devices) estate.deviceStates.set(id, body.pointCheckStatus)
      return answer(true)
    },
  )

  cloud.post<{ Body: { deviceId: string } }>(
    `${PATH}/getDevicesStatusByIds`,
    { schema: bodyOf({ deviceId: TEXT }) },
    ({ body, user }) => {
      const asked = new Set(body.deviceId.split(','))
      const nodes = user.customers.flatMap(id => estate.hierarchy(id))
      const devices = nodes.filter(({ id }) => asked.has(String(id)))
      return answer(
        devices.map(({ id, name, iconKey }) => ({
          deviceId: String(id),
          deviceName: name,
          deviceStatus: stateOf(id),
          logo: iconKey && pictureText({ key: iconKey, name: '设备.png' }),
        })),
      )
    },
  )
}
