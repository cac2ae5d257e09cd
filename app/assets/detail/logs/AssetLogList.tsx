import { useCallback, useMemo } from 'react'
import { useSelector } from 'react-redux'
import { loadAssetLogs } from '@/app/assets/data/actions/nodeActions'
import { selectAssets } from '@/app/assets/data/assetSlice'
import { heldLogs, type FieldLog } from '@/app/assets/data/slices/fieldLogSlice'
import { useHeldLoad } from '@/app/assets/detail/common/useHeldLoad'
import type { Id } from '@/app/core/common/id'
import { rowsOf } from '@/app/ui/lists/listData'
import { PagedListView } from '@/app/ui/lists/PagedListView'
import { SwipeDeleteButton } from '@/app/ui/lists/SwipeDeleteButton'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { FailureNotice } from '@/app/ui/widgets/FailureNotice'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { AssetLogRow } from './AssetLogRow'
import { openAssetLog } from './openAssetLog'
import { useLogRemoval } from './useLogRemoval'
import { useLogRights } from './useLogRights'

export type AssetLogsInputs = { readonly hierarchyId: Id }

/** What people have noted at a node. */
export function AssetLogList({ hierarchyId, ...screen }: SceneProps & AssetLogsInputs) {
  const { navigation } = screen
  const rights = useLogRights()
  const { status, record: logs } = heldLogs.of(useSelector(selectAssets).logs, hierarchyId)
  const load = useHeldLoad(
    useCallback(() => loadAssetLogs(hierarchyId), [hierarchyId]),
    status,
  )
  const reload = () => void load()
  const rows = useMemo(() => (logs?.length ? rowsOf(logs) : null), [logs])

  const remove = useLogRemoval(hierarchyId, rights)
  const open = useCallback(
    (log?: FieldLog) => openAssetLog(navigation, { hierarchyId, log }),
    [navigation, hierarchyId],
  )
  const drawRow = useCallback(
    (log: FieldLog) => <AssetLogRow log={log} onPress={open} onLongPress={remove} />,
    [open, remove],
  )
  const drawHidden = useCallback(
    (log: FieldLog, _section: string, _row: string, close: () => void) => (
      <SwipeDeleteButton
        onPress={() => {
          close()
          remove(log)
        }}
      />
    ),
    [remove],
  )
  return (
    <Screen
      {...screen}
      title="现场日志"
      actions={[
        {
          icon: 'add',
          label: '添加',
          testID: 'assets.log.add',
          isShown: rights.hasFullLog && rights.mayEditAssets,
          onPress: () => open(),
        },
      ]}
    >
      {rows ? (
        <>
          {status === 'failed' && <FailureNotice onRetry={reload} />}
          <PagedListView
            testID="assets.logs"
            listData={rows}
            isFetching={status === 'loading'}
            onRefresh={reload}
            renderRow={drawRow}
            swipable={rights.hasFullLog}
            renderHiddenRow={drawHidden}
          />
        </>
      ) : (
        <NoContent status={status} emptyText="无现场日志" onRetry={reload} />
      )}
    </Screen>
  )
}
