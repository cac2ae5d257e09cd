import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useAnswer, type Answer } from '@/app/core/common/useAnswer'
import { reasonOf } from '@/app/core/common/reasonOf'
import { holds } from '@/app/core/net/holds'
import { inTime } from '@/app/core/net/inTime'
import { newWork } from '@/app/core/net/sureWrite'
import { useKeptDraft, type KeptDraft } from '@/app/core/session/useKeptDraft'
import { localStr as appText } from '@/app/core/texts/localization'
import { PicturesContext } from '@/app/media/cache/useCachedPicture'
import type { TicketPicture } from '@/app/media/pictures/ticketPicture'
import { usePictureList } from '@/app/media/pictures/usePictureList'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { BottomBar } from '@/app/ui/widgets/BottomBar'
import { Button } from '@/app/ui/widgets/Button'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { pictureOf } from '@/modules/inventory-ticket/records/assets'
import type { InventoryAsset, InventoryTicket } from '@/modules/inventory-ticket/records/records'
import { media } from '@/modules/inventory-ticket/service/media'
import { session } from '@/modules/inventory-ticket/service/session'
import {
  loadDeviceTemplate,
  loadParameterTree,
} from '@/modules/inventory-ticket/service/templateService'
import { ticketChanges } from '@/modules/inventory-ticket/service/ticketChanges'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { succeeds } from '@/modules/ticket-kit/dialogs/succeeds'
import { storedPictures } from '@/modules/ticket-kit/editors/noteDrafts'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import { deviceBody } from './deviceBody'
import { DeviceFields } from './DeviceFields'
import { DevicePhoto } from './DevicePhoto'
import { changesIn, isComplete, startValues, type DeviceValues } from './deviceValues'
import { newestOf } from './newestDevice'

export type DeviceInputs = {
  readonly ticket: InventoryTicket
  /** One that was recorded before; absent for a new one. */
  readonly device?: InventoryAsset
  readonly onSaved: () => void
}

const sayNo = (
  text:
    | 'lang_add_device_submit_valid'
    | 'lang_add_device_image_failed'
    | 'lang_add_device_image_uploading'
    | 'lang_add_device_api_tpl2_error',
  reason = '',
) => modalAlert.alert(localStr(text), reason, [{ text: localStr('lang_ticket_filter_ok') }])

/** Without the ledger's template nobody knows what to save. */
const sayWhyUnknown = (failure: unknown): void =>
  sayNo('lang_add_device_api_tpl2_error', reasonOf(failure))

/** What a row whose choices come from the service says as long as it has no value. */
function hintOf(status: Answer<unknown>['status']): string {
  if (status === 'loading') return appText('lang_loading_waiting')
  return status === 'failed' ? appText('app_load_failed') : localStr('lang_add_device_row_select')
}

/** What the phone keeps until the device is saved. */
type Draft = {
  readonly values: Partial<DeviceValues>
  /** Where another one was chosen than the record has. */
  readonly photos?: readonly TicketPicture[]
  /** The number of this piece of work. */
  readonly work: string
  /** The photos with which it was sent: the service may have it. */
  readonly sent?: readonly string[]
}

/** An earlier run of the app has saved the device as it is kept here, and heard no answer. */
function isRecorded(ticket: InventoryTicket, { values, photos }: Draft): boolean {
  // Each photo is stored under a key of its own.
  const key = photos?.[0]?.key
  const saved = key && ticket.assets?.find(asset => pictureOf(asset)?.key === key)
  if (!saved) return false
  const place = ticket.extensionProperties?.objectName
  return holds(startValues(place, saved), { ...startValues(place), ...values })
}

/** Records a device that was found and does not stand in the ledger. */
export function DeviceForm(props: SceneProps & DeviceInputs) {
  const { ticket, device, navigation, route } = props
  const kept = useKeptDraft<Draft>(`found device ${ticket.id} ${device?.assetId ?? ''}`)
  const [isOpen, setOpen] = useState(false)
  // Once open, the form keeps its values itself.
  if (kept.isRead && !isOpen) setOpen(true)
  if (!isOpen)
    return <Screen {...{ navigation, route }} title={localStr('lang_add_device_title')} />
  return <OpenForm {...props} kept={kept} />
}

