/*
 * Draws one card with the maintenance questions of a task, numbered from 1. The keys come from the
 * answers and the wording from the task's kind, so a question needs both to appear. The card holds
 * no state: a tap hands a complete new set of answers to onChange, and the choice shows only once
 * the caller passes that set back in.
 */
import { StyleSheet, View } from 'react-native'
import type { ServiceTaskItemInfo } from '@/app/tickets/service/model/serviceRecords'
import type { TaskKind } from '@/app/tickets/service/model/serviceTaskModel'
import { questionsOf } from '@/app/tickets/service/model/ticketContent'
import { RadioChoices } from '@/app/ui/form/RadioChoices'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { Card } from '@/app/ui/widgets/Card'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Answers = NonNullable<ServiceTaskItemInfo['MaintenanceInfo']>

type Props = {
  readonly kind: TaskKind
  readonly answers: Answers
  /** Without it, the answers are only read. */
  readonly onChange?: (answers: Answers) => void
}

/** How the equipment is maintained. Another tap takes an answer back. */
export const MaintenanceCard = ({ kind, answers, onChange }: Props) => (
  <Card title="维护信息" testID="task.maintenance">
    {questionsOf(answers).map((key, index) => {
      const question = kind.subTasks?.[key]
      if (!question) return null
      // An answer that is null or missing becomes undefined here, so that the comparisons below
      // know one form of "not answered".
      const chosen = answers[key] ?? undefined
      const answer = question.options.find(({ value }) => value === chosen)
      // The tapped value is compared with the chosen one: with 1 chosen, a tap on 1 reports null
      // and a tap on 3 reports 3. The other answers are copied unchanged.
      return (
        <View key={key} style={styles.question}>
          <PlainText style={styles.title}>{`${index + 1}. ${question.title}`}</PlainText>
          {onChange ? (
            <RadioChoices
              testID={`task.${key}`}
              label={question.title}
              choices={question.options.map(({ value, title }) => [value, title] as const)}
              chosen={chosen}
              onChange={value => onChange({ ...answers, [key]: value === chosen ? null : value })}
            />
          ) : (
            <PlainText style={styles.answer}>{answer?.title ?? '--'}</PlainText>
          )}
        </View>
      )
    })}
  </Card>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    question: {
      paddingTop: 10,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: appTheme.vhBorderSplit,
    },
    title: { ...textRoles.body, color: appTheme.vhTextTitle },
    answer: { ...textRoles.body, paddingVertical: 10, color: appTheme.vhTextPrimary },
  }),
)
