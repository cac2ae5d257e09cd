/*
 * Sums up a smart breaker from one health record: its overall index on top, then the states of
 * coils, motor, handcart and breaker, and its operations at the end. It only draws, with no state
 * or request of its own. Coils and motor appear just by their status code; their measured values
 * are on BreakerPartPage.
 */
import { StyleSheet, View } from 'react-native'
import type { BreakerHealth } from '@/app/assets/data/slices/deviceBreakerHealth'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { LabelledRow } from '@/app/ui/widgets/LabelledRow'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { measuredText } from './breakerTexts'
import { HealthIndex } from './HealthIndex'
import { Operations } from './Operations'
import { StatusMark } from './StatusMark'

const OPEN = '1'

/** A smart breaker as a whole. */
export function BreakerOverview({ health }: { readonly health: BreakerHealth }) {
  const { overall, closingCoil, openingCoil, motor, handcart, breakerStatus } = health
  // Turned into a text first, so that the number 1 and the text "1" both count as open.
  const isOpen = String(breakerStatus) === OPEN
  // The breaker's state is drawn as an icon without words, so its view carries a label for screen
  // readers; it must follow the same isOpen as the icon.
  return (
    <>
      <HealthIndex title="总体健康指数" health={overall} />
      <LabelledRow hasLine label="合闸线圈状态">
        <StatusMark code={closingCoil.status} />
      </LabelledRow>
      <LabelledRow hasLine label="分闸线圈状态">
        <StatusMark code={openingCoil.status} />
      </LabelledRow>
      <LabelledRow hasLine label="储能电机状态">
        <StatusMark code={motor.status} />
      </LabelledRow>
      <LabelledRow hasLine label="手车状态">
        <View style={styles.truck}>
          <FontIcon
            type={isOpen ? 'icon_runtime_disconn' : 'icon_runtime_conn'}
            size={24}
            color={appTheme.vhTextPrimary}
          />
          <PlainText style={styles.text}>{measuredText(handcart)}</PlainText>
        </View>
      </LabelledRow>
      <LabelledRow hasLine label="断路器状态">
        <View accessible accessibilityLabel={isOpen ? '分闸' : '合闸'}>
          <FontIcon
            type={isOpen ? 'icon_runtime_open' : 'icon_runtime_closed'}
            size={40}
            color={appTheme.vhTextPrimary}
          />
        </View>
      </LabelledRow>
      <Operations operations={overall.operations} />
    </>
  )
}

/**
 * Passed as a function, so the theme's colours are read when it is called and not while this
 * module loads.
 */
const styles = amStyleProxy(() =>
  StyleSheet.create({
    truck: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
    text: { ...textRoles.body, color: appTheme.vhTextTitle },
  }),
)
