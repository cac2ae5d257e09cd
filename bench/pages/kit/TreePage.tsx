import { useState } from 'react'
import { Button, FlatList, Pressable, StyleSheet, Text, TextInput, View } from 'react-native'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import { testedNodes } from './testedNodes'

function Row({ node, onPress }: { readonly node: HierarchyNode; readonly onPress: () => void }) {
  return (
    <Pressable testID={`ledger.fold.${node.id}`} style={styles.row} onPress={onPress}>
      <Text testID={`ledger.node.${node.id}`}>{node.name}</Text>
    </Pressable>
  )
}

/** The names of a ledger in a list: it knows no tree, and a search looks at each name once. */
function NameList() {
  const [text, setText] = useState('')
  const [isFolded, setFolded] = useState(false)
  const found = testedNodes.filter(({ name }) => name?.includes(text))
  return (
    <View style={styles.fill}>
      <TextInput testID="scanSearch.input" value={text} onChangeText={setText} />
      <FlatList
        testID="ledger.tree"
        data={isFolded ? found.slice(0, 1) : found}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <Row node={item} onPress={() => setFolded(!isFolded)} />}
      />
    </View>
  )
}

/** The least that could stand in the place of the asset tab, at a press. */
export function TreePage() {
  const [isShown, setShown] = useState(false)
  return (
    <View style={styles.fill}>
      <Button testID="show" title="Show" onPress={() => setShown(true)} />
      {isShown && <NameList />}
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 }, row: { height: 48 } })
