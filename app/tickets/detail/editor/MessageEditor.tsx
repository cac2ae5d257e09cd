import { useState } from 'react'
import { StyleSheet } from 'react-native'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { TrackingService } from '@/app/core/common/TrackingService'
import type { TicketLog } from '@/app/offline/records/ticketRecords'
import type { OrderTrace } from '@/app/tickets/data/orderTrace'
import { shownTime } from '@/app/ui/format/shownTime'
import type { SceneProps } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { NoteEditor, type NoteInputs } from '@/modules/ticket-kit/editors/NoteEditor'
import { writeMessage } from './saveEntry'

export type MessageEditorInputs = {
  readonly ticketId: Id
  /** One that stands is only shown. */
  readonly message?: TicketLog
  readonly traceAddLogData: OrderTrace
}

/** Writes a message about an order, or shows one. */
export function MessageEditor(props: SceneProps & MessageEditorInputs) {
  const { ticketId, message, traceAddLogData, ...screen } = props
  const dispatch = useAppDispatch()
  const [note] = useState({ content: message?.Content ?? '', pictures: [] })
  const save: NoteInputs['save'] = async (written, saving) => {
    const isSaved = await dispatch(writeMessage(ticketId, written, saving))
    if (isSaved) TrackingService.onTrackEvent('App_SubmitTicketMessage', traceAddLogData)
    return isSaved
  }
  return (
    <NoteEditor
      {...screen}
      title={message ? '留言详情' : '我要留言'}
      placeholder="说说您遇到的问题和想法吧"
      note={note}
      draftName={`message ${ticketId}`}
      lock={message && ''}
      objection={({ content }) => (content ? undefined : '留言内容不能为空')}
      save={save}
    >
      {message && (
        <PlainText style={styles.note}>
          {`${message.UserName ?? ''}  ${shownTime(message.CreateTime, 'minute')}`}
        </PlainText>
      )}
    </NoteEditor>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    note: {
      ...textRoles.note,
      paddingHorizontal: 16,
      paddingBottom: 12,
      color: appTheme.vhTextSecondary,
    },
  }),
)
