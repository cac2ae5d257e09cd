import { Image, Pressable, StyleSheet } from 'react-native'
import type { AssetDocument } from '@/app/assets/data/nodeRecords'
import { configFileImage } from '@/app/media/attachments/fileIcons'
import { checkFileNameIsImage, extensionOf } from '@/app/media/attachments/fileTypes'
import { openAttachment } from '@/app/media/attachments/openAttachment'
import { useFileRow } from '@/app/media/attachments/useFileRow'
import { useScene } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { fileWithoutKey } from './fileWithoutKey'

type Props = {
  readonly document: AssetDocument
  readonly onPicture: (document: AssetDocument) => void
}

const PICTURE = 'picture.jpg'

/** A document of a node. A tap shows a picture, and brings any other file onto this phone first. */
export function DocumentRow({ document, onPicture }: Props) {
  const { navigation } = useScene()
  const { status, open } = useFileRow()
  const { FileName: name, PictureId: key } = document

  function show(): void {
    if (!name || checkFileNameIsImage(name)) return onPicture(document)
    if (key) return openAttachment({ key, name }, [], { navigation })
    const file = fileWithoutKey(document)
    if (file) void open(file, extensionOf(name))
  }
  return (
    <Pressable
      testID={`assets.document.${document.Id}`}
      accessibilityRole="button"
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      onPress={show}
    >
      <Image source={configFileImage(name || PICTURE)} style={styles.icon} accessible={false} />
      <PlainText style={styles.name}>{name}</PlainText>
      {!!status.text && (
        <PlainText style={[styles.status, status.hasFailed && styles.failure]}>
          {status.text}
        </PlainText>
      )}
    </Pressable>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      columnGap: 12,
      padding: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
      backgroundColor: appTheme.vhBgContainer,
    },
    pressed: { opacity: 0.6 },
    icon: { width: 24, height: 24, resizeMode: 'contain' },
    name: { ...textRoles.row, flex: 1, color: appTheme.vhTextTitle },
    status: { ...textRoles.note, color: appTheme.vhTextSecondary },
    failure: { color: appTheme.vhErrorNormal },
  }),
)
