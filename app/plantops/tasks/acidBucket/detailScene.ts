import { useCallback, useMemo } from 'react'
import { useSelector, useStore } from 'react-redux'
import { sameId, type Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { useLoad } from '@/app/core/common/useLoad'
import { inTime } from '@/app/core/net/inTime'
import type { PlantSceneProps } from '../common/navigator'
import { loadAcidBucketDetail } from './acidBucketActions'
import { selectAcidBucket, type AcidBucketDetail } from './acidBucketReducer'
import type { AcidBucketTask } from './bucketTask'

export const TITLE = '酸桶更换任务详情'

/** What the list hands to the screens of a task. */
export type BucketSceneProps = PlantSceneProps & {
  /** The row that was pressed. */
  readonly bucketObj: { readonly id: Id }
  readonly refreshCallBack?: () => void
}

export const selectBucketDetail = (root: unknown): AcidBucketDetail =>
  selectAcidBucket(root).AcidBucketDetailReducer

/** The task of an open screen; undefined until the service has answered. */
export function useBucketTask(id: Id) {
  const { detail } = useSelector(selectBucketDetail)
  const task = sameId(detail.id, id) ? (detail as AcidBucketTask) : undefined
  return useLoad(
    useMemo(() => loadAcidBucketDetail(id), [id]),
    task,
  )
}

/** Others work on the task, too: what one has entered is laid over what the service has now. */
export function useNewestTask(id: Id): () => Promise<AcidBucketTask> {
  const dispatch = useAppDispatch()
  const store = useStore()
  return useCallback(async () => {
    const isLoaded = await inTime(dispatch(loadAcidBucketDetail(id)))
    const { detail } = selectBucketDetail(store.getState())
    if (!isLoaded || !sameId(detail.id, id)) throw new Error('The task did not load.')
    return detail as AcidBucketTask
  }, [dispatch, store, id])
}
