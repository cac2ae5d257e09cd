import { useState } from 'react'
import { useSelector } from 'react-redux'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { TrackingService } from '@/app/core/common/TrackingService'
import { userIdOf } from '@/app/core/session/userRecord'
import { selectUser } from '@/app/core/session/userSlice'
import { ofEntry } from '@/app/media/pictures/ticketPicture'
import type { TicketLog } from '@/app/offline/records/ticketRecords'
import type { OrderTrace } from '@/app/tickets/data/orderTrace'
import { lockOf } from '@/app/tickets/detail/threads/threadRules'
import { useRights } from '@/app/tickets/detail/threads/useRights'
import type { SceneProps } from '@/app/ui/scene/scene'
import { NoteEditor, type NoteInputs } from '@/modules/ticket-kit/editors/NoteEditor'
import { createStore } from './entryPictures'
import { missingInLog, writeLog } from './saveEntry'

export type LogEditorInputs = {
  readonly ticketId: Id
  /** Without one, a new log is written. */
  readonly log?: TicketLog
  /** The order is being worked on, or was sent back. */
  readonly canEdit: boolean
  readonly traceAddLogData: OrderTrace
}

const PICTURES = { max: 100, compressImage: true, viewer: { canEdit: true } }

/** Writes a work log of an order, or changes one. */
export function LogEditor(props: SceneProps & LogEditorInputs) {
  const { ticketId, log, canEdit, traceAddLogData, ...screen } = props
  const dispatch = useAppDispatch()
  const user = useSelector(selectUser)
  const lock = lockOf(log, useRights(canEdit))
  const [note] = useState(() => ({
    content: log?.Content ?? '',
    pictures: (log?.Pictures ?? []).map(ofEntry),
  }))
  const [store] = useState(() =>
    createStore({ ticketId, userId: userIdOf(user), prefix: 'image-ticket-log' }),
  )
  const save: NoteInputs['save'] = async (written, saving) => {
    const isSaved = await dispatch(writeLog({ ticketId, log, user }, written, saving))
    const trace = { ...traceAddLogData, logfile_count: traceAddLogData.logfile_count + 1 }
    if (isSaved) TrackingService.onTrackEvent('App_SubmitTicketLog', trace)
    return isSaved
  }
  return (
    <NoteEditor
      {...screen}
      title={log ? '编辑日志' : '添加日志'}
      placeholder="输入工单执行日志"
      note={note}
      draftName={`log ${ticketId} ${log?.Id ?? 'new'}`}
      lock={lock}
      store={store}
      pictureRules={PICTURES}
      objection={missingInLog}
      save={save}
    />
  )
}
