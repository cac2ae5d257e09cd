import { useEffect, useEffectEvent, useId, useState } from 'react'
import { useSelector } from 'react-redux'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { useAppDispatch } from '@/app/core/common/store'
import { newWork } from '@/app/core/net/sureWrite'
import { sessionEpoch } from '@/app/core/session/sessionEpoch'
import { useKeptDraft } from '@/app/core/session/useKeptDraft'
import { localStr } from '@/app/core/texts/localization'
import {
  changeTicketForm,
  fillTicketForm,
  resetCreateTicket,
} from '@/app/tickets/data/actions/formActions'
import type { EditedTicket, NewTicket } from '@/app/tickets/data/formRecords'
import { selectTickets } from '@/app/tickets/data/slices/ticketSlice'
import { isAgreed } from '@/app/tickets/detail/actions/sayTexts'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { resumed } from './attachments/keptAttachments'
import { changedParts, layOver, writtenIn, type Written } from './formEdits'
import { createOrder, hasOrderByNow, isCreated } from './formWrites'
import { changeOrder, closedParts } from './orderChange'
import { sayMissing } from './sayMissing'
import { isInStore, startForm } from './startForm'
import { bodyOf } from './ticketBody'
import { nameOfDraft, type TicketSubject } from './ticketSubject'
import { estimateOf } from './timeEstimate'

/** Somebody else was quicker with an order for the same alarm. */
const askForSecond = () =>
  isAgreed(
    localStr('app_order_second'),
    localStr('lang_alarm_time_picker_cancel'),
    localStr('lang_ticket_title_create'),
  )

type Tries = {
  /** Names a new order: the same at each try to save it. */
  readonly work: string
  /** The forms in which a new order was sent. Each may have arrived. */
  readonly sent: readonly NewTicket[]
  /** The fields that the last save has sent. */
  readonly tried?: Written
}
type Draft = Tries & { readonly before: Written; readonly mine: Written }

/** An earlier run of the app has made this order, and heard no answer: the next one begins anew. */
const isMade = async ({ sent: [last, ...before], tried, mine }: Draft): Promise<boolean> =>
  !!last && !!tried && changedParts(tried, mine).length === 0 && isCreated(last, before)

