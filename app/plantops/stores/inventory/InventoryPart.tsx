/*
 * Draws one spare part of a stock count as a column of rows. The item is a list of rows, and each
 * row is drawn by one of three components, chosen by its position, its id and its status: plain
 * information, a counted result that may be an input, or a line of buttons. Nothing is kept here:
 * typing and pressing go to the owner through the callbacks, and the changed rows come back as
 * props.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { isEmptyString } from '@/app/core/common/commonUtils'
import type { Id } from '@/app/core/common/id'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { InventoryStatus } from '../../common/plantOpsEnums'
import { RowButtons, type RowButton } from '../../common/RowButtons'
import type { InventoryItem, InventoryRow } from './spareRepertoryDetailData'
import { SpareRepertoryStatus } from './spareRepertoryStatus'

/**
 * `isDone` tells the owner in which of its two lists the part stands, since the id alone does not
 * say so.
 */
type OnPart = (id: Id, isDone: boolean) => void
export type PartCallbacks = {
  readonly onResultTextChange?: (text: string, id: Id, isDone: boolean) => void
  /** A part that is counted for the first time names none: the owner saves all that it has. */
  readonly onPressSave?: (id?: Id, isDone?: boolean) => void
  /**
   * Both get the id of the row that holds the buttons, not that of a result row.
   */
  readonly onPressEdit?: OnPart
  readonly onPressCancel?: OnPart
}
type Props = PartCallbacks & {
  readonly item: InventoryItem
  /** What the rows say: they change in place, which alone would draw nothing. */
  readonly seen: string
  /**
   * Has no effect on the drawing; it is only handed back with the callbacks.
   */
  readonly isDone: boolean
  /** Whether the count can still change. */
  readonly canEdit?: boolean
  readonly inventoryStatus?: InventoryStatus
}
/**
 * `part` is the name of the spare part. It goes into the label of the input, as several parts have
 * rows with the same title and a screen reader could not tell them apart.
 */
type RowProps = Omit<Props, 'item' | 'seen'> & {
  readonly row: InventoryRow
  readonly part?: string
}

const { initial, edit, editing, preview } = SpareRepertoryStatus

/**
 * The first row holds the name of the part and stands out by its colour.
 */
const Info = ({ row, isMain }: { readonly row: InventoryRow; readonly isMain: boolean }) => (
  <View style={styles.row}>
    <PlainText style={[styles.label, styles.medium, isMain && styles.main]}>{row.title}</PlainText>
    <PlainText style={[styles.value, styles.medium]}>{row.content}</PlainText>
  </View>
)

/**
 * The input needs three things at once: the part may be edited, the row is `initial` or `editing`,
 * and the count is under way. If one is missing the result is plain text.
 */
function Result({ row, part, isDone, canEdit, inventoryStatus, ...props }: RowProps) {
  const { id, title, content, repertoryStatus } = row
  // Gives the input a text in every case, so that it stays controlled; the plain view turns the
  // same empty text into '-'.
  const text = isEmptyString(content) ? '' : content
  // `initial` is a part not counted yet, `editing` one whose saved count is open again; in both
  // the user may type.
  const isOpen = repertoryStatus === initial || repertoryStatus === editing
  return (
    <View style={styles.row}>
      <PlainText style={styles.label}>{title}</PlainText>
      {canEdit && isOpen && inventoryStatus === InventoryStatus.inventorying ? (
        <PlainTextInput
          accessibilityLabel={`${part} ${title}`}
          value={text}
          placeholder="请输入"
          placeholderTextColor={appTheme.vhTextDisabled}
          keyboardType="numeric"
          onChangeText={typed => props.onResultTextChange?.(typed.replace(/\D+/, ''), id!, isDone)}
          style={styles.input}
        />
      ) : (
        <PlainText style={styles.value}>{text || '-'}</PlainText>
      )}
    </View>
  )
}

/**
 * The status picks the buttons: `initial` offers saving, `edit` offers to open the count, and
 * `editing` offers to cancel or save. Saving passes the id only in the last case. Another status
 * finds no entry and gives an empty list.
 */
function Steps({ row, isDone, onPressSave, onPressEdit, onPressCancel }: RowProps) {
  // The id is there, because `InventoryPart` makes this row only after checking for it.
  const id = row.id!
  const buttons: Partial<Record<SpareRepertoryStatus, readonly RowButton[]>> = {
    [initial]: [{ text: '保存', onPress: () => onPressSave?.() }],
    [edit]: [{ text: '编辑', onPress: () => onPressEdit?.(id, isDone) }],
    [editing]: [
      { text: '取消', onPress: () => onPressCancel?.(id, isDone) },
      { text: '保存', isFilled: true, onPress: () => onPressSave?.(id, isDone) },
    ],
  }
  return (
    <View style={styles.steps}>
      <RowButtons buttons={buttons[row.repertoryStatus!] ?? []} color={appTheme.vhBrandNomarl} />
    </View>
  )
}

/**
 * Splits the rows that have an id: at index 4 such a row is a result, at index 5 it is a line of
 * buttons.
 */
const LAST_RESULT_ROW = 4

/** One spare part: what it is, its counted quantity, and what can be done with that. */
export const InventoryPart = memo(function InventoryPart({ item, ...props }: Props) {
  // Buttons wait for the start of the count. A missing status is not `initial` and so counts as
  // begun.
  const hasBegun = props.inventoryStatus !== InventoryStatus.initial
  // The index can serve as key as long as the rows of an item keep their places.
  return item.map((row, index) => {
    if (row.id !== undefined && index <= LAST_RESULT_ROW) {
      // The first row must exist whenever a result row does, as its content names the part.
      return <Result key={index} row={row} part={item[0]!.content} {...props} />
    }
    // Later rows with an id that are in `preview`, or whose count has not begun, fall through to
    // `Info`.
    if (row.id !== undefined && row.repertoryStatus !== preview && hasBegun) {
      return <Steps key={index} row={row} {...props} />
    }
    return <Info key={index} row={row} isMain={index === 0} />
  })
})

const styles = amStyleProxy(() => {
  // One colour for the borders of rows and buttons, so that the lines look alike.
  const line = schemeColor('#eee', 'vhBorderSplit')
  return StyleSheet.create({
    row: {
      minHeight: 49,
      flexDirection: 'row',
      alignItems: 'center',
      borderTopWidth: 0.5,
      borderTopColor: line,
    },
    steps: { borderTopWidth: 0.5, borderTopColor: line },
    label: { ...textRoles.body, width: 100, color: appTheme.vhTextSecondary },
    main: { color: appTheme.vhTextTitle },
    value: { ...textRoles.body, flex: 1, paddingVertical: 8, color: appTheme.vhTextTitle },
    medium: { fontWeight: '500' },
    input: {
      flex: 1,
      minWidth: 0,
      height: 36,
      paddingVertical: 0,
      paddingHorizontal: 8,
      borderWidth: 1,
      borderRadius: 2,
      borderColor: schemeColor(appTheme.border, 'vhBorderBase'),
      fontSize: 14,
      color: appTheme.vhTextTitle,
    },
  })
})
