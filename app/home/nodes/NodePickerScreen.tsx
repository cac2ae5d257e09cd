/*
 * Shows the customer's places as a searchable tree and passes the chosen one to `onChoose`. The
 * rows are derived from the nodes in the store, the search text and the set of folded ids; the
 * loading answer supplies only a status, never the rows. Places that are already in the store are
 * shown without a request, and a failed reload leaves them on screen under a notice.
 */
import { useCallback, useMemo, useState } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { hierarchyBody, loadHierarchyListV2 } from '@/app/login/customers/hierarchyActions'
import { useAppDispatch } from '@/app/core/common/store'
import { selectHierarchy, type HierarchyNode } from '@/app/core/session/commonSlice'
import { selectCustomer } from '@/app/core/session/customerSlice'
import { useOnlineAnswer } from '@/app/core/session/useOnlineAnswer'
import { localStr } from '@/app/core/texts/localization'
import { Screen } from '@/app/ui/scene/Screen'
import type { SceneProps } from '@/app/ui/scene/scene'
import { useHandOver } from '@/app/ui/scene/useHandOver'
import { appTheme } from '@/app/ui/theme/appTheme'
import { EmptyView } from '@/app/ui/widgets/EmptyView'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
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
  const [text, setText] = useState('')
  // Holds the folded ids, not the open ones, so each branch starts open.
  const [folded, setFolded] = useState<ReadonlySet<NodeId>>(new Set())
  const rows = useMemo(() => nodeRows(nodes, text, folded), [nodes, text, folded])

  const fold = useCallback(
    (id: NodeId) =>
      setFolded(before => {
        // Builds a new set instead of changing the old one, since React and the `useMemo` for the
        // rows notice a change only by identity. With 2 and 5 folded, a press on 5 leaves 2, and a
        // press on 7 gives 2, 5 and 7.
        const others = [...before].filter(one => one !== id)
        return new Set(before.has(id) ? others : [...others, id])
      }),
    [],
  )
  const handOver = useHandOver()
  // Memoized so that the rows, which are themselves memoized, get the same function on each render
  // while its inputs stay the same.
  const choose = useMemo(() => handOver(onChoose), [handOver, onChoose])
  const load = useCallback(async () => {
    // The awaited result serves only as a sign of success. A missing customer id counts as a
    // failure too, without any request.
    const isLoaded = customerId && (await dispatch(loadHierarchyListV2(hierarchyBody(customerId))))
    // Throwing is what turns an unsuccessful load into a failed answer, and with it into a retry
    // on screen.
    if (!isLoaded) throw new Error('The places did not load.')
  }, [dispatch, customerId])
  // The nodes load with the customer, unless that has failed.
  const isMissing = nodes.length === 0
  // The initial value counts only for the first render: the screen asks by itself only if the
  // store was empty when it opened. Once set, this stays true until the screen closes.
  const [isAsking, setAsking] = useState(isMissing)
  const answer = useOnlineAnswer(isAsking ? load : null)
  // While nothing has been asked, the nodes in the store count as ready, whatever the idle answer
  // says.
  const status = isAsking ? answer.status : 'ready'
  // The first reload of a list that came from the store only switches asking on, which hands
  // `load` to the hook. Later ones repeat the request through the answer.
  const reload = () => (isAsking ? void answer.reload() : setAsking(true))
  return (
    <Screen {...scene} title={localStr('选择层级')}>
      <ScanSearchBar
        isHiddenScan
        value={text}
        placeholder={` ${localStr('请搜索')}`}
        onSearchTextChange={typed => setText(typed.trim())}
        onPressClear={() => setText('')}
      />
      {status === 'failed' && !isMissing && <FailureNotice onRetry={reload} />}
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
        refreshControl={
          <PullRefresh refreshing={status === 'loading' && !isMissing} onRefresh={reload} />
        }
        ListEmptyComponent={
          isMissing ? (
            <NoContent status={status} onRetry={reload} />
          ) : (
            <EmptyView emptyText={localStr('lang_single_select_search_no_result')} />
          )
        }
        contentContainerStyle={styles.rows}
        style={{ backgroundColor: appTheme.vhBgContainer }}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({ rows: { flexGrow: 1 } })
