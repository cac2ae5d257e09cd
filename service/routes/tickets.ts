import type { Feature } from '../feature'
import { fault } from '../replies'
import { addLogbook } from './tickets/logbook'
import { addOrderForms } from './tickets/orderForms'
import { addOrderReads } from './tickets/orderReads'
import { TicketFault } from './tickets/orderRights'
import { addOrderWrites } from './tickets/orderWrites'
import { addTicketPlaces } from './tickets/ticketPlaces'

/** Work orders and logbook tickets of the first generation, and the forms that make them. */
export const ticketRoutes: Feature = (cloud, estate) => {
  void cloud.register((routes, _options, done) => {
    routes.setErrorHandler((error, _request, reply) => {
      if (error instanceof TicketFault) return reply.code(200).send(fault(error.code))
      throw error
    })
    addOrderReads(routes, estate)
    addOrderWrites(routes, estate)
    addOrderForms(routes, estate)
    addTicketPlaces(routes, estate)
    addLogbook(routes, estate)
    done()
  })
}
