import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import type { AssetDocument } from '@/app/assets/data/nodeRecords'
import { AttachmentFileTile } from '@/app/media/attachments/AttachmentFileTile'
import { checkFileNameIsImage } from '@/app/media/attachments/fileTypes'
import { PictureTile } from '@/app/media/cache/PictureTile'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'

type Size = { readonly width: number; readonly height: number }

type Props = {
  readonly rowData: AssetDocument
  readonly rowId: string
  /** A picture was tapped; any other file opens by itself. */
  readonly onRowClick: (document: AssetDocument, rowId: string, thumbnail: Size) => void
}

const COLUMNS = 4
/** At both ends of a row, and between its cells. */
const BESIDE = 24
const BORDER = 1

/** A document of a node as one of four in a row. */
export function AssetDocumentCell({ rowData, rowId, onRowClick }: Props) {
  const { width } = useWindowDimensions()
  const side = Math.trunc((width - BESIDE) / COLUMNS) - 2 * BORDER
  const { FileName: name, ImageId } = rowData

  if (!checkFileNameIsImage(name)) {
    return (
      <View style={[styles.cell, styles.file]}>
        <AttachmentFileTile item={rowData} imageWidth={side} imageHeight={side} />
      </View>
    )
  }
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name || '图片'}
      style={styles.cell}
      onPress={() => onRowClick(rowData, rowId, { width: side, height: side })}
    >
      <PictureTile imageKey={ImageId} width={side} height={side} borderWidth={BORDER} />
    </Pressable>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    cell: { marginTop: 5, marginLeft: 3 },
    file: { borderWidth: BORDER, borderColor: appTheme.vhBorderSplit },
  }),
)
