import { bodyOf, ID, TEXT } from '../../bodies'
import { CUSTOMERS } from '../../estate/customers'
import type { Estate } from '../../estate/estate'
import { buildingOf, toAsset } from '../../estate/oldHierarchy'
import type { User } from '../../estate/users'
import { newOrder, ORDER, orderRecord, type WorkOrder } from '../../estate/workOrder'
import { asExecutor, executorsAt, idsOf, ordersOf } from '../../estate/workOrders'
import { ownCustomer, refuse, type Feature } from '../../feature'
import { answer } from '../../replies'
import { FAULT, findOrder, need, needRight } from './orderRights'

type IdText = number | string

/** What the app's form sends; an edit leaves out what it may not change. */
type Form = {
  readonly title?: string
  readonly content?: string
  readonly startTime?: string
  readonly endTime: string
  readonly assets?: readonly { readonly assetId: IdText }[]
  readonly executors: readonly { readonly userId: IdText }[]
  readonly extensionProperties?: object
}
type NewForm = Form & {
  readonly customerId: IdText
  readonly ticketType: number
  readonly sysClass: string
}
/** A work order in the first generation's form, with other executors or another time. */
type Dispatched = {
  readonly Id: IdText
  readonly Executors: readonly { readonly UserId: IdText }[]
  readonly StartTime: string
  readonly EndTime: string
}

const PLANNED = 1
/** No number is given twice: the estate's own have those below, the logbook those from 5001 on. */
const FIRST_CREATED = 1000
const list = { type: 'array', items: { type: 'object' } } as const
const FORM = { endTime: TEXT, executors: list }
const NEW = { ...FORM, customerId: ID, ticketType: { type: 'integer' }, title: TEXT, assets: list }
const DISPATCHED = { Id: ID, Executors: list, StartTime: TEXT, EndTime: TEXT }
const either = (...forms: readonly Readonly<Record<string, object>>[]) => ({
  body: { anyOf: forms.map(fields => bodyOf(fields).body) },
})

function executorsOf(estate: Estate, customerId: number, ids: readonly IdText[]) {
  const chosen = ids.map(Number)
  const found = executorsAt(estate.users, customerId).filter(({ id }) => chosen.includes(id))
  if (found.length < chosen.length) throw refuse(400, 'An executor does not work here.')
  return found.map(asExecutor)
}

function placesOf(estate: Estate, customerId: number, assets: NonNullable<Form['assets']>) {
  const nodes = estate.hierarchy(customerId)
  const ids = assets.map(({ assetId }) => Number(assetId))
  const places = nodes.filter(({ id }) => ids.includes(id))
  if (places.length < ids.length) throw refuse(400, 'An asset does not stand here.')
  return {
    Assets: places.map(toAsset),
    BuildingNames: [...new Set(places.map(place => buildingOf(nodes, place).name))],
  }
}

function fieldsOf(estate: Estate, customerId: number, form: Form): Partial<WorkOrder> {
  const userIds = form.executors.map(({ userId }) => userId)
  const fields = {
    Title: form.title,
    Content: form.content,
    StartTime: form.startTime,
    EndTime: form.endTime,
    extensionProperties: form.extensionProperties,
    Executors: executorsOf(estate, customerId, userIds),
    ...(form.assets && placesOf(estate, customerId, form.assets)),
  }
  return Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined))
}

/** Making, changing and deleting work orders, as the newer service takes them. */
export const addOrderForms: Feature = (cloud, estate) => {
  let created = 0

  function create(user: User, form: NewForm): WorkOrder {
    const customerId = ownCustomer(user, form.customerId)
    const customer = CUSTOMERS.find(({ id }) => id === customerId)!
    created += 1
    const order = newOrder(idsOf(customerId) + FIRST_CREATED + created, customer, user, {
      ...fieldsOf(estate, customerId, form),
      TicketType: form.ticketType,
      SysClass: Number(form.sysClass),
    })
    ordersOf(estate, customerId).push(order)
    return order
  }

  function dispatch(user: User, { Id, Executors, StartTime, EndTime }: Dispatched): WorkOrder {
    const order = findOrder(estate, user, Id)
    const userIds = Executors.map(({ UserId }) => UserId)
    Object.assign(order, {
      Executors: executorsOf(estate, order.CustomerId, userIds),
      StartTime,
      EndTime,
    })
    if (order.Status === ORDER.awaitingDispatch) order.Status = ORDER.notStarted
    return order
  }

  cloud.post<{ Body: NewForm | Dispatched }>(
    '/bff/zt/rest/ticket/create',
    { schema: either(NEW, DISPATCHED) },
    ({ body, user }) => {
      needRight(user, 'edit')
      return answer(orderRecord('Id' in body ? dispatch(user, body) : create(user, body)))
    },
  )

  cloud.post<{ Body: (Form & { readonly id: IdText }) | Dispatched }>(
    '/bff/zt/rest/ticket/update',
    { schema: either({ ...FORM, id: ID }, DISPATCHED) },
    ({ body, user }) => {
      needRight(user, 'edit')
      if ('Id' in body) return answer(orderRecord(dispatch(user, body)))
      const order = findOrder(estate, user, body.id)
      return answer(orderRecord(Object.assign(order, fieldsOf(estate, order.CustomerId, body))))
    },
  )

  cloud.post<{ Body: { id: IdText } }>(
    '/bff/zt/rest/ticket/delete',
    { schema: bodyOf({ id: ID }) },
    ({ body, user }) => {
      needRight(user, 'edit')
      const order = findOrder(estate, user, body.id)
      need(order.TicketType !== PLANNED, FAULT.linkedToPlan)
      const orders = ordersOf(estate, order.CustomerId)
      orders.splice(orders.indexOf(order), 1)
      return answer(true)
    },
  )
}
