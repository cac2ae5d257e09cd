import { Pressable, StyleSheet, View } from 'react-native'
import type { OperationBill } from '@/app/bills/data/billRecords'
import { NetworkImage } from '@/app/media/cache/NetworkImage'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { colors } from '@/app/ui/theme/colors'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { SIGNATURES, type SignatureField } from './operationRules'

type Props = {
  readonly bill: OperationBill
  /** A bill to read says nothing where a signature is missing. */
  readonly isReading: boolean
  /** Without it, nobody signs now. */
  readonly onSign?: (field: SignatureField) => void
}

/** Who has switched, who has watched, and who answers for it. */
export const OperationSignatures = ({ bill, isReading, onSign }: Props) => (
  <View style={styles.row}>
    {SIGNATURES.map(([field, label]) => (
      <View key={field} style={styles.item}>
        <PlainText style={styles.label}>{label.replace('(', '\n(')}</PlainText>
        <Pressable
          testID={`bills.sign.${field}`}
          accessibilityRole="button"
          accessibilityLabel={`${label}点击签名`}
          disabled={!onSign}
          style={styles.box}
          onPress={() => onSign?.(field)}
        >
          {bill[field] ? (
            <NetworkImage
              name={bill[field]}
              height={40}
              resizeMode="contain"
              defaultSource={require('@/app/images/building_default/building.png')}
            />
          ) : (
            !isReading && <PlainText style={styles.hint}>点击签名</PlainText>
          )}
        </Pressable>
      </View>
    ))}
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: 8, marginTop: 16 },
    item: { flex: 1, justifyContent: 'space-between' },
    label: { ...textRoles.body, marginBottom: 4, color: appTheme.vhTextTitle },
    // Signatures are black, by night too.
    box: {
      height: 44,
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: appTheme.vhBorderBase,
      backgroundColor: 'white',
    },
    hint: { ...textRoles.body, textAlign: 'center', color: colors.GREEN },
  }),
)