/** The form of a work order. This phone keeps what was entered until it is saved or given up. */
export function useTicketForm(subject: TicketSubject) {
  const dispatch = useAppDispatch()
  const kept = useKeptDraft<Draft>(nameOfDraft(subject))
  const { draft, isRead, keep, forget, untilStored } = kept
  const edited = 'ticket' in subject ? subject.ticket : undefined
  const [tries, setTries] = useState<Tries>(() => ({ work: newWork(), sent: [] }))
  const [sentThen, setSentThen] = useState<Tries['sent']>([])
  /** The edited order, as it was loaded last. */
  const [order, setOrder] = useState(edited)
  const [before, setBefore] = useState<Written>()
  const [estimate, setEstimate] = useState(() => estimateOf(edited))
  const screenId = useId()
  const inStore = useSelector(selectTickets).ticketCreate
  const [form, setForm] = useState(inStore)
  // A form that opens above this one has its place in the store until it closes.
  if (inStore.screenId === screenId && inStore !== form) setForm(inStore)
  const mine = writtenIn(form, estimate)
  const isChanged = before !== undefined && changedParts(before, mine).length > 0

  function show({ estimate: shown, ...fields }: Written) {
    if (dispatch(isInStore(screenId))) dispatch(changeTicketForm(fields))
    else setForm(held => ({ ...held, ...fields }))
    setEstimate(shown)
  }
  const begin = useEffectEvent((began: Written, isOver: boolean) => {
    if (isOver) forget()
    if (draft && !isOver) {
      const { before: first, mine: last, ...others } = draft
      const from = { ...began, ...first }
      const to = { ...from, ...last }
      const closed = edited ? closedParts(edited) : []
      show(layOver(began, from, { ...to, attachments: resumed(to.attachments) }, closed))
      setTries(now => ({ ...now, ...others }))
      setSentThen(others.sent)
      // A draft can be older than the order: keep only what the user has changed.
      setBefore(layOver(began, to, from, closed))
    } else setBefore(began)
  })
  const start = useEffectEvent(async (isLeft: () => boolean) => {
    const began = await dispatch(startForm(subject, screenId, isLeft))
    return { began, isOver: draft !== undefined && (await isMade(draft)) }
  })
  useEffect(() => {
    if (!isRead) return undefined
    let isLeft = false
    void start(() => isLeft).then(({ began, isOver }) => {
      // The next form has the same place in the store.
      if (began && !isLeft) begin(began, isOver)
    })
    return () => {
      isLeft = true
    }
  }, [isRead])
  useEffect(() => () => void dispatch(resetCreateTicket()), [dispatch])
  const keepDraft = useEffectEvent(() => {
    if (before && isChanged) keep({ ...tries, before, mine })
    else if (before && draft) forget()
  })
  const isFree = inStore.screenId === undefined
  const takeBack = useEffectEvent(() => {
    if (form.screenId !== screenId) return
    dispatch(fillTicketForm({ ...form, attachments: resumed(form.attachments) }))
    // A form above for the same order leaves its words in what was begun here, unless it was saved.
    if (draft) keepDraft()
  })
  useEffect(() => {
    if (isFree) takeBack()
  }, [isFree])

  const text = JSON.stringify([mine, tries])
  useEffect(() => keepDraft(), [text])

  async function change(ticket: EditedTicket, from: Written): Promise<string | undefined> {
    const { tried } = tries
    const changed = await dispatch(changeOrder({ order: ticket, before: from, mine, tried, form }))
    if (changed.outcome === 'saved') return changed.startTime
    if (changed.outcome === 'failed') {
      setTries(now => ({ ...now, tried: changed.tried }))
      return undefined
    }
    show(changed.mine)
    setOrder(changed.now)
    setBefore(changed.before)
    if (changed.why === 'closed') modalAlert.alert('', localStr('app_order_outdated'))
    else if (changed.why) sayMissing(changed.why)
    return undefined
  }

  async function create(body: NewTicket): Promise<string | undefined> {
    const { work, sent } = tries
    if (sent.length === 0 && (await hasOrderByNow(body)) && !(await askForSecond()))
      return undefined
    const next = { ...tries, sent: [body, ...sent], tried: mine }
    setTries(next)
    if (before) keep({ ...next, before, mine })
    // Should the app end now, its next run has to know what was sent.
    await untilStored()
    const changeOf = (made: EditedTicket) => bodyOf(form, estimate, made).body!
    const session = sessionEpoch()
    let isInDoubt = false
    const onDoubt = () => void (isInDoubt = true)
    if (await dispatch(createOrder({ work, body, before: sent, sentThen, changeOf, onDoubt }))) {
      return form.startTime
    }
    // After the session's end a success does not reach this form.
    const isRefused = !isInDoubt && session === sessionEpoch()
    if (isRefused) setTries(now => ({ ...now, sent: [] }))
    return undefined
  }

  return {
    form,
    estimate,
    setEstimate,
    order,
    isFilled: before !== undefined,
    isChanged,
    forget,
    giveUp() {
      kept.giveUp()
      // A try without an answer may have arrived: the user looks for it in the lists.
      if (tries.tried) emitAppEvent('dataChanged')
    },
    /** Answers the start of the saved order; undefined if it was not saved, and the user knows why. */
    async save(): Promise<string | undefined> {
      const { fault, body } = bodyOf(form, estimate, order)
      if (fault) return void sayMissing(fault)
      let startTime: string | undefined
      if (order && before) startTime = await change(order, before)
      else if (!('id' in body)) startTime = await create(body)
      if (startTime !== undefined) forget()
      return startTime
    },
  }
}
