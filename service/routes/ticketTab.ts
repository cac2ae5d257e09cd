import type { Feature } from '../feature'
import { addTicketPages } from './ticketTab/pages'
import { addTicketReads } from './ticketTab/reads'
import { addTicketWrites } from './ticketTab/writes'

/** The ticket tab: a day's inspections, alarms and repairs. */
export const ticketTabRoutes: Feature = (cloud, estate) => {
  addTicketReads(cloud, estate)
  addTicketPages(cloud, estate)
  addTicketWrites(cloud, estate)
}
