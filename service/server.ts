import fastifyStatic from '@fastify/static'
import Fastify, { type FastifyInstance } from 'fastify'
import type { AddressInfo } from 'node:net'
import { colleagueDoes, type ColleagueOrder } from './colleague'
import { addColleaguePage } from './colleaguePage'
import { createControls } from './controls'
import { addDevelopmentServer } from './development'
import { passAlarm, raiseAlarm } from './estate/alarms/alarms'
import { createHosts, type Hosts } from './hosts'
import { addPages, addRelay, isOwnPage, sendAnswer, type Ask } from './relay'

export type ServerOptions = {
  /** 0 takes any free one. */
  readonly port: number
  /** The browser build. */
  readonly folder?: string
  /** The port of the development server that takes the build's place. */
  readonly developmentPort?: number
  /** Real hosts that the relay may reach, such as "https://cloud.example.com". */
  readonly forwards?: readonly string[]
  /** Takes orders under "/-/test/". */
  readonly isTest?: boolean
}

const HASHED_NAME = /[.-][0-9a-f]{32}\./

function addBuild(server: FastifyInstance, root: string): void {
  void server.register(fastifyStatic, {
    root,
    preCompressed: true,
    cacheControl: false,
    setHeaders: (reply, path) => {
      const isHashed = HASHED_NAME.test(path)
      reply.setHeader(
        'cache-control',
        isHashed ? 'public, max-age=31536000, immutable' : 'no-cache',
      )
    },
  })
}

/**
 * A phone that is pointed at this server finds the cloud service under its plain paths. Who opens a
 * page there gets the app, which knows its pages by their paths.
 */
function addCloud(server: FastifyInstance, askCloud: Hosts['askCloud'], hasBuild: boolean): void {
  server.setNotFoundHandler(async ({ method, url, headers, host, body }, reply) => {
    if (hasBuild && headers.accept?.includes('text/html')) return reply.sendFile('index.html')
    const answer = await askCloud({
      method,
      url: `http://${host}${url}`,
      headers: headers as Record<string, string>,
      body: Buffer.isBuffer(body) ? body : undefined,
    })
    const cookies = answer.headers['set-cookie']
    if (cookies) reply.header('set-cookie', cookies)
    return sendAnswer(reply, answer)
  })
}

/** The server of the browser build, with the stand-in for the cloud service behind it. */
export async function startServer(options: ServerOptions) {
  const { port, folder, developmentPort, forwards = [], isTest } = options
  let hosts = createHosts(forwards)
  const controls = createControls()
  const ask: Ask = call => (isTest ? controls.pass(call, () => hosts.ask(call)) : hosts.ask(call))

  const orders = {
    disturb: controls.disturb,
    requests: () => controls.received,
    colleague: (order: ColleagueOrder) => colleagueDoes(hosts.estate, order),
    raiseAlarm: (customerId: number) => raiseAlarm(hosts.estate, customerId).id,
    passAlarm: (customerId: number) => passAlarm(hosts.estate, customerId),
    expireSessions: () => hosts.estate.endSessions(() => true),
    reset() {
      hosts = createHosts(forwards)
      controls.clear()
    },
  }

  const server = Fastify({ bodyLimit: 64 * 2 ** 20, forceCloseConnections: true })
  server.removeAllContentTypeParsers()
  server.addContentTypeParser('*', { parseAs: 'buffer' }, (_request, bytes, done) =>
    done(null, bytes),
  )
  server.addHook('onRequest', async (request, reply) => {
    // SQLite in the browser needs an isolated page.
    reply.header('cross-origin-opener-policy', 'same-origin')
    reply.header('cross-origin-embedder-policy', 'credentialless')
    if (request.url.startsWith('/-/') && !isOwnPage(request)) {
      return reply.code(403).send('Only pages of this server may ask this.')
    }
  })
  addRelay(server, ask)
  addPages(server, ask)
  addColleaguePage(server, () => hosts.estate)
  if (isTest) {
    server.post<{ Params: { order: keyof typeof orders }; Body?: Buffer }>(
      '/-/test/:order',
      ({ params, body }, reply) => {
        if (!Object.hasOwn(orders, params.order)) return reply.callNotFound()
        const order = orders[params.order] as (input: unknown) => unknown
        return reply.send(order(body?.length && JSON.parse(body.toString())) ?? { done: true })
      },
    )
  }
  if (folder) addBuild(server, folder)

  if (developmentPort) addDevelopmentServer(server, developmentPort)
  else addCloud(server, call => hosts.askCloud(call), Boolean(folder))

  // "localhost" listens on both of the machine's own addresses, and on no other.
  await server.listen({ port, host: 'localhost' })
  const address = `http://localhost:${(server.server.address() as AddressInfo).port}`
  return { address, ...orders, close: () => server.close() }
}

export type Server = Awaited<ReturnType<typeof startServer>>
