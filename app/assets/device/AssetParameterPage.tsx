/*
 * Shows a list of texts under a title, each of them selectable so that it can be copied.
 * Everything comes with the props; nothing is loaded here.
 */
import { FlatList, StyleSheet } from 'react-native'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { SeparatorLine } from '@/app/ui/widgets/SeparatorLine'
import { useRoomBelow } from '@/platform/edges'

type Props = SceneProps & { readonly title: string; readonly values: readonly string[] }

/** The values of one parameter, to read. */
export function AssetParameterPage({ title, values, ...screen }: Props) {
  // Given to the scrolled content and not to the list, so that the last value can be scrolled
  // clear of the bottom while the list itself still reaches down to it.
  const paddingBottom = useRoomBelow()
  // The position serves as key because two values may be the same text, and equal keys would
  // clash.
  return (
    <Screen {...screen} title={title}>
      <FlatList
        data={values}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item }) => (
          <PlainText selectable style={styles.value}>
            {item}
          </PlainText>
        )}
        ItemSeparatorComponent={SeparatorLine}
        contentContainerStyle={{ paddingBottom }}
      />
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    value: {
      ...textRoles.row,
      minHeight: 48,
      paddingHorizontal: 16,
      paddingVertical: 12,
      color: appTheme.vhTextTitle,
      backgroundColor: appTheme.vhBgContainer,
    },
  }),
)
