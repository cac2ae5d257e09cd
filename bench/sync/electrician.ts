import type { TicketPicture } from '@/app/media/pictures/ticketPicture'
import { STATE } from '@/modules/ticket-kit/records/codes'
import type { AbnormalTicket, AbnormalTicketLog } from '@/app/offline/records/abnormalTicketRecords'
import { media } from '@/modules/abnormal-ticket/service/media'
import type { createTicketWork, TicketWork } from '@/modules/abnormal-ticket/work/ticketWork'
import { testDisk } from '@/platform/testDisk'
import type { seededRandom } from '@/service/estate/random'
import { ME, UNWANTED } from './cloud'

type Random = ReturnType<typeof seededRandom>
type Shown = AbnormalTicket & { readonly ticketLogs: readonly AbnormalTicketLog[] }

/** What a user has done to a ticket: its texts, and the states that it was set to. */
type Work = { readonly texts: readonly string[]; readonly states: readonly number[] }
/** `maybe` is what the app was doing when it was ended: nobody was told how that went. */
export type Done = Work & { readonly maybe: Work }

const NOTHING: Work = { texts: [], states: [] }

/** The text of a log with its pictures. */
export const textOf = ({ content, pictures }: Pick<AbnormalTicketLog, 'content' | 'pictures'>) =>
  [content, ...(pictures ?? []).map(({ uri, name }) => uri ?? name)].join(' ')

function without<T>(list: readonly T[], items: readonly T[]): readonly T[] {
  const rest = [...items]
  return list.filter(one => {
    const place = rest.indexOf(one)
    if (place >= 0) rest.splice(place, 1)
    return place < 0
  })
}

/** Works on one ticket, from what the screen shows. */
export function createElectrician(random: Random, ticketId: string, name: string) {
  let shown: Shown | undefined
  let done: Done = { ...NOTHING, maybe: NOTHING }
  /** What will be done when the call under way was good. */
  let next: Work | undefined
  let count = 0

  function write() {
    count += 1
    const text = random.next() < 0.2 ? 'OK' : `${name}-${count}`
    const content = random.next() < 0.04 ? `${text} ${UNWANTED}` : text
    const uri = `file:///photos/${name}-${count}.jpg`
    return { content, pictures: random.next() < 0.3 ? [{ uri, name: uri }] : [] }
  }

  async function save(work: TicketWork, draft: ReturnType<typeof write>, log?: AbnormalTicketLog) {
    const pictures: TicketPicture[] = []
    for (const picture of draft.pictures) {
      const stored = work.isOffline ? picture : await media.upload(picture)
      if (typeof stored === 'string') return { code: -1 }
      pictures.push(stored)
    }
    return work.saveLog({ ticketId, log, content: draft.content, pictures })
  }

  async function look(work: TicketWork) {
    let held: AbnormalTicket | undefined
    const { code, data } = await work.load(ticketId, ticket => {
      held = ticket
      return false
    })
    shown = (code === '0' ? data : held) as Shown | undefined
  }

  /** One thing that the screen offers now, and what is done when it was kept. */
  function choose(work: TicketWork): readonly [() => Promise<{ code: unknown }>, Work] | null {
    const { ticketState, ticketLogs } = shown!
    const mine = ticketLogs.filter(log => log.userId === ME.userId)
    const { texts, states } = done
    const step = (state: number) => ({ texts, states: [...states, state] })
    const dice = random.next()
    if (ticketState === STATE.toDo)
      return dice < 0.7 ? [() => work.start(ticketId), step(STATE.inProgress)] : null
    if (dice < 0.1 && ticketState !== STATE.submitted && texts.length > 0)
      return [() => work.submit(ticketId), step(STATE.submitted)]

    const log = dice < 0.6 ? undefined : random.pick(mine)
    const rest = log ? without(texts, [textOf(log)]) : texts
    if (log && dice < 0.75) return [() => work.deleteLog(log), { states, texts: rest }]
    const draft = write()
    return [() => save(work, draft, log), { states, texts: [...rest, textOf(draft)] }]
  }

  return {
    ticketId,
    done: () => done,
    isBusy: () => next !== undefined,
    /** Sometimes from a page that was opened before the last upload. */
    async act(workOn: ReturnType<typeof createTicketWork>): Promise<void> {
      if (next) return
      next = done
      if (!shown || random.next() < 0.7) await look(await workOn(ticketId))
      const work = await workOn(ticketId)
      const chosen = shown && choose(work)
      if (chosen) {
        const [call, after] = chosen
        next = after
        const { code } = await call()
        // An app that has just been ended tells nobody.
        if (testDisk.isAppKilled()) return
        if (code === '0') done = { ...done, ...after }
        await look(await workOn(ticketId))
      }
      next = undefined
    },
    /** The app was ended. */
    startAgain(): void {
      const { texts, states, maybe } = done
      const after = next ?? done
      done = {
        states,
        texts: without(texts, without(texts, after.texts)),
        maybe: {
          states: [...maybe.states, ...without(after.states, states)],
          texts: [...maybe.texts, ...without(after.texts, texts), ...without(texts, after.texts)],
        },
      }
      next = undefined
      shown = undefined
    },
  }
}
