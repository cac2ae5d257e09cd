/*
 * Lists the acid bucket tasks of one status at a time, narrowed by a device name or a scanned
 * code. The query lives in the store: tabs, search, scan and paging all go through `ask`, which
 * saves a changed input, and that new input object makes `useLoad` send the next request. The
 * answer comes back through the slice, and `useRowsOf` holds it against the filters it was loaded
 * for before it is drawn. Pressing a row opens the detail screen for its status and hands over
 * `refresh`, so that screen can have the list loaded again.
 */
import { useMemo, useRef, useState } from 'react'
import type { TextInput } from 'react-native'
import { useSelector } from 'react-redux'
import { checkQrCodeIsRight } from '@/app/core/common/commonUtils'
import { useAppDispatch } from '@/app/core/common/store'
import { useLoad } from '@/app/core/common/useLoad'
import { useSteady } from '@/app/core/common/useSteady'
import { useFreshness } from '@/app/core/session/useFreshness'
import { openScanner } from '@/app/media/scanner/openScanner'
import { toast } from '@/app/ui/dialogs/toast'
import { Screen } from '@/app/ui/scene/Screen'
import { appTheme } from '@/app/ui/theme/appTheme'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { ScanSearchBar } from '@/app/ui/widgets/ScanSearchBar'
import { TabSwitchBar } from '@/app/ui/widgets/TabSwitchBar'
import { afterInteractions } from '@/platform/afterInteractions'
import { useNavigator, type PlantSceneProps } from '../common/navigator'
import { useOwnPlace } from '../common/useOwnPlace'
import {
  acidBucketListDestroyClear,
  loadAcidBucketList,
  saveAcidBucketInput,
  saveSearchResult,
  type BucketListInput,
} from './acidBucketActions'
import { AcidBucketCompleteScreen } from './AcidBucketCompleteScreen'
import { AcidBucketDoingScreen } from './AcidBucketDoingScreen'
import { AcidBucketRefreshList } from './AcidBucketRefreshList'
import { AcidBucketToDoScreen } from './AcidBucketToDoScreen'
import { selectAcidBucket } from './acidBucketReducer'
import type { BucketListRow } from './BucketItem'
import { statusConvertString } from './bucketTask'

export { statusConvertString } from './bucketTask'

const TABS = [
  { title: '待执行', value: 'FORE_EXECUTE' },
  { title: '执行中', value: 'EXECUTEING' },
  { title: '已完成', value: 'FINISHED' },
]
const TODO = { id: 'acid_bucket_todo_detail', component: AcidBucketToDoScreen }
const DOING = { id: 'acid_bucket_doing_detail', component: AcidBucketDoingScreen }
const COMPLETE = { id: 'acid_bucket_complete_detail', component: AcidBucketCompleteScreen }

/**
 * Whatever is neither waiting nor running opens the complete screen, so a status that this
 * function does not know lands there too.
 */
function sceneOf(status: BucketListRow['status']) {
  if (status === 'FORE_EXECUTE') return TODO
  return status === 'EXECUTEING' ? DOING : COMPLETE
}

type Change = Partial<Pick<BucketListInput, 'deviceName' | 'qrCode' | 'status'>>

/**
 * One shared array, so the memo that builds `listData` keeps its result while there is nothing to
 * show.
 */
const NO_ROWS: readonly never[] = []

/** What was loaded with other filters does not show under these. */
function useRowsOf<T>(filter: string, results: readonly T[]): readonly T[] {
  // Setting state during the render makes React render again at once, before the children are
  // drawn. Going from 待执行 to 执行中, the old results still carry the old filter, so no rows show;
  // when a new results array arrives it is stored with the present filter, and its rows appear.
  const [loaded, setLoaded] = useState({ results, filter })
  // The slice leaves out late answers: what is new has come for the present filter.
  if (loaded.results !== results) setLoaded({ results, filter })
  return loaded.filter === filter ? results : NO_ROWS
}

const selectList = (root: unknown) => selectAcidBucket(root).AcidBucketListReducer

