/*
 * Assembles a Fastify app around a fresh estate of data. A request to a known route goes through
 * the body parser, which keeps JSON text as it was sent, then the signing check over that text,
 * then the session check, which puts the user on the request. A route's config can loosen these
 * checks. A Refusal thrown on the way or in a route becomes an ordinary reply whose body carries
 * the code.
 */
import Fastify, { type FastifyInstance, type FastifyRequest } from 'fastify'
import { createEstate, type Estate } from './estate/estate'
import { ownCustomer, Refusal, refuse, type Feature } from './feature'
import { fault, refusal } from './replies'
import { accountRoutes } from './routes/account'
import { alarmRoutes } from './routes/alarms'
import { assetRoutes } from './routes/assets'
import { billRoutes } from './routes/bills'
import { fileRoutes } from './routes/files'
import { homeRoutes } from './routes/home'
import { ledgerRoutes } from './routes/ledger'
import { loginRoutes } from './routes/login'
import { shellRoutes } from './routes/shell'
import { peopleRoutes } from './routes/people'
import { plantStoreRoutes } from './routes/plantops/stores'
import { plantTaskRoutes } from './routes/plantops/tasks'
import { stocktakingRoutes } from './routes/stocktaking'
import { ticketFormRoutes } from './routes/ticketForms'
import { ticketRoutes } from './routes/tickets'
import { ticketTabRoutes } from './routes/ticketTab'
import { signingFault } from './signing'

/** A new feature brings its file under `routes/` and gets its place here. */
const FEATURES: readonly Feature[] = [
  loginRoutes,
  accountRoutes,
  shellRoutes,
  fileRoutes,
  peopleRoutes,
  ticketRoutes,
  ticketTabRoutes,
  ticketFormRoutes,
  stocktakingRoutes,
  homeRoutes,
  ledgerRoutes,
  alarmRoutes,
  billRoutes,
  assetRoutes,
  plantTaskRoutes,
  plantStoreRoutes,
]

function checkSigning(request: FastifyRequest): void {
  if (request.routeOptions.config.unsigned) return
  const { method, headers, sentText: body } = request
  // The address is put together again as the client saw it; with `trustProxy`, protocol and host
  // come from the forwarded headers where a proxy sets them.
  const url = `${request.protocol}://${request.host}${request.originalUrl}`
  const fault = signingFault({ method, url, headers, body }, Date.now())
  if (fault) throw refuse(400, fault)
}

function checkSession(request: FastifyRequest, estate: Estate): void {
  request.sessionToken = /dssession=(\w+)/.exec(request.headers.cookie ?? '')?.[1] ?? ''
  const user = estate.sessionUser(request.sessionToken)
  if (!user) {
    // An open route goes on without a user, and so without the customer check below.
    if (request.routeOptions.config.open) return
    throw refuse(401, 'The session has ended.')
  }
  request.user = user
  // Every request says in its headers for which customer it asks.
  const customerId = Number(request.headers.generic_field)
  if (customerId) ownCustomer(user, customerId)
}

/** The stand-in for the cloud service. Its data are fresh, and live as long as it does. */
export function createCloud(): { readonly app: FastifyInstance; readonly estate: Estate } {
  const estate = createEstate()
  // Values reach the routes as they were sent: no text turns into a number and no extra field is
  // dropped. Union types are allowed because ids may be numbers or texts. Bodies may have up to 64
  // MiB.
  const app = Fastify({
    bodyLimit: 64 * 2 ** 20,
    trustProxy: true,
    ajv: { customOptions: { coerceTypes: false, removeAdditional: false, allowUnionTypes: true } },
  })
  // A request without a JSON body keeps this empty text, and is checked with it.
  app.decorateRequest('sentText', '')
  app.decorateRequest('sessionToken', '')
  app.removeAllContentTypeParsers()
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (request, text, done) => {
    request.sentText = String(text)
    try {
      // An empty body counts as none, since `JSON.parse` would throw on it.
      done(null, request.sentText ? JSON.parse(request.sentText) : undefined)
    } catch {
      done(refuse(400, 'The body is not JSON.'))
    }
  })
  app.addContentTypeParser('*', { parseAs: 'buffer' }, (_request, bytes, done) => done(null, bytes))
  // This hook runs after parsing, so `sentText` is filled, and before the schemas are applied, so
  // a bad signature is reported ahead of a bad body.
  app.addHook('preValidation', async request => {
    if (request.is404) return
    checkSigning(request)
    checkSession(request, estate)
  })
  app.setErrorHandler((error, _request, reply) => {
    if (!(error instanceof Refusal)) return reply.send(error)
    const { code, message } = error
    // Refusals travel with HTTP status 200; the client has to read the code in the body.
    return reply.code(200).send(message ? refusal(code, message) : fault(code))
  })
  for (const addRoutes of FEATURES) addRoutes(app, estate)
  return { app, estate }
}
