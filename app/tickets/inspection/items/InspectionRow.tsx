import { memo } from 'react'
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native'
import { PictureGrid } from '@/app/media/pictures/PictureGrid'
import type { InspectionSubItem } from '@/app/offline/records/ticketRecords'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { MeterField } from '@/modules/abnormal-ticket/job/MeterField'
import { CheckAnswer } from './CheckAnswer'
import { placeOf, type CheckEdit } from './itemEdits'
import { CHECK_KIND } from './itemRules'
import { questionOf, toReading } from './shownAnswer'

type Props = {
  readonly check: InspectionSubItem
  /** The `ValueType` of its main item. */
  readonly kind: unknown
  /** The places of the main item, and of the check in it. */
  readonly main: number
  readonly index: number
  readonly canEdit: boolean
  /** Steady functions: a list draws a row again when one of them changes. */
  readonly onChange: (main: number, index: number, edit: CheckEdit) => void
  readonly onRemark?: (main: number, index: number, check: InspectionSubItem) => void
  readonly style?: ViewStyle
}

const KINDS: readonly unknown[] = Object.values(CHECK_KIND)

/** One check of an inspection with its result, and the remark on it. */
export const InspectionRow = memo(function InspectionRow(props: Props) {
  const { check, kind, main, index, canEdit, onChange, onRemark, style } = props
  const { Unit, Comment, Pictures } = check
  const name = check.Name ?? ''
  if (!KINDS.includes(kind)) return null

  const place = placeOf(main, index)
  const isReading = kind === CHECK_KIND.reading
  const setResult = (Result: boolean | string) => onChange(main, index, { Result })
  return (
    <View style={[styles.row, style]} testID={`inspection.check.${place}`}>
      <View style={styles.line}>
        <PlainText
          style={styles.title}
        >{`${questionOf(check, kind)}${isReading && Unit ? `（${Unit}）` : ''}`}</PlainText>
        {isReading && (
          <MeterField
            check={toReading(check)}
            place={place}
            canEdit={canEdit}
            onResult={setResult}
          />
        )}
        {canEdit && onRemark && (
          <Pressable
            testID={`inspection.remark.${place}`}
            role="button"
            aria-label={`备注 ${name}`}
            style={styles.remark}
            onPress={() => onRemark(main, index, check)}
          >
            <FontIcon type="icon_ticket_msg" size={18} color={appTheme.vhBrandNomarl} />
          </Pressable>
        )}
      </View>
      {!isReading && <CheckAnswer {...{ check, kind, place, canEdit }} onAnswer={setResult} />}
      {!!Comment?.trim() && <PlainText style={styles.comment}>{Comment}</PlainText>}
      {!!Pictures?.length && (
        <PictureGrid
          pictures={Pictures.map(({ PictureId, uri, FileName }) => ({
            key: PictureId,
            uri: uri ?? undefined,
            name: FileName,
          }))}
        />
      )}
    </View>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { paddingBottom: 8 },
    line: {
      minHeight: 52,
      flexDirection: 'row',
      alignItems: 'center',
      paddingTop: 8,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },
    title: {
      ...textRoles.body,
      flex: 1,
      minWidth: 96,
      marginRight: 8,
      color: appTheme.vhTextTitle,
    },
    remark: {
      width: 44,
      height: 44,
      marginRight: -13,
      alignItems: 'center',
      justifyContent: 'center',
    },
    comment: { ...textRoles.body, marginTop: 4, color: appTheme.vhTextSecondary },
  }),
)
