import { useState } from 'react'
import { Button, FlatList, Pressable, StyleSheet, Text, TextInput, View } from 'react-native'
import { Provider } from 'react-redux'
import { legacy_createStore as createStore } from 'redux'
import type { HierarchyNode } from '@/app/core/session/commonSlice'
import { LedgerPage } from '@/app/ledger/tree/LedgerPage'
import { testedNodes } from './testedNodes'

const HIERARCHY = { nodes: testedNodes, status: 'ready', reload: () => {} } as const
const NAVIGATION = {
  push: () => {},
  replace: () => {},
  pop: () => {},
  popToTop: () => {},
  canGoBack: () => false,
  reset: () => {},
}
const store = createStore(() => ({}))

function Row({ node, onPress }: { readonly node: HierarchyNode; readonly onPress: () => void }) {
  return (
    <Pressable testID={`ledger.fold.${node.id}`} style={styles.row} onPress={onPress}>
      <Text testID={`ledger.node.${node.id}`}>{node.name}</Text>
    </Pressable>
  )
}

/** The same names in a list: it knows no tree, and a search looks at each name once. */
function BareList() {
  const [text, setText] = useState('')
  const [isFolded, setFolded] = useState(false)
  const found = testedNodes.filter(({ name }) => name?.includes(text))
  return (
    <View style={styles.fill}>
      <TextInput testID="scanSearch.input" value={text} onChangeText={setText} />
      <FlatList
        data={isFolded ? found.slice(0, 1) : found}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <Row node={item} onPress={() => setFolded(!isFolded)} />}
      />
    </View>
  )
}

/** Shows the ledger of a very large customer at a press. */
export function TreePage({ isBare }: { readonly isBare: boolean }) {
  const [isShown, setShown] = useState(false)
  return (
    <View style={styles.fill}>
      <Button testID="show" title="Show" onPress={() => setShown(true)} />
      {isShown && isBare && <BareList />}
      {isShown && !isBare && (
        <Provider store={store}>
          <LedgerPage navigation={NAVIGATION} hierarchy={HIERARCHY} />
        </Provider>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 }, row: { height: 48 } })
