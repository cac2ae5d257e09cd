/*
 * A device has the state that was last set for it, or else one derived from its id. Two routes set
 * states in the estate's map and two read them through stateOf, so a change shows in both at once.
 * Setting a state always goes through findNode for the asking user.
 */
import { bodyOf, ID, NUMBER, TEXT } from '../../bodies'
import { pictureText } from '../../estate/stocktaking/assetCheck'
import type { Feature } from '../../feature'
import { answer } from '../../replies'
import { findNode } from '../findNode'

const PATH = '/bff/zt/rest'
type IdText = number | string

/** Most are in use (0), some idle (2), being moved (3), in repair (4) or switched off (-1). */
const UNUSUAL: Readonly<Record<number, number>> = { 7: 2, 12: 3, 18: 4, 31: -1 }

/** The state of devices in the ledger; 1 is missing, 5 retired. */
export const addDeviceStates: Feature = (cloud, estate) => {
  // Device 2047 leaves 7 when divided by 40 and so is idle (2), while 2049 leaves 9 and is in use
  // (0). A stored state wins even if it is 0; with || device 2047 could never be put back into
  // use.
  const stateOf = (deviceId: IdText) => {
    const id = Number(deviceId)
    return estate.deviceStates.get(id) ?? UNUSUAL[id % 40] ?? 0
  }

  cloud.post<{ Body: { deviceId: IdText } }>(
    `${PATH}/hierarchyInstantiation/getAssetStatus`,
    { schema: bodyOf({ deviceId: ID }) },
    ({ body: { deviceId }, user }) => {
      // Needed though its result is dropped: stateOf gives a state for any number, whether or not
      // such a device exists.
      findNode(estate, user, deviceId)
      return answer([{ deviceId, deviceStatus: stateOf(deviceId) }])
    },
  )

  cloud.post<{ Body: { deviceId: IdText; deviceStatus: number } }>(
    `${PATH}/hierarchyInstantiation/updateAssetStatus`,
    { schema: bodyOf({ deviceId: ID, deviceStatus: NUMBER }) },
    ({ body, user }) => {
      // Stored under the node's own numeric id, which is what stateOf looks for after converting.
      estate.deviceStates.set(findNode(estate, user, body.deviceId).id, body.deviceStatus)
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
      // All devices are looked up before any state is set, so one failed lookup leaves the others
      // unchanged.
      const devices = body.deviceIds.map(id => findNode(estate, user, id))
      // The value is stored directly as the device state, so 1 makes the devices missing and 0
      // puts them in use.
      for (const { id } of devices) estate.deviceStates.set(id, body.pointCheckStatus)
      return answer(true)
    },
  )

  cloud.post<{ Body: { deviceId: string } }>(
    `${PATH}/getDevicesStatusByIds`,
    { schema: bodyOf({ deviceId: TEXT }) },
    ({ body, user }) => {
      // The ids come in one text separated by commas and are compared as text, so a space after a
      // comma would prevent a match.
      const asked = new Set(body.deviceId.split(','))
      const nodes = user.customers.flatMap(id => estate.hierarchy(id))
      // The answer follows the order of the hierarchy and not of the request, and ids outside the
      // user's customers are left out without an error.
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
