import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import {
  changeImage,
  changeImageComplete,
  type PhotoKind,
} from '@/app/assets/data/actions/nodeActions'
import type { NodePhoto as Photo } from '@/app/assets/data/infoRows'
import { emitAppEvent } from '@/app/core/common/appEvents'
import type { Id } from '@/app/core/common/id'
import { isRecord, parseJson } from '@/app/core/common/json'
import { useAppDispatch } from '@/app/core/common/store'
import { localStr } from '@/app/core/texts/localization'
import { UploadingImage } from '@/app/media/attachments/UploadingImage'
import { NetworkImage } from '@/app/media/cache/NetworkImage'
import { openImagePicker } from '@/app/media/picker/openImagePicker'
import { NO_RIGHT } from '@/app/offline/ticketFailures'
import { toast } from '@/app/ui/dialogs/toast'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { useScene } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { mayEditAssets } from './rights'

type Props = { readonly id: Id; readonly kind: PhotoKind; readonly photo: Photo }

const NOTICE_SECONDS = 2
const ADD = '添加一张资产照片'
const PHOTO = '资产照片'

/** The storage key that the service has given to a photo. */
function keyIn(reply: string): string | undefined {
  const answer = parseJson(reply)
  const result = isRecord(answer) ? answer.Result : undefined
  return isRecord(result) && typeof result.ImageKey === 'string' ? result.ImageKey : undefined
}

/** What the node looks like. Who may edit it takes another photo with a tap. */
export function NodePhoto({ id, kind, photo }: Props) {
  const { value, pendingImageUri, choice } = photo
  const dispatch = useAppDispatch()
  const { navigation } = useScene()
  const { width, height } = useWindowDimensions()
  // On a phone held sideways, the rows below would be out of sight.
  const size = { width, height: Math.trunc(Math.min((width * 2) / 3, height / 2)) }
  const mayEdit = mayEditAssets()

  function choose() {
    if (!mayEdit) return toast.showTip(NO_RIGHT.text, undefined, NOTICE_SECONDS)
    openImagePicker(navigation, {
      max: 1,
      dataChanged: images => void dispatch(changeImage(kind, id, images)),
    })
  }

  /** A toast, since the user may have left the node by then. */
  const tellFailure = () =>
    toast.showError(localStr('app_upload_failed'), undefined, NOTICE_SECONDS)

  function finish(reply: string) {
    const key = keyIn(reply)
    if (!key) tellFailure()
    dispatch(changeImageComplete(kind, id, key))
    // A node that was loaded during the upload lacks the photo: its screen loads again.
    emitAppEvent('dataChanged')
  }

  if (pendingImageUri) {
    return (
      <UploadingImage
        {...size}
        uri={pendingImageUri}
        choice={choice}
        name={String(id)}
        postUri={`${encodeURIComponent(id)}/logo/upload`}
        resizeMode="contain"
        loadComplete={finish}
        loadFailed={tellFailure}
        onPress={mayEdit ? choose : undefined}
        label={PHOTO}
      />
    )
  }
  return (
    <Pressable
      testID="assets.photo"
      role={value && !mayEdit ? 'img' : 'button'}
      aria-label={value ? PHOTO : ADD}
      disabled={Boolean(value) && !mayEdit}
      onPress={choose}
      style={[styles.box, size]}
    >
      {value ? (
        <NetworkImage {...size} name={value} resizeMode="contain" />
      ) : (
        <View style={styles.empty}>
          <FontIcon type="icon_add" size={40} color={appTheme.vhTextDisabled} />
          <PlainText style={styles.caption}>{ADD}</PlainText>
        </View>
      )}
    </Pressable>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: { justifyContent: 'center', backgroundColor: appTheme.vhBgContainer },
    empty: { alignItems: 'center', rowGap: 12 },
    caption: { ...textRoles.body, color: appTheme.vhTextSecondary },
  }),
)
