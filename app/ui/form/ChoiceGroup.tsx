import { Pressable, StyleSheet, View, type ViewProps } from 'react-native'
import { sameId, type Id } from '@/app/core/common/id'
import { amStyleProxy, appTheme } from '@/app/ui/theme/appTheme'
import { textRoles } from '@/app/ui/theme/textRoles'
import { PlainText } from '@/app/ui/widgets/PlainText'
import { TickMark } from '@/app/ui/widgets/TickMark'

export type Choice = { readonly Id: Id; readonly Name?: string }

type Props = Pick<ViewProps, 'onLayout'> & {
  readonly title: string
  readonly choices: readonly Choice[]
  readonly chosen: readonly Id[]
  readonly onChange: (chosen: readonly Id[]) => void
}

/** Places or customers under a heading; any number of them can be ticked. */
export function ChoiceGroup({ title, choices, chosen, onChange, onLayout }: Props) {
  const toggle = (id: Id) => {
    const others = chosen.filter(each => !sameId(each, id))
    onChange(others.length < chosen.length ? others : [...chosen, id])
  }
  return (
    <View onLayout={onLayout}>
      <PlainText role="heading" style={styles.title}>
        {title}
      </PlainText>
      {choices.map(({ Id, Name }) => {
        const isChosen = chosen.some(each => sameId(each, Id))
        return (
          <Pressable
            key={Id}
            role="checkbox"
            aria-checked={isChosen}
            style={styles.row}
            onPress={() => toggle(Id)}
          >
            <TickMark isChosen={isChosen} />
            <PlainText numberOfLines={1} style={styles.name}>
              {Name}
            </PlainText>
          </Pressable>
        )
      })}
    </View>
  )
}

const styles = amStyleProxy(() =>
  StyleSheet.create({
    title: {
      ...textRoles.note,
      paddingHorizontal: 16,
      paddingVertical: 2,
      color: appTheme.vhTextSecondary,
      backgroundColor: appTheme.vhFill3,
    },
    row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
    name: { ...textRoles.body, flex: 1, marginLeft: 12, color: appTheme.vhTextTitle },
  }),
)
