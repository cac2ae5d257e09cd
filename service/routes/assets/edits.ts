/*
 * Changes asset nodes: it renames them, extends their ledgers and adds distribution boxes. The
 * update routes differ in path, node type and accepted fields, and share the function edit for the
 * work. Checks of right, node and name come before the first write, so a refused request leaves
 * the nodes as they were. A new box goes into the same list of nodes that the name check searches.
 */
import { bodyOf, ID, NUMBER, recordList, TEXT, textList } from '../../bodies'
import { deviceModels } from '../../estate/assets/deviceModels'
import { BOX, enteredNode, NODE, type AssetNode } from '../../estate/assets/nodes'
import type { User } from '../../estate/users'
import { need, type Feature } from '../../feature'
import { result } from '../../replies'
import { FAULT, findAsset, needRight } from './findAsset'
import { boxReply, panelReply } from './panels'

type Edit = { readonly Id: number | string; readonly Name: string }

/**
 * At least one character that is not white space, so a name of blanks is refused by the schema.
 */
const FILLED = { ...TEXT, pattern: '\\S' }
const NAME = { Id: ID, Name: FILLED }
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
const BOX_RECORD = { Name: FILLED, Number: TEXT, Location: TEXT, LocationImages: textList }
const PHOTO = { LogoKey: { type: ['string', 'null'] } }

/** Behind all that were there from the start. */
const FIRST_ADDED = 1000

/** Below one parent, each node has a name of its own. */
function needOwnName(nodes: readonly AssetNode[], parentId: number, name: string, own?: AssetNode) {
  // The node itself is left out, or saving it under its present name would be refused. The type
  // does not matter: a panel and a device below one parent cannot share a name either.
  const isTaken = nodes.some(
    node => node !== own && node.parentId === parentId && node.name === name,
  )
  need(!isTaken, FAULT.nameTaken)
}

/** New names, the ledgers of what was entered by hand, and new distribution boxes. */
export const addEdits: Feature = (cloud, estate) => {
  // One counter for all customers. The first box gets 1001, and as the number only grows, a
  // removed box does not free its number for another.
  let lastAdded = FIRST_ADDED

  function edit(user: User, type: number, { Id, Name, ...ledger }: Edit) {
    needRight(user, 'change')
    const { node, nodes } = findAsset(estate, user, Id, type)
    needOwnName(nodes, node.parentId, Name, node)
    node.name = Name
    // Fields that were sent replace the old ones, the others stay. Id and Name are taken out
    // before, so they do not end up in the ledger.
    node.ledger = { ...node.ledger, ...ledger }
  }

  for (const [path, type, fields, optional] of [
    ['room/update', NODE.room, NAME, {}],
    ['device/update', NODE.device, NAME, {}],
    ['Circuit/update', NODE.circuit, NAME, {}],
    ['device/manaualupdate', NODE.device, DEVICE, { ...OPTIONAL, CustomerId: ID }],
    ['Panel/update', NODE.panel, { ...BOX_RECORD, Id: ID }, { ...OPTIONAL, ...PHOTO }],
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
      // Looked up again after the edit, so the reply shows the new name and ledger.
      return result(panelReply(estate, findAsset(estate, user, body.Id, NODE.panel)))
    },
  )

  cloud.post<{ Body: { ParentId: number | string; Name: string } }>(
    '/qoxapi/api/Panel/createDistributionBox',
    { schema: bodyOf({ ...BOX_RECORD, ParentId: ID }, PHOTO) },
    ({ body, user }) => {
      needRight(user, 'change')
      const { ParentId, Name: name, ...ledger } = body
      const { node: room, nodes, customerId } = findAsset(estate, user, ParentId, NODE.room)
      // Checked before the counter moves, so a refused name uses up no number.
      needOwnName(nodes, room.id, name)
      const box = { parentId: room.id, name, type: NODE.panel, subType: BOX, ledger }
      const node = enteredNode(customerId, (lastAdded += 1), box)
      // From here on the box can be found by its id, and its name is taken in this room.
      nodes.push(node)
      return result(boxReply(estate, { node, nodes, customerId }))
    },
  )

  cloud.get('/qoxapi/api/Device/getforcreate', () => result(deviceModels))
}
