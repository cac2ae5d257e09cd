import { StyleSheet } from 'react-native'
import type { InspectionSubItem } from '@/app/offline/records/ticketRecords'
import { RadioChoices } from '@/app/ui/form/RadioChoices'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Badge } from '@/modules/ticket-kit/list/Badge'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { View } from 'react-native'
import { answerOf, CHECK_KIND } from './itemRules'
import { wordsOf } from './shownAnswer'

type Props = {
  readonly check: InspectionSubItem
  readonly kind: unknown
  /** Where the check stands, for tests. */
  readonly place: string
  readonly canEdit: boolean
  readonly onAnswer: (answer: boolean) => void
}

/** In order or not; or whether something is there that should not be. */
export function CheckAnswer({ check, kind, place, canEdit, onAnswer }: Props) {
  const isPresence = kind === CHECK_KIND.presence
  const [yes, no] = wordsOf(kind)
  const answer = answerOf(check)
  if (canEdit) {
    return (
      <RadioChoices
        testID={`inspection.answer.${place}`}
        label={check.Name}
        choices={[
          [true, yes],
          [false, no],
        ]}
        chosen={answer}
        onChange={onAnswer}
      />
    )
  }
  if (answer === undefined)
    return <PlainText style={[styles.text, styles.unchecked]}>未检</PlainText>
  const isAbnormal = answer === isPresence
  return (
    <View style={styles.row}>
      {(isPresence || !isAbnormal) && (
        <PlainText style={styles.text}>{answer ? yes : no}</PlainText>
      )}
      {isAbnormal && <Badge text="异常" tone="error" />}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
    text: { ...textRoles.body, color: appTheme.vhTextPrimary },
    unchecked: { color: appTheme.vhErrorColor },
  }),
)
