import { emitAppEvent } from '@/app/core/common/appEvents'
import { useAppDispatch } from '@/app/core/common/store'
import { privilege } from '@/app/core/session/privilege'
import { localStr } from '@/app/core/texts/localization'
import type { EditedTicket } from '@/app/tickets/data/formRecords'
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
import { changeable } from './formRules'
import { removeTicket } from './formWrites'
import { NOTICE_SECONDS } from './sayMissing'
import { TicketFields } from './TicketFields'
import type { TicketSubject } from './ticketSubject'
import { useTicketForm } from './useTicketForm'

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
  const { form, estimate, order, isFilled, isChanged, forget, ...entry } = useTicketForm(subject)
  const may = changeable(form.ticketType, order)
  const leave = useLeaveQuestion(isChanged, entry.giveUp)

  const saveAndClose = useSaveAndClose()
  /** On a failure the form stays, and the app's alert says why. */
  async function finish(work: () => Promise<boolean>, onDone: () => void) {
    let isDone = false
    await saveAndClose(async () => (isDone = await work()))
    if (!isDone) return
    emitAppEvent('dataChanged')
    onDone()
  }
  function save() {
    let startTime: string | undefined
    const work = async () => (startTime = await entry.save()) !== undefined
    void finish(work, () => {
      if (!ticket) {
        toast.showSuccess(localStr('lang_ticket_create_success_tip'), undefined, NOTICE_SECONDS)
      }
      onSaved?.(startTime!)
    })
  }
  async function removeIt(edited: EditedTicket): Promise<boolean> {
    const isGone = await dispatch(removeTicket(edited))
    if (isGone) forget()
    return isGone
  }
  const remove = (edited: EditedTicket) =>
    modalAlert.alert('', localStr('lang_ticket_delete_tip'), [
      { text: localStr('lang_alarm_time_picker_cancel') },
      {
        text: localStr('lang_alarm_time_picker_ok'),
        onPress: () =>
          void finish(
            () => removeIt(edited),
            () => onDeleted?.(),
          ),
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
              onEstimate={entry.setEstimate}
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
