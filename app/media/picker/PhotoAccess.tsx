import { Fragment, type ReactNode } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/shell/texts/localization'
import { usePermission } from '@/app/ui/dialogs/usePermission'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { Button } from '@/app/ui/widgets/Button'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { NoticePage } from '@/app/ui/widgets/NoticePage'
import { isGranted } from '@/platform/isGranted'
import { openAppSettings } from '@/platform/links'
import { listPhotos } from '@/platform/photos'
import { offerSettings } from './offerSettings'
import type { LoadPhotos } from './photoPages'

type Props = { readonly children: (loadPhotos: LoadPhotos) => ReactNode }

const notYet: LoadPhotos = () => new Promise(() => {})

/** Asks for the photo library. An iPhone shows its grid at once, and in it the photos it may show. */
export function PhotoAccess({ children }: Props) {
  const isIphone = Platform.OS === 'ios'
  const refusal = isIphone ? 'lang_image_picker_access_photos' : 'lang_image_picker_read_storage'
  const answer = usePermission(isIphone ? 'photoLibrary' : 'photoRead', () =>
    offerSettings(refusal),
  )

  if (isIphone || (answer && isGranted(answer))) {
    return <Fragment key={answer}>{children(answer ? listPhotos : notYet)}</Fragment>
  }
  if (!answer) {
    return (
      <View style={styles.waiting}>
        <LoadingView />
      </View>
    )
  }
  return (
    <NoticePage text={localStr(refusal)}>
      <Button
        testID="picker.settings"
        text={localStr('lang_image_picker_accept')}
        onClick={() => void openAppSettings()}
        style={styles.settings}
        textStyle={styles.settingsText}
      />
    </NoticePage>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    waiting: { height: '10%' },
    settings: { minWidth: 88, minHeight: 44, marginTop: 8 },
    settingsText: { fontSize: 15, color: appTheme.vhBrandNomarl },
  }),
)
