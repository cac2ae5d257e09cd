import { STATE } from '@/modules/ticket-kit/records/codes'
import type { AbnormalTicket, AbnormalTicketLog } from '@/modules/abnormal-ticket/records/records'
import type { TicketWork } from '@/modules/abnormal-ticket/work/ticketWork'
import type { seededRandom } from '@/service/estate/random'
import { UNWANTED } from './cloud'

type Random = ReturnType<typeof seededRandom>
type Shown = AbnormalTicket & { readonly ticketLogs: readonly AbnormalTicketLog[] }

/** What a user has done to a ticket, and was told to be kept. */
export type Done = { readonly texts: readonly string[]; readonly states: readonly number[] }

/** The text of a log with its pictures. */
export const textOf = ({ content, pictures }: Pick<AbnormalTicketLog, 'content' | 'pictures'>) =>
  [content, ...(pictures ?? []).map(({ uri, name }) => uri ?? name)].join(' ')

const without = (list: readonly string[], item: string) => {
  const place = list.indexOf(item)
  return place < 0 ? list : list.toSpliced(place, 1)
}

/** Works on one ticket, from what the screen shows. */
export function createElectrician(random: Random, ticketId: string, name: string) {
  let shown: Shown | undefined
  let done: Done = { texts: [], states: [] }
  let count = 0

  function write() {
    count += 1
    const text = random.next() < 0.2 ? 'OK' : `${name}-${count}`
    const content = random.next() < 0.04 ? `${text} ${UNWANTED}` : text
    const hasPicture = random.next() < 0.3
    const picture = `file:///photos/${name}-${count}.jpg`
    return { content, pictures: hasPicture ? [{ uri: picture, name: picture }] : [] }
  }

  async function look(work: TicketWork) {
    const { code, data } = await work.load(ticketId)
    if (code === '0') shown = data as Shown
  }

  /** The call, and what is done when it was kept. */
  function choose(work: TicketWork): readonly [Promise<{ code: unknown }>, Done] | null {
    const { ticketState, ticketLogs } = shown!
    const mine = ticketLogs.filter(log => log.userName === 'Li')
    const { texts, states } = done
    const step = (state: number) => ({ texts, states: [...states, state] })
    const dice = random.next()
    if (ticketState === STATE.toDo)
      return dice < 0.7 ? [work.start(ticketId), step(STATE.inProgress)] : null
    if (dice < 0.1 && ticketState !== STATE.submitted && texts.length > 0)
      return [work.submit(ticketId), step(STATE.submitted)]
    if (dice < 0.6 || mine.length === 0) {
      const draft = write()
      return [work.saveLog({ ticketId, ...draft }), { states, texts: [...texts, textOf(draft)] }]
    }
    const log = random.pick(mine)
    const rest = without(texts, textOf(log))
    if (dice < 0.75) return [work.deleteLog(log), { states, texts: rest }]
    const draft = write()
    const edited = [...rest, textOf(draft)]
    return [work.saveLog({ ticketId, log, ...draft }), { states, texts: edited }]
  }

  return {
    ticketId,
    done: () => done,
    /** Sometimes from a page that was opened before the last upload. */
    async act(work: TicketWork): Promise<void> {
      if (!shown || random.next() < 0.7) await look(work)
      const chosen = shown && choose(work)
      if (!chosen) return
      const [call, after] = chosen
      if ((await call).code === '0') done = after
      await look(work)
    },
  }
}
