/*
 * Creates, dispatches, changes and deletes work orders. Each method first asks for the right to
 * edit, then settles which customer or order this user may touch, and only then alters the order
 * or the estate's list. Creation and change share one translation from form to order fields. The
 * count of created orders lives in the closure, so everything that creates orders in an estate
 * must share one instance, or numbers would repeat.
 */
import { CUSTOMERS } from '../../estate/customers'
import type { Estate } from '../../estate/estate'
import { buildingOf, toAsset } from '../../estate/oldHierarchy'
import type { User } from '../../estate/users'
import { newOrder, ORDER, type WorkOrder } from '../../estate/workOrder'
import { asExecutor, idsOf, ordersOf } from '../../estate/workOrders'
import { need, ownCustomer } from '../../feature'
import { chosenNodes, chosenPeople, type ChangedForm, type NewForm } from '../forms'
import { FAULT, findOrder, needRight } from './orderRights'

/** A work order in the first generation's form, with other executors or another time. */
export type Dispatched = {
  readonly Id: number | string
  readonly Executors: readonly { readonly UserId: number | string }[]
  readonly StartTime: string
  readonly EndTime: string
}

export const PLANNED = 1
/** No number is given twice: the estate's own have those below, the logbook those from 5001 on. */
const FIRST_CREATED = 1000

/** Making, changing and deleting the work orders of the first generation. */
export function orderForms(estate: Estate) {
  // Counts for all customers together and is not lowered by a deletion. The first order gets
  // idsOf(customerId) + 1001, and the next one ends in 1002 even at another customer.
  let created = 0

  const executorsOf = (customerId: number, ids: readonly (number | string)[]) =>
    chosenPeople(estate, customerId, ids).map(asExecutor)

  function placesOf(customerId: number, assets: NewForm['assets']) {
    const places = chosenNodes(
      estate,
      customerId,
      assets.map(({ assetId }) => assetId),
    )
    const nodes = estate.hierarchy(customerId)
    const buildings = places.map(place => buildingOf(nodes, place).name)
    // Two assets in one building name that building once.
    return { Assets: places.map(toAsset), BuildingNames: [...new Set(buildings)] }
  }

  function fieldsOf(customerId: number, form: ChangedForm | NewForm): Partial<WorkOrder> {
    const { title, content, startTime, endTime, executors, assets, extensionProperties } = form
    // Absent executors stay undefined, while an empty list is truthy and is still looked up.
    // Assets and BuildingNames are set together or not at all.
    const fields = {
      Title: title,
      Content: content,
      StartTime: startTime,
      EndTime: endTime,
      extensionProperties,
      Executors:
        executors &&
        executorsOf(
          customerId,
          executors.map(({ userId }) => userId),
        ),
      ...(assets && placesOf(customerId, assets)),
    }
    // Without this, Object.assign would overwrite held values with undefined. A change that
    // carries just a title yields { Title } and leaves the rest alone; empty text is kept as a
    // value.
    return Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined))
  }

  return {
    create(user: User, form: NewForm): WorkOrder {
      needRight(user, 'edit')
      const customerId = ownCustomer(user, form.customerId)
      const customer = CUSTOMERS.find(({ id }) => id === customerId)!
      created += 1
      const order = newOrder(idsOf(customerId) + FIRST_CREATED + created, customer, user, {
        ...fieldsOf(customerId, form),
        TicketType: form.ticketType,
        SysClass: Number(form.sysClass),
      })
      ordersOf(estate, customerId).push(order)
      return order
    },

    dispatch(user: User, { Id, Executors, StartTime, EndTime }: Dispatched): WorkOrder {
      needRight(user, 'edit')
      const order = findOrder(estate, user, Id)
      const userIds = Executors.map(({ UserId }) => UserId)
      // The people are looked up before anything is assigned, so a refusal there leaves the order
      // as it was.
      Object.assign(order, {
        Executors: executorsOf(order.CustomerId, userIds),
        StartTime,
        EndTime,
      })
      // Only an order waiting for people moves on, such as one that its last executor refused. In
      // any other status, new executors leave the status alone.
      if (order.Status === ORDER.awaitingDispatch) order.Status = ORDER.notStarted
      return order
    },

    change(user: User, form: ChangedForm): WorkOrder {
      needRight(user, 'edit')
      const order = findOrder(estate, user, form.id)
      // The customer comes from the order found, not from the form.
      return Object.assign(order, fieldsOf(order.CustomerId, form))
    },

    remove(user: User, id: number | string): void {
      needRight(user, 'edit')
      const order = findOrder(estate, user, id)
      need(order.TicketType !== PLANNED, FAULT.linkedToPlan)
      const orders = ordersOf(estate, order.CustomerId)
      // findOrder took the order from this same list, so indexOf cannot give -1, which would cut
      // off the last order.
      orders.splice(orders.indexOf(order), 1)
    },
  }
}
