import type { ApiCallAction } from '@/app/core/common/actions'
import type { Dispatch, Thunk } from '@/app/core/common/store'
import { requestMiddleware } from '@/app/core/net/requestMiddleware'
import { ofEntry } from '@/app/media/pictures/ticketPicture'
import { ticketCache } from '@/app/offline/ticketCache'
import type { ServerTicket, TicketLog } from '@/app/offline/records/ticketRecords'
import { keepHere } from '@/app/tickets/detail/actions/keepHere'
import { changeOrder, orderWrites } from '@/app/tickets/detail/actions/orderWrites'
import { writeLog } from '@/app/tickets/detail/editor/saveEntry'
import { loadOrder } from '@/app/tickets/detail/loadOrder'
import { worksOffline } from '@/app/tickets/detail/newestOrHeld'
import { loadLogs, removeLog } from '@/app/tickets/detail/threads/threadService'
import { saveEntries } from '@/app/tickets/inspection/body/saveEntries'
import { saveSignature } from '@/app/tickets/inspection/signature/saveSignature'
import { writeText } from '@/platform/files'
import { testDisk } from '@/platform/testDisk'
import type { seededRandom } from '@/service/estate/random'
import { ME, UNWANTED } from './cloud'

type Random = ReturnType<typeof seededRandom>

/** One thing that has a single value: a reading, a signature, a task. */
type Values = Readonly<Record<string, string>>
export type Work = {
  /** The texts of logs, with their pictures. */
  readonly texts: readonly string[]
  readonly statuses: readonly number[]
  readonly values: Values
}
export type Done = Work & {
  /** What the user was not told to be kept: it may be there, and may not. */
  readonly maybe: readonly Work[]
  /** The steps among it. Somebody may have undone one, and the user have taken it again. */
  readonly maybeStatuses: readonly number[]
}

const NOTHING: Work = { texts: [], statuses: [], values: {} }
const [EXECUTING, CLOSED, SUBMITTED, REJECTED] = [2, 3, 4, 9]

export const textOf = ({ Content, Pictures }: Pick<TicketLog, 'Content' | 'Pictures'>) =>
  [Content, ...(Pictures ?? []).map(({ PictureId }) => PictureId)].join(' ')

/** The store as the screens use it; what it would show matters to nobody here. */
const dispatch = ((action: Thunk<unknown> | ApiCallAction) =>
  typeof action === 'function'
    ? action(dispatch, () => ({}))
    : requestMiddleware({} as never)(() => undefined)(action)) as Dispatch

const user = { Id: ME.id, Name: ME.name, RealName: ME.realName }

/** Every order here is one that the phone holds: its queue knows what was tried. */
const SAVING = {
  noteQueued() {},
  firstTry: () => Promise.reject(new Error('The log was not queued.')),
}

/** Works on one ticket, as its screens would. */
export function createWorker(random: Random, id: string) {
  let done: Done = { ...NOTHING, maybe: [], maybeStatuses: [] }
  /** What will be done when the step under way was good. */
  let next: Work | undefined
  let count = 0
  const name = () => `work${id}-${(count += 1)}`

  const withMaybe = (work: Work): Done => ({
    ...done,
    maybe: [...done.maybe, work],
    maybeStatuses: [...done.maybeStatuses, ...work.statuses.slice(done.statuses.length)],
  })

  type Step = readonly [() => Promise<boolean>, Work]
  const valued = (place: string, value: string): Work => ({
    ...done,
    values: { ...done.values, [place]: value },
  })

  async function write(log?: TicketLog): Promise<Step> {
    const text = name()
    const pictures = random.next() < 0.3 ? [{ PictureId: text, uri: `file:///${text}` }] : []
    if (pictures[0]) await writeText(pictures[0].uri, '')
    const Content = random.next() < 0.04 ? `${text} ${UNWANTED}` : text
    const note = { content: Content, pictures: pictures.map(ofEntry) }
    const rest = log ? done.texts.filter(one => one !== textOf(log)) : done.texts
    const texts = [...rest, textOf({ Content, Pictures: pictures })]
    return [() => dispatch(writeLog({ ticketId: id, log, user }, note, SAVING)), { ...done, texts }]
  }

  function inspect(order: ServerTicket): Step {
    const main = random.between(0, 3)
    const [place, Result] = [`${main}.${random.between(0, 1)}`, name()]
    const entries = { items: { [place]: { Result } } }
    const save = () => saveEntries(order, entries, write => dispatch(changeOrder(id, write)))
    return [save, valued(place, Result)]
  }

  function sign(): Step {
    const drawing = name()
    const save = () => saveSignature(id, 0, drawing)
    return [async () => (await save()) !== undefined, valued('signature', drawing)]
  }

  function setStatus(order: ServerTicket, status: 3 | 4): Step {
    const content = random.next() < 0.5 ? 'Safe' : undefined
    const change = status === SUBMITTED ? SUBMITTED : { status: CLOSED, content }
    const write =
      status === SUBMITTED
        ? orderWrites.submit(order)
        : orderWrites.close({ ...order, ChiefOperatorConductResult: content })
    return [
      async () =>
        (await worksOffline(id)) ? keepHere(id, 1, change) : dispatch(changeOrder(id, write)),
      { ...done, statuses: [...done.statuses, status] },
    ]
  }

  /** One thing that the order's screen offers now. */
  async function choose(): Promise<Step | undefined> {
    const { order } = await loadOrder(id)
    const { Status: status } = order
    const dice = random.next()
    if (status === SUBMITTED && dice < 0.2) return setStatus(order, 3)
    if (status !== EXECUTING && status !== REJECTED) return undefined
    if (dice < 0.1 && done.texts.length > 0) return setStatus(order, 4)
    if (dice < 0.2) return sign()
    if (order.InspectionContent && dice < 0.6) return inspect(order)

    const own = (await loadLogs(id)).filter(log => log.CreateUser === ME.id)
    const log = dice < 0.7 ? undefined : random.pick(own)
    if (!log || dice < 0.85) return write(log)
    const texts = done.texts.filter(one => one !== textOf(log))
    return [() => dispatch(removeLog(id, log)), { ...done, texts }]
  }

  /** The logbook ticket is worked on without a connection alone. */
  async function fillTask(): Promise<Step> {
    const [task, Note] = [random.pick(['door', 'lamp']), name()]
    const change = { content: { [task]: { Note } as object } }
    return [() => ticketCache.cacheServiceTicketModify(id, 2, change), valued(task, Note)]
  }

  return {
    id,
    done: () => done,
    isBusy: () => next !== undefined,
    async act(): Promise<void> {
      if (next) return
      next = done
      const isLogbook = id === '4'
      const step = await (isLogbook ? fillTask() : choose()).catch(() => undefined)
      if (step) {
        next = step[1]
        const isKept = await step[0]().catch(() => false)
        // An app that has just been ended tells nobody.
        if (testDisk.isAppKilled()) return
        done = isKept ? { ...done, ...next } : withMaybe(next)
        // A change lets the screens load again.
        if (!isLogbook) await loadOrder(id).catch(() => {})
      }
      next = undefined
    },
    /** The app was ended. */
    startAgain(): void {
      if (next) done = withMaybe(next)
      next = undefined
    },
  }
}
