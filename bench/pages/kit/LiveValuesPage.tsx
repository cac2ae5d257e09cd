/*
 * Shows 500 changing values in the app's InfoList or in a plain SectionList. The button raises the
 * turn, and the chosen list derives its sections from that number while it renders, so a press
 * leads straight to new values without a request.
 */
import { useState } from 'react'
import { Button, SectionList, StyleSheet, Text, View } from 'react-native'
import { InfoList } from '@/app/assets/detail/common/InfoList'
import { bareValues, liveValues } from './liveValues'

const nothing = () => {}

function AppList({ turn }: { readonly turn: number }) {
  // React calls liveValues once and keeps the reader it returns. That reader carries reducer state
  // from turn to turn, so making a new one at each render would lose it.
  const [read] = useState(liveValues)
  return <InfoList sections={read(turn)} isFetching={false} onRefresh={nothing} onOpen={nothing} />
}

/** The same values as plain texts. */
const BareList = ({ turn }: { readonly turn: number }) => (
  <SectionList
    sections={bareValues(turn)}
    keyExtractor={({ title }) => title}
    renderItem={({ item: { title, value } }) => (
      <View style={styles.row}>
        <Text>{title}</Text>
        <Text>{value}</Text>
      </View>
    )}
    renderSectionHeader={({ section }) => <Text>{section.title}</Text>}
  />
)

/** 500 live values, and a button that brings the next ones. */
export function LiveValuesPage({ isBare }: { readonly isBare: boolean }) {
  const [turn, setTurn] = useState(0)
  const List = isBare ? BareList : AppList
  return (
    <View style={styles.page}>
      <Button testID="refresh" title="Refresh" onPress={() => setTurn(turn + 1)} />
      <List turn={turn} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  row: { height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
