import { Refusal, type Feature } from '../feature'
import { billListRoutes } from './bills/billLists'
import { commandRoutes } from './bills/commandBills'
import { operationRoutes } from './bills/operationBills'
import { workRoutes } from './bills/workBills'

/** Command bills, operation bills and work bills, and what they offer to choose from. */
export const billRoutes: Feature = (root, estate) => {
  void root.register(async cloud => {
    // This family gives its reasons in an envelope of its own.
    cloud.setErrorHandler((error, _request, reply) => {
      if (!(error instanceof Refusal)) return reply.send(error)
      return reply.code(200).send({ Error: error.code, Message: error.message, Result: null })
    })
    for (const addRoutes of [billListRoutes, commandRoutes, operationRoutes, workRoutes]) {
      addRoutes(cloud, estate)
    }
  })
}
