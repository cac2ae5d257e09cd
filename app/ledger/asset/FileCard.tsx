/*
 * Lists a place's files in a card, a row each, and opens the one that is tapped. The name decides
 * the icon: a picture is loaded by its storage key as a small preview, another file gets the image
 * of its type.
 */
import { Image, StyleSheet } from 'react-native'
import { configFileImage } from '@/app/media/attachments/fileIcons'
import { roadOf } from '@/app/media/attachments/fileTypes'
import { openAttachment } from '@/app/media/attachments/openAttachment'
import { NetworkImage } from '@/app/media/cache/NetworkImage'
import { localStr } from '@/app/core/texts/localization'
import { FileRow } from '@/app/ledger/FileRow'
import type { StoredFile } from '@/app/ledger/records'
import type { Navigation } from '@/app/ui/scene/scene'
import { Card } from '@/app/ui/widgets/Card'

/**
 * The whole list goes along with the tapped file when it is opened. The keys tell the rows apart,
 * so they have to differ within the list.
 */
type Props = { readonly files: readonly StoredFile[]; readonly navigation: Navigation }

/**
 * Previews and type images share this size, so that the names line up.
 */
const ICON = 48

/** The documents of a place. Pictures show what is on them. */
export const FileCard = ({ files, navigation }: Props) => (
  <Card title={localStr('lang_asset_docs')}>
    {files.map((file, index) => (
      <FileRow
        key={file.key}
        name={file.name}
        icon={
          roadOf(file.name) === 'picture' ? (
            <NetworkImage name={file.key} width={ICON} height={ICON} />
          ) : (
            <Image source={configFileImage(file.name)} style={styles.icon} accessible={false} />
          )
        }
        hasLine={index > 0}
        onPress={() => openAttachment(file, files, { navigation })}
      />
    ))}
  </Card>
)

const styles = StyleSheet.create({ icon: { width: ICON, height: ICON, resizeMode: 'contain' } })
