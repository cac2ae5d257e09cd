/*
 * Supplies the pickers and lists around bills: substations, rooms and circuits, persons,
 * templates, circuits still free for an operation bill, pages of command bills, and the upload of
 * a signature image. Most handlers settle the customer first, through customersAsked, ownCustomer
 * or findBill, and then read that customer's records. The upload is the one route here that stores
 * something; the key it returns is how the image is found later.
 */
import { randomUUID } from 'node:crypto'
import { bodyOf, ID, NUMBER, TEXT } from '../../bodies'
import { FROM, POWER, type Circuit } from '../../estate/bills/billRecords'
import { billsOf } from '../../estate/bills/bills'
import { OPERATION_TEMPLATES, WORK_TEMPLATES } from '../../estate/bills/billTemplates'
import { PERSONS, roomsOf, substationsOf } from '../../estate/bills/substations'
import { customerOfNode } from '../../estate/hierarchy'
import { customersAsked, ownCustomer, type Feature } from '../../feature'
import { result } from '../../replies'
import { findBill, needRight, PATH } from './billRights'

type AtPlace = { Body: { hierarchyId: number | string } }
type ById = { Params: { id: string } }

/** What the bills offer to choose from. */
export const billListRoutes: Feature = (cloud, estate) => {
  // A user may have several customers in view, so their substations are joined into one flat list.
  cloud.post(`${PATH}/hierarchy/listSubstationHierarchy`, request =>
    result(customersAsked(request).flatMap(id => substationsOf(estate, id))),
  )

  const place = { schema: bodyOf({ hierarchyId: ID }) }
  cloud.post<AtPlace>(
    `${PATH}/hierarchy/listRoomAndCircuitHierarchy`,
    place,
    ({ user, body: { hierarchyId } }) => {
      // Called for its check alone; the customer it returns is not needed, since roomsOf works
      // from the node id.
      ownCustomer(user, customerOfNode(Number(hierarchyId)))
      return result(roomsOf(estate, Number(hierarchyId)))
    },
  )
  cloud.post<AtPlace>(`${PATH}/template/listPersonnel/:id`, place, ({ user, body }) => {
    ownCustomer(user, customerOfNode(Number(body.hierarchyId)))
    return result(PERSONS)
  })

  cloud.post<{ Params: { customerId: string; type: string } }>(
    `${PATH}/template/listTicketTemplateByType/:customerId/:type`,
    ({ user, params: { customerId, type } }) => {
      ownCustomer(user, customerId)
      // Type '1' means operation templates and every other value means work templates. The
      // parameter comes from the path, hence the comparison with a text.
      const templates = type === '1' ? OPERATION_TEMPLATES : WORK_TEMPLATES
      return result(templates.map(({ templateId, name }) => ({ templateId, name })))
    },
  )
  cloud.post<ById>(`${PATH}/template/operationTemplateInfo/:id`, ({ params: { id } }) => {
    // The id in the path is text, so the numeric side is converted. An unknown id is not refused:
    // the result is then undefined.
    const template = OPERATION_TEMPLATES.find(({ templateId }) => String(templateId) === id)
    // Steps are stored as pairs without a number; their position gives the order, starting at 1.
    return result(
      template?.steps.map(([action, operationContent], index) => ({
        order: index + 1,
        action,
        operationContent,
      })),
    )
  })
  cloud.post<ById>(`${PATH}/template/workTemplateInfo/:id`, ({ params: { id } }) => {
    const template = WORK_TEMPLATES.find(({ templateId }) => String(templateId) === id)
    return result(
      template?.measures.map(([safetyMeasures, action, operationContent]) => ({
        safetyMeasures,
        action,
        operationContent,
      })),
    )
  })

  /** Circuits of a work bill that nobody has made an operation bill for yet. */
  cloud.post<{ Body: { id: number | string } }>(
    `${PATH}/work/listUnboundHierarchyId`,
    { schema: bodyOf({ id: ID }) },
    ({ user, body }) => {
      const { bill, bills } = findBill(estate, user, 'work', body.id)
      // The ticket type is compared as well as the id, so an operation bill made from a command
      // bill does not count here.
      const made = bills.operation.filter(
        ({ ticketType, workTicketId }) => ticketType === FROM.work && workTicketId === bill.id,
      )
      // Switching off and switching on are tracked apart. If a circuit has an operation bill for
      // POWER.off alone, it leaves powerDown but stays in powerUp.
      const isFree = (type: number) => (circuit: Circuit) =>
        !made.some(
          ({ operationType, circuitHierarchyId }) =>
            operationType === type && circuitHierarchyId === circuit.hierarchyId,
        )
      return result({
        powerDown: bill.circuitHierarchyName.filter(isFree(POWER.off)),
        powerUp: bill.circuitHierarchyName.filter(isFree(POWER.on)),
      })
    },
  )

  /** The newest first. */
  cloud.post<{ Body: { CurrentPage: number; ItemsPerPage: number } }>(
    `${PATH}/ticket/list/commandticket`,
    { schema: bodyOf({ CurrentPage: NUMBER, ItemsPerPage: NUMBER }) },
    request => {
      needRight(request.user, 'readCommand')
      const { CurrentPage, ItemsPerPage } = request.body
      // flatMap builds a new array, so the sort does not disturb the order of the stored bills. It
      // runs across customers, before the page is cut.
      const bills = customersAsked(request)
        .flatMap(id => billsOf(estate, id).command)
        .sort((a, b) => b.createdTime.localeCompare(a.createdTime))
      // Pages count from 1: page 2 with 10 items takes indexes 10 to 19, and 23 bills make 3
      // pages. A page past the end gives an empty list.
      return result({
        Items: bills.slice((CurrentPage - 1) * ItemsPerPage, CurrentPage * ItemsPerPage),
        PageCount: Math.ceil(bills.length / ItemsPerPage),
      })
    },
  )

  type PageAsked = { pageIndex: number; pageSize: number; workTicketId: number | string }
  cloud.post<{ Body: PageAsked }>(
    `${PATH}/ticket/list/commandticket/unbindworkticket`,
    { schema: bodyOf({ pageIndex: NUMBER, pageSize: NUMBER, workTicketId: ID }) },
    ({ user, body: { pageIndex, pageSize, workTicketId } }) => {
      // The work bill serves to reach its customer's bills; its own content plays no part.
      const { bills } = findBill(estate, user, 'work', workTicketId)
      // Free means not yet bound to a work bill. The page count below is taken from this filtered
      // list, not from all command bills.
      const free = bills.command.filter(bill => bill.workTicketId === null)
      return result({
        Items: free.slice((pageIndex - 1) * pageSize, pageIndex * pageSize),
        PageCount: Math.ceil(free.length / pageSize),
        CurrentPage: pageIndex,
      })
    },
  )

  cloud.post<{ Body: { fileContent: string } }>(
    `${PATH}/template/upload`,
    { schema: bodyOf({ fileName: TEXT, fileContent: { ...TEXT, minLength: 1 } }) },
    ({ body }) => {
      // The random part keeps uploads from replacing each other in the shared files map.
      const key = `bill-sign-${randomUUID()}.jpg`
      estate.files.set(key, Buffer.from(body.fileContent, 'base64'))
      return result(key)
    },
  )
}
