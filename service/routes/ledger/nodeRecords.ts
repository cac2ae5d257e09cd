/*
 * Three of these routes read a node's ledger record or its parameters, and a fourth replaces the
 * record's field groups. The node is looked up with findNode for the asking user in all of them.
 * Edited groups live in one map in the closure, and both record routes consult it before they fall
 * back to the groups derived from the node.
 */
import { bodyOf, ID, recordList } from '../../bodies'
import type { HierarchyNode } from '../../estate/hierarchy'
import { fieldGroups, parametersOf } from '../../estate/ledger/records'
import { need, NO_RIGHT, type Feature } from '../../feature'
import { answer, described } from '../../replies'
import { findNode } from '../findNode'

type IdText = number | string
type Groups = ReturnType<typeof fieldGroups>

const MAY_EDIT = '10007'

/** What the ledger says about a node. */
export const addNodeRecords: Feature = (cloud, estate) => {
  // Held in memory for as long as this registration lives. An entry stands for the whole list of
  // groups: nothing is merged with what fieldGroups would give.
  const changed = new Map<number, Groups>()
  const recordOf = (node: HierarchyNode) => ({
    id: node.id,
    objectId: node.id,
    name: node.name,
    displayName: node.name,
    code: node.code,
    iconKey: node.iconKey,
    fieldGroupEntityList: changed.get(node.id) ?? fieldGroups(node),
  })

  cloud.post<{ Body: { id: IdText } }>(
    '/bff/zt/rest/common/hierarchyDetail',
    { schema: bodyOf({ id: ID }) },
    ({ body, user }) => answer(recordOf(findNode(estate, user, body.id))),
  )

  cloud.post<{ Body: { id: IdText } }>(
    '/bff/zt/rest/common/getDeviceParameters',
    { schema: bodyOf({ id: ID }) },
    ({ body, user }) =>
      answer({ ledgerParameters: parametersOf(estate, findNode(estate, user, body.id)) }),
  )

  cloud.get<{ Querystring: { id?: string } }>(
    '/bff/vyra/rest/zt/hierarchyInstantiationDetail',
    ({ query, user }) => described({ datas: recordOf(findNode(estate, user, query.id ?? '')) }),
  )

  cloud.post<{ Body: { id: IdText; fieldGroupEntityList: Groups } }>(
    '/bff/vyra/rest/zt/hierarchyInstantiationEdit',
    { schema: bodyOf({ id: ID, fieldGroupEntityList: recordList }) },
    ({ body, user }) => {
      // Comes before the lookup, so a user without the right is refused in the same way whatever
      // the id.
      need(user.privileges.includes(MAY_EDIT), ...NO_RIGHT)
      // The key is the id of the node found, not the one sent, so the text "12" and the number 12
      // meet in one entry.
      changed.set(findNode(estate, user, body.id).id, body.fieldGroupEntityList)
      return described(true)
    },
  )
}
