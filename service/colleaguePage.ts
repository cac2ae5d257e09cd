/*
 * Serves a small HTML page on which a person can raise or pass an alarm and change tickets by
 * pressing buttons. The page has no script: each button submits a form, the handler applies the
 * order to the estate, and a redirect shows the page anew with the result.
 */
import type { FastifyInstance } from 'fastify'
import { colleagueDoes, DEEDS, type ColleagueOrder } from './colleague'
import { passAlarm, raiseAlarm } from './estate/alarms/alarms'
import type { Estate } from './estate/estate'
import { ticketRow } from './estate/tickets/ticket'
import { ticketsOf } from './estate/tickets/tickets'
import { GUIDE } from './estate/users'
import { timeText } from './estate/workOrder'

const PATH = '/-/colleague'
const STYLE = `
  :root { color-scheme: light dark }
  body { margin: 16px 20px; font: 15px/1.5 system-ui, sans-serif }
  td { padding: 4px 12px 4px 0 }
`

/**
 * Characters with a meaning in HTML become numeric references, so that `<` turns into `&#60;` and
 * a title cannot break the table.
 */
const escape = (text: string) =>
  text.replace(/[&<>"]/g, character => `&#${character.charCodeAt(0)};`)
/**
 * A browser sends only the pressed button of a form, so its name and value tell what was ordered.
 */
const buttons = (name: string, values: readonly string[]) =>
  values.map(value => `<button name="${name}" value="${value}">${value}</button>`).join(' ')

function page(estate: Estate, customerId: number): string {
  const today = timeText().slice(0, 10)
  // Texts are compared here, which works because they start with year, month and day. An end at
  // 2030-05-06 18:00:00 is longer than 2030-05-06 and so counts as not before it.
  const rows = ticketsOf(estate, customerId)
    .filter(({ startTime, endTime }) => startTime.slice(0, 10) <= today && endTime >= today)
    .map(ticketRow)
    .map(
      ({ id, title, ticketTypeLabel, ticketStateLabel }) =>
        `<tr><td>${ticketTypeLabel}<td>${escape(title)}<td>${ticketStateLabel}<td><form method="post">
        <input type="hidden" name="ticket" value="${id}">${buttons('does', DEEDS)}</form>`,
    )
  return `<!doctype html><meta charset="utf-8"><title>Meanwhile</title><style>${STYLE}</style>
    <h1>An alarm comes, or passes</h1><form method="post">${buttons('alarm', ['raise', 'pass'])}</form>
    <h1>A colleague changes a ticket</h1><table>${rows.join('\n')}</table>`
}

/** For whoever tries the app by hand: what happens to its first user's customer meanwhile. */
export function addColleaguePage(server: FastifyInstance, estateNow: () => Estate): void {
  // The guide must be among the users and have at least one customer.
  const customerOf = ({ users }: Estate) =>
    users.find(({ name }) => name === GUIDE.name)!.customers[0]!

  server.get(PATH, (_request, reply) => {
    // The estate is asked for with each request, so the page follows when another one takes its
    // place.
    const estate = estateNow()
    return reply.type('text/html; charset=utf-8').send(page(estate, customerOf(estate)))
  })
  server.post<{ Body: Buffer }>(PATH, ({ body }, reply) => {
    const estate = estateNow()
    const order = Object.fromEntries(new URLSearchParams(body.toString()))
    if (order.alarm === 'raise') raiseAlarm(estate, customerOf(estate))
    else if (order.alarm === 'pass') passAlarm(estate, customerOf(estate))
    else colleagueDoes(estate, order as ColleagueOrder)
    // Status 303 makes the browser fetch the page with GET, so reloading it does not repeat the
    // order.
    return reply.redirect(PATH, 303)
  })
}
