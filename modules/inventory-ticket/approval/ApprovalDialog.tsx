import { useState } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { DialogButtons } from '@/app/ui/dialogs/DialogButtons'
import { DialogFrame } from '@/app/ui/dialogs/DialogFrame'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { TickMark } from '@/app/ui/widgets/TickMark'
import { localStr } from '@/modules/inventory-ticket/texts/texts'
import { OPTIONS, type ApprovalOption } from './approvalPlan'

type Props = {
  readonly onApprove: (chosen: ReadonlySet<ApprovalOption>) => void
  readonly onCancel: () => void
}

/** Asks what shall follow from an approval. Its owner draws it while it asks. */
export function ApprovalDialog({ onApprove, onCancel }: Props) {
  const [chosen, setChosen] = useState<ReadonlySet<ApprovalOption>>(new Set())
  const toggle = (option: ApprovalOption) => {
    const next = new Set(chosen)
    if (!next.delete(option)) next.add(option)
    setChosen(next)
  }
  return (
    <DialogFrame visible onBack={onCancel}>
      <View style={styles.box}>
        <PlainText accessibilityRole="header" style={styles.title}>
          {localStr('lang_ticket_detail_approved')}
        </PlainText>
        <ScrollView style={styles.options}>
          {OPTIONS.map(([option, text]) => (
            <Pressable
              key={option}
              testID={`approval.${option}`}
              role="checkbox"
              aria-checked={chosen.has(option)}
              style={({ pressed }) => [styles.option, pressed && styles.pressed]}
              onPress={() => toggle(option)}
            >
              <TickMark isChosen={chosen.has(option)} />
              <PlainText style={styles.text}>{localStr(text)}</PlainText>
            </Pressable>
          ))}
        </ScrollView>
        <DialogButtons
          buttons={[
            { text: localStr('lang_ticket_filter_cancel'), onPress: onCancel },
            {
              text: localStr('lang_ticket_filter_ok'),
              onPress: () => onApprove(chosen),
              testID: 'approval.confirm',
            },
          ]}
        />
      </View>
    </DialogFrame>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    box: {
      width: '90%',
      maxWidth: 320,
      maxHeight: '100%',
      borderRadius: 12,
      overflow: 'hidden',
      backgroundColor: appTheme.vhBgElevated,
    },
    title: {
      ...textRoles.heading,
      marginTop: 16,
      marginBottom: 4,
      textAlign: 'center',
      color: appTheme.vhTextTitle,
    },
    options: { flexGrow: 0, marginBottom: 12 },
    option: {
      minHeight: 44,
      flexDirection: 'row',
      alignItems: 'center',
      columnGap: 12,
      paddingVertical: 8,
      paddingHorizontal: 20,
    },
    pressed: { opacity: 0.5 },
    text: { ...textRoles.body, flex: 1, color: appTheme.vhTextPrimary },
  }),
)
