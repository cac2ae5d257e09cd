import { useMemo } from 'react'
import { useSelector } from 'react-redux'
import { sameId, type Id } from '@/app/core/common/id'
import { useLoad } from '@/app/core/common/useLoad'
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
