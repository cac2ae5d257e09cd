/*
 * Makes a customer's tickets from 45 days back to 30 days ahead and appends the stocktakings. For
 * each day plansOf chooses the plans, and makeOne finds a place, people and new ids for each
 * before handing over to makeTicket.
 */
import dayjs from 'dayjs'
import { LARGE_CUSTOMER, type Customer } from '../customers'
import { sitesOf, type HierarchyNode } from '../hierarchy'
import { executorsAt, managerAmong } from '../people'
import { perCustomer } from '../perCustomer'
import { makeCounts } from '../stocktaking/counts'
import { newLogId, newTicketId } from './ids'
import { makeTicket } from './makeTicket'
import type { Ticket } from './ticket'
import { routineOf, TODAY, YESTERDAY } from './ticketRows'

const DAYS_BACK = 45
const DAYS_AHEAD = 30
const LARGE_DAY = 2000

function plansOf(day: number, { id }: Customer) {
  if (day === 0) {
    // The large customer repeats today's 17 plans until there are 2000 tickets, so index 17 takes
    // the first plan again.
    const count = id === LARGE_CUSTOMER ? LARGE_DAY : TODAY.length
    return Array.from({ length: count }, (_, index) => TODAY[index % TODAY.length]!)
  }
  // Sundays are free, so that the calendar has days without a mark.
  const routine = dayjs().add(day, 'day').day() === 0 ? [] : routineOf(day)
  return day === -1 ? [...YESTERDAY, ...routine] : routine
}

/** The tickets of the ticket tab, and the stocktakings. */
export const ticketsOf = perCustomer((estate, customer): Ticket[] => {
  const nodes = estate.hierarchy(customer.id)
  const sites = sitesOf(nodes)
  const people = executorsAt(estate.users, customer.id)
  const creator = managerAmong(people)
  // Remembers the matches for each name, so the nodes are searched once per name and not once per
  // ticket.
  const named = new Map<string, HierarchyNode[]>()
  const placesNamed = (name: string) => {
    const places = named.get(name) ?? nodes.filter(node => node.name.includes(name))
    named.set(name, places)
    return places
  }

  const makeOne = (plan: (typeof TODAY)[number], index: number, day: number) => {
    const places = placesNamed(plan.where)
    // Spreads tickets over the matching places: index 2 three days away gives 17, which among 5
    // places is the third.
    const place = places[(index * 7 + Math.abs(day)) % places.length]!
    // Somebody else's ticket goes to one of the last five people, counted from the end: index 7
    // takes the third from last.
    const executor = plan.isOthers ? people.at(-1 - (index % 5))! : people[0]!
    return makeTicket(plan, dayjs().startOf('day').add(day, 'day'), {
      id: newTicketId(estate, customer.id),
      logId: newLogId(estate, customer.id),
      customerId: customer.id,
      place,
      site: sites.get(place.id)!,
      creator,
      // Now and then two people share a ticket.
      executors: index % 4 === 3 ? [executor, people[1]!] : [executor],
    })
  }

  const days = Array.from({ length: DAYS_BACK + DAYS_AHEAD + 1 }, (_, index) => index - DAYS_BACK)
  const daily = days.flatMap(day =>
    plansOf(day, customer).map((plan, index) => makeOne(plan, index, day)),
  )
  return [...daily, ...makeCounts(estate, customer)]
})
