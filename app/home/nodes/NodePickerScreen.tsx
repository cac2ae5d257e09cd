import { useCallback, useMemo, useState } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { hierarchyBody, loadHierarchyListV2 } from '@/app/login/customers/hierarchyActions'
import { useAppDispatch } from '@/app/core/common/store'
import {
  selectHierarchy,
  selectIsHierarchyLoading,
  type HierarchyNode,
} from '@/app/core/session/commonSlice'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { localStr } from '@/app/core/texts/localization'
import { Screen } from '@/app/ui/scene/Screen'
import type { SceneProps } from '@/app/ui/scene/scene'
import { useHandOver } from '@/app/ui/scene/useHandOver'
import { appTheme } from '@/app/ui/theme/appTheme'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { ScanSearchBar } from '@/app/ui/widgets/ScanSearchBar'
import { PullRefresh } from '@/platform/pullRefresh'
import { nodeRows } from './nodeRows'
import { NodeRowView } from './NodeRowView'
import type { NodePickerInputs } from './openNodePicker'

type NodeId = HierarchyNode['id']

export function NodePickerScreen({ onChoose, ...scene }: SceneProps & NodePickerInputs) {
  const dispatch = useAppDispatch()
  const { Id: customerId } = useSelector(selectCustomer)
  const nodes = useSelector(selectHierarchy)
  const isLoading = useSelector(selectIsHierarchyLoading)
  const [text, setText] = useState('')
  const [folded, setFolded] = useState<ReadonlySet<NodeId>>(new Set())
  const rows = useMemo(() => nodeRows(nodes, text, folded), [nodes, text, folded])

  const fold = useCallback(
    (id: NodeId) =>
      setFolded(before => {
        const others = [...before].filter(one => one !== id)
        return new Set(before.has(id) ? others : [...others, id])
      }),
    [],
  )
  const handOver = useHandOver()
  const choose = useMemo(() => handOver(onChoose), [handOver, onChoose])
  const reload = () => {
    if (customerId) void dispatch(loadHierarchyListV2(hierarchyBody(customerId)))
  }
  return (
    <Screen {...scene} title={localStr('选择层级')}>
      <ScanSearchBar
        isHiddenScan
        value={text}
        placeholder={` ${localStr('请搜索')}`}
        onSearchTextChange={typed => setText(typed.trim())}
        onPressClear={() => setText('')}
      />
      <FlatList
        testID="nodes.list"
        data={rows}
        keyExtractor={({ node }) => String(node.id)}
        renderItem={({ item }) => (
          <NodeRowView
            {...item}
            isFolded={folded.has(item.node.id)}
            onFold={fold}
            onChoose={choose}
          />
        )}
        keyboardShouldPersistTaps="handled"
        refreshControl={<PullRefresh refreshing={isLoading} onRefresh={reload} />}
        ListEmptyComponent={
          <EmptyView emptyText={localStr('lang_single_select_search_no_result')} />
        }
        contentContainerStyle={styles.rows}
        style={{ backgroundColor: appTheme.vhBgContainer }}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({ rows: { flexGrow: 1 } })
