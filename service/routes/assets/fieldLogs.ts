/*
 * Serves the notes kept at asset nodes: listing by node, creating, updating and deleting. Listing
 * and creating go through findAsset, which settles the node and its customer, while updating and
 * deleting go through ownLog, which starts from the note's own id. The handlers change the list
 * fieldLogsOf hands out and its records in place, so nodeReply shows the result too.
 */
import { bodyOf, ID, recordList, TEXT } from '../../bodies'
import { customerOfLog, fieldLogsOf, idsOfLogs } from '../../estate/assets/fieldLogs'
import { timeText } from '../../estate/workOrder'
import type { User } from '../../estate/users'
import { need, ownCustomer, type Feature } from '../../feature'
import { result } from '../../replies'
import { FAULT, findAsset, needRight } from './findAsset'

type Written = {
  readonly Id?: number | string
  readonly HierarchyId: number | string
  readonly Content: string
  readonly ScenePictures: readonly { readonly ScenePictureId: string }[]
}

/** Behind all that were there from the start. */
const FIRST_ADDED = 90_000
const WRITTEN = { HierarchyId: ID, Content: TEXT, ScenePictures: recordList }

const contentOf = ({ Content, ScenePictures }: Written) => ({
  Content,
  ScenePictures: ScenePictures.map(({ ScenePictureId }) => ({ ScenePictureId })),
  UpdateTime: timeText(),
})

/** What people note at the nodes. */
export const addFieldLogs: Feature = (cloud, estate) => {
  // One counter serves all customers, so a number is not given twice while the service runs, even
  // after a deletion.
  let lastAdded = FIRST_ADDED

  /** Only their author changes them. */
  function ownLog(user: User, id: number | string) {
    needRight(user, 'edit')
    // The customer is derived from the log's id, so no node is needed to find the list.
    const logs = fieldLogsOf(estate, ownCustomer(user, customerOfLog(Number(id))))
    const log = logs.find(({ Id }) => Id === Number(id))
    need(log, FAULT.deleted)
    need(log.CreateUserName === user.realName, FAULT.noRight)
    return { log, logs }
  }

  cloud.get<{ Params: { id: string } }>(
    '/qoxapi/api/hierarchy/:id/scenelogs',
    ({ params, user }) => {
      const { node, customerId } = findAsset(estate, user, params.id)
      return result(
        fieldLogsOf(estate, customerId).filter(({ HierarchyId }) => HierarchyId === node.id),
      )
    },
  )

  cloud.post<{ Body: Written }>(
    '/qoxapi/api/scenelogs/create',
    { schema: bodyOf(WRITTEN) },
    ({ body, user }) => {
      needRight(user, 'edit')
      const { node, customerId } = findAsset(estate, user, body.HierarchyId)
      // The first log added after a start gets idsOfLogs(customerId) + 90001, the next one +
      // 90002.
      const log = {
        ...contentOf(body),
        Id: idsOfLogs(customerId) + (lastAdded += 1),
        HierarchyId: node.id,
        CreateUserName: user.realName,
      }
      // New logs go to the front, so the listing shows them before older ones.
      fieldLogsOf(estate, customerId).unshift(log)
      return result(log)
    },
  )

  cloud.post<{ Body: Written & { readonly Id: number } }>(
    '/qoxapi/api/scenelogs/update',
    { schema: bodyOf({ ...WRITTEN, Id: ID }) },
    ({ body, user }) => result(Object.assign(ownLog(user, body.Id).log, contentOf(body))),
  )

  cloud.post<{ Params: { id: string } }>(
    '/qoxapi/api/scenelogs/delete/:id',
    { schema: bodyOf({ logId: ID }) },
    ({ params, user }) => {
      const { log, logs } = ownLog(user, params.id)
      // ownLog has just found the log in this same array, so indexOf cannot give -1 here.
      logs.splice(logs.indexOf(log), 1)
      return result(true)
    },
  )
}
