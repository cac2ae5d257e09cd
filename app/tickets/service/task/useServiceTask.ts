/*
 * Joins the ticket held by the app with a kept draft of one task, and gives task screens a single
 * state to show and change. While the ticket may be changed, a draft takes precedence over the
 * ticket's own content. Each change updates the draft or drops it, and a save sends it together
 * with the task it began from. The draft is forgotten once the save has settled or the ticket is
 * closed.
 */
import { useEffect } from 'react'
import { useAppDispatch } from '@/app/core/common/store'
import { useKeptDraft } from '@/app/core/session/useKeptDraft'
import type { ServiceTask } from '@/app/offline/records/logbookRecords'
import { ask } from '@/app/tickets/detail/actions/sayTexts'
import {
  executeServiceTicket,
  saveServiceTasks,
} from '@/app/tickets/service/detail/serviceTicketWork'
import { useReadOnly } from '@/app/tickets/service/detail/useReadOnly'
import { useHeldTicket } from '@/app/tickets/service/detail/useServiceTicket'
import {
  infoOf,
  SERVICE_STATUS,
  type ServiceTaskItemInfo,
  type ServiceTicketRecord,
} from '@/app/tickets/service/model/serviceRecords'
import { taskDraft } from '@/app/tickets/service/model/taskDrafts'
import { useScene } from '@/app/ui/scene/scene'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import type { ServiceTaskInputs } from './openServiceTask'

type Draft = {
  /** The task as it was when the user began to change it. */
  readonly before: ServiceTask
  readonly info: ServiceTaskItemInfo
}

/**
 * Compares the serialized text, so the order of keys counts and null differs from a missing field.
 * Spreading an existing object keeps its key order, which lets an edit that was taken back compare
 * as equal.
 */
const isSame = (one: ServiceTaskItemInfo, other: ServiceTaskItemInfo): boolean =>
  JSON.stringify(one) === JSON.stringify(other)

const NO_TICKET: ServiceTicketRecord = { Id: '' }
const NO_TASK: ServiceTask = {}

/** What every task of a logbook ticket has: its rights, what was entered, and the ways out. */
export function useServiceTask({ ticketId, taskKey }: ServiceTaskInputs) {
  const dispatch = useAppDispatch()
  const { navigation, showSpinner, hideHud } = useScene()
  const ticket = useHeldTicket(ticketId) ?? NO_TICKET
  const task = ticket.Content?.[taskKey] ?? NO_TASK
  const isReadOnly = useReadOnly(ticket)

  const { draft, isRead, keep, forget } = useKeptDraft<Draft>(taskDraft(ticketId, taskKey))
  // For a read-only ticket a draft is ignored and the ticket's own content is shown.
  const { before, info } = (!isReadOnly && draft) || { before: task, info: infoOf(task) }
  const isChanged = !isSame(info, infoOf(before))

  // A closed ticket takes no more edits, so what was still kept for this task is dropped.
  const isOver = ticket.Status === SERVICE_STATUS.closed && draft !== undefined
  useEffect(() => {
    if (isOver) forget()
  }, [isOver, forget])

  const saveAndClose = useSaveAndClose()
  const save = () => {
    if (!isChanged) return navigation.pop()
    // Fields of the task other than ItemInfo come from the ticket as it is now. The older state
    // goes along separately in the call below, as what the edit was based on.
    const changed = { [taskKey]: { ...task, ItemInfo: info } }
    void saveAndClose(async () => {
      const isSettled = await dispatch(saveServiceTasks(ticketId, changed, { [taskKey]: before }))
      if (isSettled) forget()
      return isSettled
    })
  }
  const begin = async () => {
    showSpinner()
    await dispatch(executeServiceTicket(ticketId))
    hideHud()
  }
  /** Nothing is entered into a ticket that nobody has begun. */
  const whenBegun = (act: () => void): void => {
    // Agreeing only begins the ticket. The act that led here is not run afterwards, so the user
    // repeats it.
    if (ticket.Status !== SERVICE_STATUS.notStarted) return act()
    ask('开始执行工单？', '取消', '开始执行', () => void begin())
  }
  const leave = useLeaveQuestion(isChanged, forget, giveUp =>
    ask('是否保存修改？', '不保存', '保存', save, giveUp),
  )

  return {
    ticket,
    info,
    isReadOnly,
    /** An entry that is made before would take the place of what was kept. */
    isRead,
    // Takes just the fields that changed. The first change records the current task as before, and
    // later ones carry that same object on. Setting an answer from null to 1 and back to null
    // equals the start again, so the draft is forgotten and leaving finds nothing to save.
    change(news: ServiceTaskItemInfo): void {
      const next = { ...info, ...news }
      if (isSame(next, infoOf(before))) forget()
      else keep({ before, info: next })
    },
    whenBegun,
    leave,
    save: () => whenBegun(save),
  }
}
