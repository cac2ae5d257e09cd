import { useEffect, useEffectEvent, useState } from 'react'
import { useSelector } from 'react-redux'
import type { ApiCallAction } from '@/app/core/common/actions'
import { emitAppEvent } from '@/app/core/common/appEvents'
import { useAppDispatch } from '@/app/core/common/store'
import { privilege } from '@/app/core/session/privilege'
import { localStr } from '@/app/core/texts/localization'
import { resetCreateTicket } from '@/app/tickets/data/actions/formActions'
import type { EditedTicket } from '@/app/tickets/data/formRecords'
import { selectTickets } from '@/app/tickets/data/slices/ticketSlice'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import { toast } from '@/app/ui/dialogs/toast'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { BottomBar } from '@/app/ui/widgets/BottomBar'
import { Button } from '@/app/ui/widgets/Button'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import { AttachmentRows } from './attachments/AttachmentRows'
import { changeable, writtenIn } from './formRules'
import { removeTicket, sendTicket } from './formWrites'
import { NOTICE_SECONDS, sayMissing } from './sayMissing'
import { startForm } from './startForm'
import { bodyOf } from './ticketBody'
import { TicketFields } from './TicketFields'
import type { TicketSubject } from './ticketSubject'
import { estimateOf } from './timeEstimate'

export type TicketFormEndings = {
  /** Runs once the form has closed; gets the time when the work should begin. */
  readonly onSaved?: (startTime: string) => void
  /** Runs once the form has closed. */
  readonly onDeleted?: () => void
}

/** Creates a work order, or edits or deletes one. */
export function TicketFormScreen(props: SceneProps & TicketSubject & TicketFormEndings) {
  const { navigation, route, onSaved, onDeleted, ...subject } = props
  const ticket = 'ticket' in subject ? subject.ticket : undefined
  const dispatch = useAppDispatch()
  const start = useEffectEvent(() => void dispatch(startForm(subject)))
  useEffect(() => {
    start()
    return () => void dispatch(resetCreateTicket())
  }, [dispatch])

  const form = useSelector(selectTickets).ticketCreate
  const [estimate, setEstimate] = useState(() => estimateOf(ticket))
  const may = changeable(form.ticketType, ticket)

  const isFilled = form.startTime !== ''
  const written = writtenIn(form, estimate)
  const [atFirst, setAtFirst] = useState<string>()
  if (isFilled && atFirst === undefined) setAtFirst(written)
  const leave = useLeaveQuestion(isFilled && atFirst !== undefined && written !== atFirst)

  const saveAndClose = useSaveAndClose()
  /** On a failure the form stays, and the app's alert says why. */
  async function finish(call: ApiCallAction, onDone: () => void) {
    let isDone = false
    await saveAndClose(async () => (isDone = await dispatch(call)))
    if (!isDone) return
    emitAppEvent('dataChanged')
    onDone()
  }
  function save() {
    const { fault, body } = bodyOf(form, estimate, ticket)
    if (fault) return sayMissing(fault)
    void finish(sendTicket(body), () => {
      if (!ticket) {
        toast.showSuccess(localStr('lang_ticket_create_success_tip'), undefined, NOTICE_SECONDS)
      }
      onSaved?.(form.startTime)
    })
  }
  const remove = (edited: EditedTicket) =>
    modalAlert.alert('', localStr('lang_ticket_delete_tip'), [
      { text: localStr('lang_alarm_time_picker_cancel') },
      {
        text: localStr('lang_alarm_time_picker_ok'),
        onPress: () => void finish(removeTicket(edited), () => onDeleted?.()),
      },
    ])

  return (
    <Screen
      navigation={navigation}
      route={route}
      title={localStr(ticket ? 'lang_ticket_title_edit' : 'lang_ticket_title_create')}
      onBack={leave}
      actions={[
        {
          icon: 'delete',
          label: localStr('app_delete'),
          onPress: () => ticket && remove(ticket),
          isShown: may.canDelete && privilege.hasAuth('OMTicketFull'),
          testID: 'ticketForm.delete',
        },
      ]}
    >
      {!isFilled ? (
        <LoadingView />
      ) : (
        <>
          <KeyboardScrollView>
            <TicketFields
              subject={subject}
              form={form}
              may={may}
              estimate={estimate}
              onEstimate={setEstimate}
            />
            {may.attachments && <AttachmentRows attachments={form.attachments} />}
          </KeyboardScrollView>
          <BottomBar height={64}>
            <Button
              testID="ticketForm.save"
              text={localStr('lang_create_alarm_ticket_Save')}
              onClick={save}
              style={{ flex: 1 }}
            />
          </BottomBar>
        </>
      )}
    </Screen>
  )
}
