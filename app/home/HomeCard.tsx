import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import { FontIcon } from '@/app/ui/icons/FontIcon'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { ErrorBoundary } from '@/app/ui/widgets/ErrorBoundary'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { systemAlert } from '@/platform/alerts'

type Props = {
  readonly title?: string
  /** A button at the title tells it. */
  readonly comment?: string
  /** Stands at the right of the title. */
  readonly control?: ReactNode
  /** The usual height of the content, so that nothing moves when it comes. */
  readonly height: number
  readonly children: ReactNode
}

/** One subject of the overview or of a dashboard. */
export const HomeCard = ({ title, comment, control, height, children }: Props) => (
  <View style={styles.card}>
    {title !== undefined && (
      <View style={styles.head}>
        <PlainText accessibilityRole="header" style={styles.title}>
          {title}
        </PlainText>
        {!!comment && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={localStr('app_explanation')}
            hitSlop={8}
            style={styles.info}
            onPress={() => systemAlert('', comment)}
          >
            <FontIcon type="icon_info" size={16} color={appTheme.vhTextSecondary} />
          </Pressable>
        )}
        {control}
      </View>
    )}
    <View style={{ minHeight: height }}>
      <ErrorBoundary>{children}</ErrorBoundary>
    </View>
  </View>
)

const styles = amStyleProxy(() =>
  StyleSheet.create({
    card: {
      marginTop: 12,
      marginHorizontal: 12,
      padding: 16,
      borderRadius: 8,
      backgroundColor: appTheme.vhBgContainer,
    },
    head: { flexDirection: 'row', alignItems: 'center', minHeight: 24, marginBottom: 12 },
    title: { ...textRoles.heading, flex: 1, color: appTheme.vhTextTitle },
    info: { minWidth: 28, minHeight: 24, alignItems: 'flex-end', justifyContent: 'center' },
  }),
)
