import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Id } from '@/app/core/common/id'
import { LetterIndexBar } from '@/app/ui/lists/LetterIndexBar'
import { useJumps } from '@/app/ui/lists/useJumps'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { ChoiceGroup, type Choice } from './ChoiceGroup'
import { FilterButtons } from './FilterButtons'

type Props = {
  /** The fields above the places, each under a short heading for the letter index. */
  readonly fields: readonly (readonly [heading: string, field: ReactNode])[]
  /** Places under their first letters, or all of them under one heading. */
  readonly groups: readonly { readonly Name: string; readonly Children: readonly Choice[] }[]
  readonly chosen: readonly Id[]
  readonly onChoose: (chosen: readonly Id[]) => void
  /** Without letters, the whole width is the form's. */
  readonly hasLetters?: boolean
  /** Of the request that brings the places. */
  readonly status: 'loading' | 'ready' | 'failed'
  readonly onRetry: () => void
  readonly onReset: () => void
  readonly onApply: () => void
}

/** The filter of an older list, in a `SidePanel`: its fields, and the places to choose from. */
export function PlaceFilter({ fields, groups, chosen, onChoose, ...props }: Props) {
  const { hasLetters = true } = props
  const { scroll, placeOf, jump } = useJumps()
  return (
    <>
      <View style={styles.form}>
        <ScrollView
          ref={scroll}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={hasLetters && styles.besideLetters}
        >
          {fields.map(([heading, field]) => (
            <View key={heading} style={styles.field} onLayout={placeOf(heading)}>
              {field}
            </View>
          ))}
          <View style={styles.gap} />
          {groups.map(({ Name, Children }) => (
            <ChoiceGroup
              key={Name}
              title={Name}
              choices={Children}
              chosen={chosen}
              onChange={onChoose}
              onLayout={placeOf(Name)}
            />
          ))}
          {groups.length === 0 && props.status !== 'ready' && (
            <View style={styles.room}>
              <NoContent status={props.status} onRetry={props.onRetry} />
            </View>
          )}
        </ScrollView>
        {hasLetters && (
          <LetterIndexBar headings={fields.map(([heading]) => heading)} onEntry={jump} />
        )}
      </View>
      <FilterButtons testID="filter" onReset={props.onReset} onApply={props.onApply} />
    </>
  )
}

const styles = StyleSheet.create({
  form: { flex: 1 },
  besideLetters: { paddingRight: 24 },
  field: { paddingHorizontal: 16 },
  gap: { height: 16 },
  room: { height: 160 },
})
