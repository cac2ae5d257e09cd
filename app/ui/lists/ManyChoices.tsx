/*
 * Shows a list of texts with tick marks and hands the ticked ones to `onDone` when the action in
 * the bar is pressed. The selection lives in this screen's own state until then, so the caller
 * learns nothing of single taps.
 */
import { useState } from 'react'
import { FlatList, Pressable, StyleSheet } from 'react-native'
import { localStr } from '@/app/core/texts/localization'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { useHandOver } from '@/app/ui/scene/useHandOver'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { TickMark } from '@/app/ui/widgets/TickMark'
import { useRoomBelow } from '@/platform/edges'

type Props = SceneProps & {
  readonly title: string
  readonly choices: readonly string[]
  readonly chosen: readonly string[]
  readonly onDone: (chosen: readonly string[]) => void
}

/** Any number of texts out of a list. Who goes back leaves the earlier choice as it was. */
export function ManyChoices({ title, choices, onDone, ...props }: Props) {
  const { navigation, route } = props
  // The prop gives the starting value only; a later change of it does not reach an open screen.
  const [chosen, setChosen] = useState(props.chosen)
  // Removing the choice first shows whether it was there. With A and B chosen, a tap on A leaves
  // one of two, so B is kept; a tap on C leaves both, so C is added at the end. The result is thus
  // in the order of tapping, not of the list.
  const toggle = (choice: string) => {
    const others = chosen.filter(each => each !== choice)
    setChosen(others.length < chosen.length ? others : [...chosen, choice])
  }
  const handOver = useHandOver()
  const paddingBottom = useRoomBelow()
  // Each text is its own key, so `choices` must hold no duplicates. An earlier choice that is
  // missing from `choices` has no row to untick and is handed over again.
  return (
    <Screen
      navigation={navigation}
      route={route}
      title={title}
      actions={[
        {
          label: localStr('lang_toolbar_ok'),
          testID: 'choices.done',
          onPress: handOver(() => onDone(chosen)),
        },
      ]}
    >
      <FlatList
        data={choices}
        keyExtractor={choice => choice}
        ListEmptyComponent={EmptyView}
        contentContainerStyle={[styles.list, { paddingBottom }]}
        renderItem={({ item }) => (
          <Pressable
            role="checkbox"
            aria-checked={chosen.includes(item)}
            style={styles.row}
            onPress={() => toggle(item)}
          >
            <TickMark isChosen={chosen.includes(item)} />
            <PlainText style={styles.text}>{item}</PlainText>
          </Pressable>
        )}
      />
    </Screen>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    list: { flexGrow: 1, paddingTop: 10 },
    row: {
      minHeight: 56,
      flexDirection: 'row',
      alignItems: 'center',
      columnGap: 16,
      paddingVertical: 12,
      paddingHorizontal: 16,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: appTheme.vhBorderSplit,
      backgroundColor: appTheme.vhBgContainer,
    },
    text: { ...textRoles.row, flex: 1, color: appTheme.vhTextTitle },
  }),
)