/** The changes of acid buckets in one state. */
export function AcidBucketListScreen(scene: PlantSceneProps) {
  const dispatch = useAppDispatch()
  const navigator = useNavigator(scene)
  const hasPlace = useOwnPlace(acidBucketListDestroyClear)
  const { loading, page, results, listInput, searchText } = useSelector(selectList)
  const field = useRef<TextInput>(null)
  // Each new input is a new question.
  const { status, reload } = useLoad(useMemo(() => loadAcidBucketList(listInput), [listInput]))

  // The page is left out on purpose: asking for page 2 keeps the same text, so the rows stay and
  // the list, which uses this text as its key, is not mounted anew.
  const filter = [listInput.status, listInput.deviceName, listInput.qrCode].join()
  const rows = useRowsOf(filter, results)

  // The held input is read from the store at the time of the call, not from the render. A detail
  // screen may call an older `refresh`, and it must build on the filters of that moment. Every
  // question starts at page 1 unless a page is given: with page 3 held, a tab change asks for page
  // 1, while loading more asks for `page + 1`. Page size and order are carried over. The input is
  // a new object even for `ask({})`, and that is what triggers a reload with unchanged filters.
  const ask = (change: Change, askedPage = 1) =>
    dispatch((_, getState) => {
      if (!hasPlace()) return
      const { listInput: held } = selectList(getState())
      const pageItem = { ...held.pageItem, page: askedPage }
      dispatch(saveAcidBucketInput({ ...held, ...change, pageItem }))
    })
  const refresh = () => ask({})
  // Further down, the first page alone would take the user's place away.
  useFreshness(() => {
    if (page === 1) refresh()
  })

  // Takes away the text in the field, the text in the store and the device name in the query. The
  // tab and a scanned code stay as they are.
  const clear = () => {
    field.current?.clear()
    dispatch(saveSearchResult(''))
    ask({ deviceName: '' })
  }
  // A code that passes the check is added to the present status and device name. One that fails
  // leaves the query and the rows alone, and the tip waits until the interactions are over.
  const takeCode = (qrCode: string) => {
    if (checkQrCodeIsRight(qrCode)) return ask({ qrCode })
    afterInteractions(() => toast.showTip('二维码不合法,请重新扫描', undefined, 2))
  }
  const scan = () => {
    field.current?.blur()
    const inputs = { scanText: '', scanResult: takeCode }
    openScanner(scene.navigation, 'scan_from_bottle_list', inputs)
  }

  // The list rebuilds its `renderItem` whenever this function changes, hence the steady wrapper.
  const open = useSteady((row: BucketListRow) =>
    navigator.push({
      ...sceneOf(row.status),
      passProps: { bucketObj: row, refreshCallBack: refresh },
    }),
  )

  // With no rows there is no section at all, instead of one section with empty data. The status
  // text is added here because `BucketItem` draws it straight from the row.
  const listData = useMemo(() => {
    const data = rows.map(task => ({ ...task, statusString: statusConvertString(task.status) }))
    return data.length > 0 ? [{ data }] : []
  }, [rows])

  return (
    <Screen {...scene} title="酸桶更换任务列表" onBack={navigator.leave}>
      <ScanSearchBar
        textInputRef={field}
        placeholder="输入化学品单元名称"
        value={searchText}
        onSearchTextChange={text => dispatch(saveSearchResult(text))}
        onPressSearch={() => ask({ deviceName: searchText })}
        onPressClear={clear}
        onPressScan={scan}
      />
      <TabSwitchBar
        titles={TABS}
        selectedIndex={TABS.findIndex(({ value }) => value === listInput.status)}
        normalCol={appTheme.vhTextPrimary}
        selectedCol={appTheme.vhBrandNomarl}
        showMoveLine
        onSwitchItem={({ value }) => ask({ status: value })}
      />
      {status === 'failed' && rows.length > 0 && <FailureNotice onRetry={() => void reload()} />}
      <AcidBucketRefreshList
        // Other filters begin at the top.
        key={filter}
        page={page}
        size={listInput.pageItem.pageSize}
        loading={loading && rows.length > 0}
        listData={listData}
        pullToRefresh={refresh}
        pullLoadMore={() => ask({}, page + 1)}
        onPressItem={open}
        ListEmptyComponent={<NoContent status={status} onRetry={() => void reload()} />}
      />
    </Screen>
  )
}
