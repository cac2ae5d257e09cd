import type { FastifyInstance } from 'fastify'
import { request as ask } from 'node:http'
import { connect } from 'node:net'

const host = 'localhost'

/** What the relay does not answer comes from the development server, which builds each change. */
export function addDevelopmentServer(server: FastifyInstance, port: number): void {
  server.setNotFoundHandler((request, reply) => {
    const { url: path, method, headers, body } = request
    const isolation = reply.getHeaders() as Record<string, string>
    reply.hijack()
    const passed = ask({ host, port, path, method, headers }, answer => {
      reply.raw.writeHead(answer.statusCode!, { ...answer.headers, ...isolation })
      answer.pipe(reply.raw)
    })
    passed.on('error', () => reply.raw.writeHead(502).end('The development server is not up yet.'))
    passed.end(body)
  })

  // It tells the page about changes through a web socket.
  server.server.on('upgrade', ({ method, url, rawHeaders }, socket, head) => {
    const passed = connect(port, host, () => {
      const headers = rawHeaders.map((text, index) => text + (index % 2 ? '\r\n' : ': ')).join('')
      passed.write(`${method} ${url} HTTP/1.1\r\n${headers}\r\n`)
      passed.write(head)
      socket.pipe(passed).pipe(socket)
    })
    passed.on('error', () => socket.destroy())
    socket.on('error', () => passed.destroy())
  })
}
