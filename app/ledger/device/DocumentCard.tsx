/*
 * Lists the files of a device and lets a tap fetch and open one. Each document is turned into an
 * address to load from and a path on the phone; the row's hook does the opening and reports how it
 * goes. That report takes the place of the time and the size under the name for as long as it has
 * a text.
 */
import { Image, StyleSheet } from 'react-native'
import { getBaseUri } from '@/app/core/common/hosts'
import { localStr } from '@/app/core/texts/localization'
import type { DeviceDocument } from '@/app/ledger/devices/deviceRows'
import { FileRow } from '@/app/ledger/FileRow'
import { fileAddress } from '@/app/media/attachments/fileAddress'
import { configFileImage } from '@/app/media/attachments/fileIcons'
import { extensionOf } from '@/app/media/attachments/fileTypes'
import type { KeptFile } from '@/app/media/attachments/keptFiles'
import { useFileRow } from '@/app/media/attachments/useFileRow'
import { isFileName } from '@/app/media/cache/storageKeys'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { pathIn } from '@/platform/files'

/** Null where the name is none that a file can have. */
function fileOf({ id, fileName }: DeviceDocument): KeptFile | null {
  // The id in front keeps files of the same name apart: plan.pdf of the documents 4 and 5 becomes
  // 4-plan.pdf and 5-plan.pdf. The joined name is checked before a path is built from it, since a
  // name such as ../plan.pdf could lead out of the folder.
  const name = `${id}-${fileName}`
  return isFileName(name)
    ? { url: fileAddress(getBaseUri(), id), path: pathIn('documents', name) }
    : null
}

type RowProps = { readonly document: DeviceDocument; readonly hasLine: boolean }

/**
 * A component of its own, because each row needs its own hook and so its own status.
 */
function DocumentRow({ document, hasLine }: RowProps) {
  const { fileName, formatTime, displaySize } = document
  const { status, open } = useFileRow()
  // Null leaves the row without a press handler, which disables it.
  const file = fileOf(document)
  return (
    <FileRow
      name={fileName}
      icon={<Image source={configFileImage(fileName)} style={styles.icon} accessible={false} />}
      hasLine={hasLine}
      onPress={file ? () => void open(file, extensionOf(fileName)) : undefined}
    >
      <PlainText style={[styles.note, status.hasFailed && styles.failure]}>
        {status.text || [formatTime, displaySize].filter(Boolean).join(' • ')}
      </PlainText>
    </FileRow>
  )
}

type Props = { readonly documents: readonly DeviceDocument[] }

/** The files of a device. A tap brings one onto this phone, and opens it. */
export const DocumentCard = ({ documents }: Props) =>
  documents.length > 0 && (
    <Card title={localStr('lang_asset_file')}>
      {documents.map((document, index) => (
        <DocumentRow key={document.id} document={document} hasLine={index > 0} />
      ))}
    </Card>
  )

/**
 * The failure colour wins over that of the note because it comes later in the row's list of
 * styles.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    icon: { width: 30, height: 30, resizeMode: 'contain' },
    note: { ...textRoles.note, color: appTheme.vhTextSecondary },
    failure: { color: appTheme.vhErrorNormal },
  }),
)
