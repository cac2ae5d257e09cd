/*
 * Draws the head of a foldable group: title, arrow and, if given, an action. The caller owns the
 * open state; the bar shows isExpand and reports presses through onToggle. Whether there is an
 * action decides how much of the bar reacts to a press.
 */
import type { ReactNode } from 'react'
import { Image, Pressable, StyleSheet, View } from 'react-native'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { schemeColor } from '@/app/ui/theme/schemeColor'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'

type Props = {
  readonly title: string
  readonly isExpand: boolean
  readonly onToggle: () => void
  /** Without a button of its own, the whole bar folds the group. */
  readonly action?: ReactNode
}

/** The head of a group that folds inside a card. */
export function GroupBar({ title, isExpand, onToggle, action }: Props) {
  const arrow = isExpand
    ? require('@/app/images/ovrum/plantOperation/maintain/arrow_down.png')
    : require('@/app/images/ovrum/plantOperation/maintain/arrow_up.png')
  // Shared by both layouts, so screen readers get the same role and expanded state in either.
  const toggle = {
    accessibilityRole: 'button',
    'aria-expanded': isExpand,
    onPress: onToggle,
  } as const
  const name = <PlainText style={styles.title}>{title}</PlainText>
  const picture = <Image source={arrow} tintColor={ink()} />
  // Only undefined selects this layout; a null action gets the one below.
  if (action === undefined) {
    return (
      <Pressable {...toggle} style={styles.bar}>
        {name}
        {picture}
      </Pressable>
    )
  }
  // The bar is a plain View here, so pressing the action does not fold the group. The arrow's
  // button holds no text and therefore needs the title as its label.
  return (
    <View style={styles.bar}>
      {name}
      {action}
      <Pressable {...toggle} accessibilityLabel={title} style={styles.toggle}>
        {picture}
      </Pressable>
    </View>
  )
}

/**
 * A function, so the colour is looked up at each render.
 */
const ink = () => schemeColor('#10357E', 'vhTextPrimary')

const styles = amStyleProxy(() =>
  StyleSheet.create({
    bar: {
      minHeight: 40,
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: 12,
      borderWidth: 1,
      borderColor: schemeColor('#C9D5FA', 'vhOthersGeekblueLight'),
      backgroundColor: schemeColor('#DDE5FF', 'vhOthersGeekblueBg'),
    },
    title: {
      ...textRoles.body,
      flex: 1,
      paddingVertical: 8,
      fontWeight: 'bold',
      color: appTheme.vhTextTitle,
    },
    toggle: { alignSelf: 'stretch', justifyContent: 'center', paddingLeft: 40 },
  }),
)
