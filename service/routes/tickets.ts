/*
 * Gathers four groups of routes into one feature and registers them in turn, giving each the same
 * cloud and the same estate.
 */
import type { Feature } from '../feature'
import { addLogbook } from './tickets/logbook'
import { addOrderReads } from './tickets/orderReads'
import { addOrderWrites } from './tickets/orderWrites'
import { addTicketPlaces } from './tickets/ticketPlaces'

/** Work orders and logbook tickets of the first generation. */
export const ticketRoutes: Feature = (cloud, estate) => {
  addOrderReads(cloud, estate)
  addOrderWrites(cloud, estate)
  addTicketPlaces(cloud, estate)
  addLogbook(cloud, estate)
}
