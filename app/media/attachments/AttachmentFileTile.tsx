/*
 * Shows one attached file as an icon, its name and a status text, either as a row or as a cell of
 * a picture grid. A tap turns the record into an address, a path in the attachments folder and a
 * key, and hands them to open from useFileRow. The status from the same hook comes back as the
 * progress or failure text beside the name, and it is also what a screen reader gets as the tile's
 * value.
 */
import { Image, StyleSheet, TouchableOpacity } from 'react-native'
import { isFileName } from '@/app/media/cache/storageKeys'
import type { PhotoRecord } from '@/app/media/viewer/photos'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { pathIn } from '@/platform/files'
import { configFileImage } from './fileIcons'
import { extensionOf } from './fileTypes'
import { downloadAddress } from './keptFiles'
import { useFileRow } from './useFileRow'

type Props = {
  readonly item: Pick<PhotoRecord, 'FileName' | 'PictureId'>
  /** The cell to fill among pictures. Without it, the file is a row. */
  readonly imageWidth?: number
  /**
   * Used only together with imageWidth, because the width alone decides whether the tile is a
   * cell.
   */
  readonly imageHeight?: number
  readonly numberOfLines?: number
  /** The user has left: a file that comes now is kept, and not opened. */
  readonly forceStoped?: boolean
  readonly onLongPress?: () => void
}

/** A file that is no picture. A tap brings it onto this phone and opens it. */
export function AttachmentFileTile(props: Props) {
  const { item, imageWidth, imageHeight, forceStoped, onLongPress } = props
  const isCell = imageWidth !== undefined
  const { FileName: name, PictureId: key } = item
  const { status, open } = useFileRow(forceStoped)
  // A number from the caller wins. Otherwise a cell gives its name two lines, or one while a
  // status text needs the room, and a row sets no limit.
  const { numberOfLines = isCell ? (status.text ? 1 : 2) : undefined } = props
  // A cell doesn't grow with its text.
  const maxFontSizeMultiplier = isCell ? 1.2 : undefined

  function openFile() {
    // The name becomes part of a path, so one such as "../../session.pdf" must stop here, before
    // any file is looked up. A record without a name or key ignores the tap too.
    if (!name || !key || !isFileName(name)) return
    // The address comes from the key but the path from the name, so two attachments of one name
    // share a path. The key goes along because the path can't tell which of them is stored there.
    const file = { url: downloadAddress(key), path: pathIn('attachments', name), key }
    void open(file, extensionOf(name))
  }
  return (
    <TouchableOpacity
      testID={`attachments.file.${key}`}
      accessibilityRole="button"
      accessibilityLabel={name ?? ''}
      aria-valuetext={status.text}
      onPress={openFile}
      onLongPress={onLongPress}
      style={[
        styles.box,
        isCell ? [styles.cell, { width: imageWidth, height: imageHeight }] : styles.row,
      ]}
    >
      <Image source={configFileImage(name ?? '')} style={styles.icon} />
      <PlainText
        numberOfLines={numberOfLines}
        maxFontSizeMultiplier={maxFontSizeMultiplier}
        style={[styles.text, styles.name, isCell && styles.small]}
      >
        {name}
      </PlainText>
      {status.text ? (
        <PlainText
          maxFontSizeMultiplier={maxFontSizeMultiplier}
          style={[styles.text, isCell && styles.small, status.hasFailed && styles.failure]}
        >
          {status.text}
        </PlainText>
      ) : null}
    </TouchableOpacity>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: {
      alignItems: 'center',
      borderRadius: 5,
      backgroundColor: schemeColor('#f7f7f7', 'vhFill3'),
    },
    row: { flexDirection: 'row', gap: 6, marginHorizontal: 15, marginBottom: 15, padding: 10 },
    cell: { justifyContent: 'center', gap: 3, padding: 4, overflow: 'hidden' },
    icon: { width: 25, height: 25 },
    // A long name makes room for the progress after it.
    text: { flexShrink: 0, fontSize: 13, color: schemeColor('#333333', 'vhTextTitle') },
    name: { flexShrink: 1 },
    small: { fontSize: 11, textAlign: 'center' },
    failure: { color: appTheme.vhErrorNormal },
  }),
)
