/*
 * Draws one section of a form: a heading with its icon, and a card of rows. `itemType` and
 * `canEdit` decide the shape of a row: a text block for 'tip', an input with a scan button for an
 * editable 'scan', and otherwise a line with its value. Nothing is kept here. Values come from
 * `subTitle` and edits go out through the callbacks, so the caller must pass updated sections
 * before typed text holds.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { isEmptyString } from '@/app/core/common/commonUtils'
import { localStr } from '@/app/core/texts/localization'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { PlainTextInput } from '@/app/ui/widgets/PlainTextInput'
import { orDash } from '../../common/formSections'
import { TextBox } from '../common/TextBox'
import type { BucketItemType, BucketRow, BucketSection } from './acidBucketDetailData'

export { BucketItemType } from './acidBucketDetailData'

/**
 * All are optional, so a page passes just those its rows need, and pressing or typing without one
 * does nothing. The type tells the caller which row is meant.
 */
type Callbacks = {
  readonly actionCallBack?: (type: BucketItemType) => void
  readonly textChangeCallBack?: (text: string, type: BucketItemType) => void
  readonly onPressScan?: (type: BucketItemType) => void
}
type RowProps = Callbacks & { readonly row: BucketRow }

/**
 * Inputs get empty text where read-only rows show the result of `orDash`; a placeholder mark
 * inside an input would be edited and saved as if it were a value.
 */
const textOf = ({ subTitle }: BucketRow) => (isEmptyString(subTitle) ? '' : subTitle)

/**
 * The input of a scan row, so a code can be typed as well as scanned, up to 50 characters. The `!`
 * on `row.type` switches off the compiler's check: an editable row has to carry a type, or the
 * callback cannot tell which row changed.
 */
const Input = ({ row, textChangeCallBack }: RowProps) => (
  <PlainTextInput
    accessibilityLabel={row.title}
    value={textOf(row)}
    placeholder={row.placeholder}
    placeholderTextColor={appTheme.vhTextDisabled}
    maxLength={50}
    onChangeText={text => textChangeCallBack?.(text, row.type!)}
    style={styles.input}
  />
)

/**
 * The later style wins, so an editable title takes the title colour over the secondary one.
 */
const titleStyle = ({ canEdit }: BucketRow) => [styles.title, canEdit && styles.editable]

/**
 * The title stands above the text, which may run to 300 characters while it can be edited. When it
 * cannot, the same place shows plain text.
 */
const TextBlock = ({ row, textChangeCallBack }: RowProps) => (
  <View style={styles.tip}>
    <PlainText style={titleStyle(row)}>{row.title}</PlainText>
    {row.canEdit ? (
      <TextBox
        label={row.title}
        value={textOf(row)}
        maxLength={300}
        onChange={text => textChangeCallBack?.(text, row.type!)}
      />
    ) : (
      <PlainText style={styles.text}>{orDash(row.subTitle)}</PlainText>
    )}
  </View>
)

function Line(props: RowProps) {
  const { row, actionCallBack, onPressScan } = props
  // React Native treats an accessible parent as one element and hides what is inside it from
  // screen readers. An editable scan row therefore is not accessible itself, so that its input and
  // scan button can each be reached. Other editable rows act as one button with an arrow.
  const isScan = row.itemType === 'scan'
  return (
    <Pressable
      accessibilityRole={row.canEdit && !isScan ? 'button' : undefined}
      accessible={row.canEdit && !isScan}
      disabled={!row.canEdit}
      onPress={() => actionCallBack?.(row.type!)}
      style={styles.line}
    >
      {row.isRequire && <PlainText style={styles.required}>*</PlainText>}
      <PlainText style={[titleStyle(row), styles.column]}>{row.title}</PlainText>
      {isScan && row.canEdit ? (
        <Input {...props} />
      ) : (
        <PlainText style={styles.value}>{orDash(row.subTitle)}</PlainText>
      )}
      {row.canEdit && !isScan && (
        <Image source={require('@/app/images/ovrum/airBottle/arrow_right.png')} />
      )}
      {row.canEdit && isScan && (
        <Pressable
          testID="bucket.scan"
          accessibilityRole="button"
          accessibilityLabel={localStr('app_scan')}
          onPress={() => onPressScan?.(row.type!)}
          style={styles.scan}
        >
          <Image source={require('@/app/images/ovrum/acidBucket/scan.png')} />
        </Pressable>
      )}
    </Pressable>
  )
}

/** One section of an acid bucket's form. */
export const BucketDetailItem = ({
  title,
  icon,
  dataObj,
  ...callbacks
}: BucketSection & Callbacks) => (
  <View style={styles.section}>
    <View style={styles.header}>
      <Image source={icon} style={styles.icon} accessible={false} />
      <PlainText accessibilityRole="header" style={styles.heading}>
        {title}
      </PlainText>
    </View>
    <View style={styles.card}>
      {dataObj.map((row, index) => {
        // Any type other than 'tip' becomes a line. Rows are keyed by title, so titles must differ
        // within a section. The first row gets no border: three rows have two dividing lines.
        const Row = row.itemType === 'tip' ? TextBlock : Line
        return (
          <View key={row.title} style={index > 0 && styles.next}>
            <Row row={row} {...callbacks} />
          </View>
        )
      })}
    </View>
  </View>
)

/**
 * The components above read this only when they render, after the module has run, so it can stand
 * last. Some offsets depend on each other: the card's left padding of 16 leaves room for the
 * required mark at -9, which so begins 7 from the card's edge. The scan button is 44 wide and
 * reaches 12 into the line's right padding of 16, ending 4 from the edge.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    section: { marginTop: 16, marginHorizontal: 12 },
    header: { flexDirection: 'row', alignItems: 'center', marginBottom: 8 },
    icon: { width: 15, height: 15, marginRight: 6 },
    heading: { ...textRoles.heading, color: appTheme.vhTextTitle },
    card: { paddingLeft: 16, borderRadius: 8, backgroundColor: appTheme.vhBgContainer },
    next: {
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },

    line: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      paddingRight: 16,
    },
    // Before the title, so that all titles begin at one edge.
    required: { ...textRoles.body, position: 'absolute', left: -9, color: appTheme.vhErrorNormal },
    title: { ...textRoles.body, color: appTheme.vhTextSecondary },
    editable: { color: appTheme.vhTextTitle },
    column: { width: 90 },
    value: {
      ...textRoles.body,
      flex: 1,
      marginRight: 6,
      paddingVertical: 8,
      color: appTheme.vhTextPrimary,
    },
    input: {
      flex: 1,
      minWidth: 0,
      alignSelf: 'stretch',
      padding: 0,
      fontSize: 14,
      color: appTheme.vhTextTitle,
    },
    scan: {
      width: 44,
      height: 44,
      marginRight: -12,
      alignItems: 'center',
      justifyContent: 'center',
    },

    tip: { paddingVertical: 11, paddingRight: 16 },
    text: { ...textRoles.body, marginTop: 4, color: appTheme.vhTextPrimary },
  }),
)
