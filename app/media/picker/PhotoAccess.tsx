import { Fragment, type ReactNode } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { usePermission } from '@/app/ui/dialogs/usePermission'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { NoticePage } from '@/app/ui/widgets/NoticePage'
import { isGranted } from '@/platform/isGranted'
import { openAppSettings } from '@/platform/links'
import { listPhotos } from '@/platform/photos'
import { offerSettings } from './offerSettings'
import type { LoadPhotos } from './photoPages'

type Props = {
  /** `isSelection`: the library holds no more than what the user has selected for the app. */
  readonly children: (loadPhotos: LoadPhotos, isSelection: boolean) => ReactNode
}

const notYet: LoadPhotos = () => new Promise(() => {})

/** Asks for the photo library. An iPhone shows its grid at once, and in it the photos it may show. */
export function PhotoAccess({ children }: Props) {
  const isIphone = Platform.OS === 'ios'
  const refusal = isIphone ? 'lang_image_picker_access_photos' : 'lang_image_picker_read_storage'
  const answer = usePermission('photoRead', () => offerSettings(refusal))

  if (isIphone || (answer && isGranted(answer))) {
    const photos = children(answer ? listPhotos : notYet, answer === 'limited')
    return <Fragment key={answer}>{photos}</Fragment>
  }
  if (!answer) {
    return (
      <View style={styles.waiting}>
        <LoadingView />
      </View>
    )
  }
  return (
    <NoticePage
      text={localStr(refusal)}
      action={{
        text: localStr('lang_image_picker_accept'),
        onPress: () => void openAppSettings(),
        testID: 'picker.settings',
      }}
    />
  )
}

const styles = StyleSheet.create({ waiting: { height: '10%' } })
