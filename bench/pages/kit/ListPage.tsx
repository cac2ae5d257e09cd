/*
 * Draws 10,000 fixed rows under a header that can be pressed, through the app's PagedListView or
 * React Native's SectionList. A press flips one state, which picks between two results prepared at
 * load, so folding builds no new row data. Each row reports its drawing to the counter in draws,
 * from which measureList learns how many rows a fling drew again.
 */
import { useState } from 'react'
import { Pressable, SectionList, StyleSheet, Text, View } from 'react-native'
import { sectionsOf } from '@/app/ui/lists/listData'
import { PagedListView } from '@/app/ui/lists/PagedListView'
import { countDraw } from './draws'

type Row = { readonly id: number; readonly name: string }

const ROWS: readonly Row[] = Array.from({ length: 10_000 }, (_, id) => ({
  id,
  name: `配电柜 ${id + 1}`,
}))
const UNFOLDED = sectionsOf([ROWS])
/**
 * Folded data still holds one group, an empty one, rather than no group at all.
 */
const FOLDED = sectionsOf<Row>([[]])

function RowView({ row }: { readonly row: Row }) {
  // Counting in the body of the component catches a repeated render even when the row is
  // unchanged.
  countDraw(row.id)
  return (
    <View testID={`row.${row.id}`} style={styles.row}>
      <Text>{row.name}</Text>
      <Text>{row.id % 3 === 0 ? '停电检修' : '运行'}</Text>
    </View>
  )
}

/**
 * Defined outside the page so that PagedListView gets the same function at every render.
 */
const drawRow = (row: Row) => <RowView row={row} />

/** 10,000 rows under one header that folds them, in the app's list or in the platform's own. */
export function ListPage({ isBare }: { readonly isBare: boolean }) {
  const [isFolded, setFolded] = useState(false)
  const data = isFolded ? FOLDED : UNFOLDED
  const header = (
    <Pressable testID="header" style={styles.row} onPress={() => setFolded(!isFolded)}>
      <Text>低压配电室</Text>
    </Pressable>
  )
  return isBare ? (
    <SectionList
      testID="list"
      sections={data.sections}
      keyExtractor={row => String(row.id)}
      renderItem={({ item }) => <RowView row={item} />}
      renderSectionHeader={() => header}
    />
  ) : (
    <PagedListView
      testID="list"
      isFetching={false}
      listData={data}
      keyExtractor={row => String(row.id)}
      renderRow={drawRow}
      renderSectionHeader={() => header}
    />
  )
}

const styles = StyleSheet.create({
  row: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
})
