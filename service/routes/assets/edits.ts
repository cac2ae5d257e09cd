import { bodyOf, ID, NUMBER, recordList, TEXT, textList } from '../../bodies'
import { deviceModels } from '../../estate/assets/deviceModels'
import { NODE } from '../../estate/assets/nodes'
import type { User } from '../../estate/users'
import { need, type Feature } from '../../feature'
import { result } from '../../replies'
import { FAULT, findAsset, needRight } from './findAsset'
import { panelReply } from './panels'

type Edit = { readonly Id: number | string; readonly Name: string }

const NAME = { Id: ID, Name: { ...TEXT, pattern: '\\S' } }
const OPTIONAL = { ParentId: { type: ['integer', 'null'] } }

const DEVICE = {
  ...NAME,
  IsAsset: { type: 'boolean' },
  Factory: TEXT,
  Class: TEXT,
  JoinType: NUMBER,
  Type: NUMBER,
  DeviceType: TEXT,
  Specification: TEXT,
  LedgerParameters: recordList,
}
const PANEL = {
  ...NAME,
  FactoryType: NUMBER,
  Factory: TEXT,
  SubType: NUMBER,
  Type: NUMBER,
  PanelClass: TEXT,
  PanelType: TEXT,
  PropertyGroups: recordList,
}
const BOX = { ...NAME, Number: TEXT, Location: TEXT, LocationImages: textList }
const BOX_OPTIONAL = { ...OPTIONAL, LogoKey: { type: ['string', 'null'] } }

/** New names, and the ledgers of what was entered by hand. */
export const addEdits: Feature = (cloud, estate) => {
  function edit(user: User, type: number, { Id, Name, ...ledger }: Edit) {
    needRight(user, 'change')
    const { node, nodes } = findAsset(estate, user, Id, type)
    const isTaken = nodes.some(
      each => each !== node && each.parentId === node.parentId && each.name === Name,
    )
    need(!isTaken, FAULT.nameTaken)
    node.name = Name
    node.ledger = { ...node.ledger, ...ledger }
  }

  for (const [path, type, fields, optional] of [
    ['room/update', NODE.room, NAME, {}],
    ['device/update', NODE.device, NAME, {}],
    ['Circuit/update', NODE.circuit, NAME, {}],
    ['device/manaualupdate', NODE.device, DEVICE, { ...OPTIONAL, CustomerId: ID }],
    ['Panel/update', NODE.panel, BOX, BOX_OPTIONAL],
  ] as const) {
    cloud.post<{ Body: Edit }>(
      `/qoxapi/api/${path}`,
      { schema: bodyOf(fields, optional) },
      ({ body, user }) => {
        edit(user, type, body)
        return result(true)
      },
    )
  }

  cloud.post<{ Body: Edit }>(
    '/qoxapi/api/panel/manaualupdate',
    { schema: bodyOf(PANEL, OPTIONAL) },
    ({ body, user }) => {
      edit(user, NODE.panel, body)
      return result(panelReply(estate, findAsset(estate, user, body.Id, NODE.panel)))
    },
  )

  cloud.get('/qoxapi/api/Device/getforcreate', () => result(deviceModels))
}
