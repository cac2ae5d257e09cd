import { memo } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { PictureGrid } from '@/app/media/pictures/PictureGrid'
import { ofJob } from '@/app/media/pictures/ticketPicture'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import type { JobSubItem } from '@/app/offline/records/jobRecords'
import { localStr } from '@/modules/abnormal-ticket/texts/texts'
import { KIND, kindOf } from './jobRules'
import { Judgement } from './Judgement'
import { MeterField } from './MeterField'

type Props = {
  readonly check: JobSubItem
  /** Their places in the job. */
  readonly item: number
  readonly index: number
  readonly canEdit: boolean
  readonly onChange: (item: number, check: number, news: Partial<JobSubItem>) => void
  readonly onRemark: (item: number, check: number, subItem: JobSubItem) => void
}

/** One check of a job with its result, and the remark on it. */
export const CheckRow = memo(function CheckRow(props: Props) {
  const { check, item, index, canEdit, onChange, onRemark } = props
  const { content, unit, comment, pictures } = check
  const name = check.name ?? ''
  const isMeter = kindOf(check) === KIND.meter
  if (!isMeter && kindOf(check) !== KIND.judgement) return null

  const result = {
    check,
    place: `${item}.${index}`,
    canEdit,
    onResult: (value: boolean | string) => onChange(item, index, { result: value }),
  }
  return (
    <View style={styles.row} testID={`job.check.${item}.${index}`}>
      <View style={styles.line}>
        <PlainText style={styles.title}>
          {isMeter ? name + (unit ? `(${unit})` : '') : `${name}：${content ?? ''}`}
        </PlainText>
        {isMeter && <MeterField {...result} />}
        {canEdit && (
          <Pressable
            testID={`job.remark.${item}.${index}`}
            role="button"
            aria-label={`${localStr('lang_job_remark')} ${name}`}
            style={styles.remark}
            onPress={() => onRemark(item, index, check)}
          >
            <FontIcon type="icon_ticket_msg" size={18} color={appTheme.vhBrandNomarl} />
          </Pressable>
        )}
      </View>
      {!isMeter && <Judgement {...result} />}
      {!!comment?.trim() && <PlainText style={styles.comment}>{comment}</PlainText>}
      <PictureGrid pictures={pictures?.map(ofJob)} />
    </View>
  )
})

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: {
      paddingVertical: 8,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },
    line: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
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
