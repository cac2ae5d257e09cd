import dayjs from 'dayjs'
import { LARGE_CUSTOMER, type Customer } from '../customers'
import { sitesOf, type HierarchyNode } from '../hierarchy'
import { executorsAt, managerAmong } from '../people'
import { perCustomer } from '../perCustomer'
import { makeCounts } from '../stocktaking/counts'
import { newLogId, newTicketId } from './ids'
import { makeTicket } from './makeTicket'
import { STATE, type Ticket } from './ticket'
import { ROUTINE, TODAY, YESTERDAY, type TicketRow } from './ticketRows'

const DAYS_BACK = 45
const DAYS_AHEAD = 30
const LARGE_DAY = 2000

/** What comes up regularly: done in the past, to do in the future. */
function routineOf(day: number): TicketRow[] {
  // Sundays are free, so that the calendar has days without a mark.
  if (dayjs().add(day, 'day').day() === 0) return []
  return ROUTINE.filter(([every, first]) => (Math.abs(day) + first) % every === 0).map(
    ([, , [type, , from, to, title, content, where, more]]) =>
      day < 0
        ? [type, STATE.completed, from, to, title, content, where, more]
        : [type, STATE.toDo, from, to, title, content, where],
  )
}

function rowsOf(day: number, customer: Customer): readonly TicketRow[] {
  if (day === -1) return [...YESTERDAY, ...routineOf(day)]
  if (day !== 0) return routineOf(day)
  const count = customer.id === LARGE_CUSTOMER ? LARGE_DAY : TODAY.length
  return Array.from({ length: count }, (_, index) => TODAY[index % TODAY.length]!)
}

/** The tickets of the ticket tab, and the stocktakings. */
export const ticketsOf = perCustomer((estate, customer): Ticket[] => {
  const nodes = estate.hierarchy(customer.id)
  const sites = sitesOf(nodes)
  const people = executorsAt(estate.users, customer.id)
  const creator = managerAmong(people)
  const named = new Map<string, HierarchyNode[]>()
  const placesNamed = (name: string) => {
    const places = named.get(name) ?? nodes.filter(node => node.name.includes(name))
    named.set(name, places)
    return places
  }

  const makeOne = (row: TicketRow, index: number, day: number) => {
    const [, , , , , , where, more] = row
    const places = placesNamed(where)
    const place = places[(index * 7 + Math.abs(day)) % places.length]!
    const executor = more?.isOthers ? people.at(-1 - (index % 5))! : people[0]!
    return makeTicket(row, dayjs().startOf('day').add(day, 'day'), {
      id: newTicketId(estate, customer.id),
      logId: newLogId(estate, customer.id),
      customerId: customer.id,
      ...{ place, site: sites.get(place.id)!, creator },
      // Now and then two people share a ticket.
      executors: index % 4 === 3 ? [executor, people[1]!] : [executor],
    })
  }

  const days = Array.from({ length: DAYS_BACK + DAYS_AHEAD + 1 }, (_, index) => index - DAYS_BACK)
  const daily = days.flatMap(day =>
    rowsOf(day, customer).map((row, index) => makeOne(row, index, day)),
  )
  return [...daily, ...makeCounts(estate, customer)]
})
