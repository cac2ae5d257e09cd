import type { FastifyInstance } from 'fastify'
import { colleagueDoes, DEEDS, type ColleagueOrder } from './colleague'
import type { Estate } from './estate/estate'
import { ticketRow } from './estate/tickets/ticket'
import { ticketsOf } from './estate/tickets/tickets'
import { GUIDE } from './estate/users'
import { timeText } from './estate/workOrder'

const STYLE = `
  :root { color-scheme: light dark }
  body { margin: 16px 20px; font: 15px/1.5 system-ui, sans-serif }
  td { padding: 4px 12px 4px 0 }
`

function page(estate: Estate): string {
  const customerId = estate.users.find(({ name }) => name === GUIDE.name)!.customers[0]!
  const today = timeText().slice(0, 10)
  const rows = ticketsOf(estate, customerId)
    .filter(({ startTime, endTime }) => startTime.slice(0, 10) <= today && endTime >= today)
    .map(ticketRow)
    .map(({ id, title, ticketTypeLabel, ticketStateLabel }) => {
      const buttons = DEEDS.map(deed => `<button name="does" value="${deed}">${deed}</button>`)
      return `<tr><td>${ticketTypeLabel}<td>${escape(title)}<td>${ticketStateLabel}
        <td><form method="post"><input type="hidden" name="ticket" value="${id}">${buttons.join(' ')}</form>`
    })
  return `<!doctype html><meta charset="utf-8"><title>A colleague</title><style>${STYLE}</style>
    <h1>What a colleague does meanwhile</h1><table>${rows.join('\n')}</table>`
}

const escape = (text: string) =>
  text.replace(/[&<>"]/g, character => `&#${character.charCodeAt(0)};`)

/** For whoever tries the app by hand: changes today's tickets as somebody else. */
export function addColleaguePage(server: FastifyInstance, estate: () => Estate): void {
  server.get('/-/colleague', (_request, reply) =>
    reply.type('text/html; charset=utf-8').send(page(estate())),
  )
  server.post<{ Body: Buffer }>('/-/colleague', ({ body }, reply) => {
    const fields = Object.fromEntries(new URLSearchParams(body.toString()))
    colleagueDoes(estate(), fields as ColleagueOrder)
    return reply.redirect('/-/colleague', 303)
  })
}
