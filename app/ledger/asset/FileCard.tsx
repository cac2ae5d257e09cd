import { Image, Pressable, StyleSheet } from 'react-native'
import { configFileImage } from '@/app/media/attachments/fileIcons'
import { roadOf } from '@/app/media/attachments/fileTypes'
import { openAttachment } from '@/app/media/attachments/openAttachment'
import { NetworkImage } from '@/app/media/cache/NetworkImage'
import { localStr } from '@/app/core/texts/localization'
import type { StoredFile } from '@/app/ledger/records'
import type { Navigation } from '@/app/ui/scene/scene'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = { readonly files: readonly StoredFile[]; readonly navigation: Navigation }

const ICON = 48

/** The documents of a place. Pictures show what is on them. */
export const FileCard = ({ files, navigation }: Props) => (
  <Card title={localStr('lang_asset_docs')}>
    {files.map((file, index) => (
      <Pressable
        key={file.key}
        accessibilityRole="button"
        style={({ pressed }) => [
          styles.row,
          index > 0 && styles.nextRow,
          pressed && styles.pressed,
        ]}
        onPress={() => openAttachment(file, files, { navigation })}
      >
        {roadOf(file.name) === 'picture' ? (
          <NetworkImage name={file.key} width={ICON} height={ICON} />
        ) : (
          <Image source={configFileImage(file.name)} style={styles.icon} accessible={false} />
        )}
        <PlainText style={styles.name}>{file.name}</PlainText>
      </Pressable>
    ))}
  </Card>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
    nextRow: {
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },
    pressed: { opacity: 0.6 },
    icon: { width: ICON, height: ICON, resizeMode: 'contain' },
    name: { ...textRoles.row, flex: 1, marginLeft: 12, color: appTheme.vhTextTitle },
  }),
)