type FormProps = SceneProps & DeviceInputs & { readonly kept: KeptDraft<Draft> }

function OpenForm({ ticket, device, onSaved, kept, ...screen }: FormProps) {
  const objectName = ticket.extensionProperties?.objectName
  const [start] = useState(() => ({
    values: startValues(objectName, device),
    photos: [device && pictureOf(device)].filter(photo => photo !== undefined),
  }))
  // What is written over the draft of a saved device would replace that device.
  const [draft] = useState(() =>
    !device && kept.draft && isRecorded(ticket, kept.draft) ? undefined : kept.draft,
  )
  const [work] = useState(() => draft?.work ?? newWork())
  const sent = useRef(draft?.sent)
  const [values, setValues] = useState({ ...start.values, ...draft?.values })
  const photos = usePictureList(draft?.photos ?? start.photos, media.upload, media.keep)
  const { resume } = photos
  useEffect(() => {
    if (draft) resume()
  }, [draft, resume])
  const tree = useAnswer(loadParameterTree)
  const template = useAnswer(loadDeviceTemplate)

  const [photo] = photos.entries
  const changes = changesIn(start.values, values)
  const hasNewPhoto = photo?.picture !== start.photos[0]
  const isChanged = Object.keys(changes).length > 0 || hasNewPhoto
  const leave = useLeaveQuestion(isChanged, () => {
    kept.forget()
    // A try without an answer may have arrived: the user looks for the device in the stocktaking.
    if (sent.current) onSaved()
  })
  const saveAndClose = useSaveAndClose()

  const keepDraft = () => {
    const chosen = hasNewPhoto ? storedPictures(photos) : undefined
    if (isChanged) kept.keep({ values: changes, photos: chosen, work, sent: sent.current })
    else kept.forget()
  }
  const keepEntries = useEffectEvent(keepDraft)
  useEffect(() => keepEntries(), [values, photos.entries])

  function save() {
    if (photo?.status === 'failed') return sayNo('lang_add_device_image_failed')
    if (!isComplete(values) || !photo) return sayNo('lang_add_device_submit_valid')
    if (photo.status === 'waiting') return sayNo('lang_add_device_image_uploading')
    void saveAndClose(async () => {
      // What comes too late for this try serves the next one.
      if (template.status === 'failed') void template.reload()
      const known = template.data ?? (await inTime(loadDeviceTemplate()).catch(sayWhyUnknown))
      if (!known) return false
      // Others may have edited it since: only what was entered here goes over it.
      const now = device && (await newestOf(ticket.id, device))
      const found = {
        ticket,
        device,
        values: now ? { ...startValues(objectName, now), ...changes } : values,
        photo: (!hasNewPhoto && now && pictureOf(now)) || photo.picture,
      }
      const body = deviceBody(found, known, session.current())
      const unsaid = localStr('lang_add_device_api_submit_error')
      const tries = [...(sent.current ?? []), body.extensionProperties.assetLogo]
      sent.current = tries
      keepDraft()
      // Should the app end now, its next run has to know what was sent.
      await kept.untilStored()
      const saving = ticketChanges.saveFound(body, {
        work,
        photos: tries,
        isResumed: !!draft?.sent,
      })
      const isSaved = await succeeds(saving, unsaid)
      if (!isSaved) return false
      kept.forget()
      onSaved()
      return true
    })
  }

  return (
    <PicturesContext value={media.pictures}>
      <Screen {...screen} title={localStr('lang_add_device_title')} onBack={leave}>
        {tree.status === 'failed' && (
          <FailureNotice
            text={localStr('lang_add_device_api_tpl_error')}
            onRetry={() => void tree.reload()}
          />
        )}
        <KeyboardScrollView>
          <DeviceFields
            tree={tree.data}
            values={values}
            hint={hintOf(tree.status)}
            onChange={setValues}
          />
          <DevicePhoto list={photos} />
        </KeyboardScrollView>
        <BottomBar height={60}>
          <Button
            testID="device.save"
            text={localStr('lang_add_device_submit_button')}
            onClick={save}
            style={{ flex: 1 }}
          />
        </BottomBar>
      </Screen>
    </PicturesContext>
  )
}
