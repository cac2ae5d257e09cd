/*
 * Shows a finished acid bucket task as two read-only sections. The task comes from useBucketTask
 * by its id, sectionsOf turns it into rows, and BucketPage draws them and is told which request to
 * wait for. No handlers for typing, scanning or saving are passed on.
 */
import { useMemo } from 'react'
import { shownTime } from '@/app/ui/format/shownTime'
import { useNavigator } from '../common/navigator'
import { useOwnPlace } from '../common/useOwnPlace'
import { clearAcidBucketDetail } from './acidBucketActions'
import {
  BASIC_ROWS,
  basicSection,
  basicValues,
  changeSection,
  shownRow,
} from './acidBucketDetailData'
import { BucketPage } from './BucketPage'
import type { AcidBucketTask } from './bucketTask'
import { useBucketTask, type BucketSceneProps } from './detailScene'

/**
 * Titles and values are paired by index, so basicValues must keep the order of BASIC_ROWS. The
 * task may be partial: before it has loaded, {} is passed in and each field is undefined.
 */
const sectionsOf = (task: Partial<AcidBucketTask>) => {
  const values = basicValues(task)
  return [
    basicSection(BASIC_ROWS.map((title, index) => shownRow(title, values[index]))),
    changeSection([
      shownRow('操作人', task.operator),
      shownRow('确认人', task.confirm),
      shownRow('开始时间', shownTime(task.actualStartTime, 'minute')),
      shownRow('结束时间', shownTime(task.actualEndTime, 'minute')),
      shownRow('酸桶批号', task.serialNo),
      { ...shownRow('备注', task.remark), itemType: 'tip' },
    ]),
  ]
}

/** A finished task, to read. */
export function AcidBucketCompleteScreen({ bucketObj, ...scene }: BucketSceneProps) {
  useOwnPlace(clearAcidBucketDetail)
  const { leave } = useNavigator(scene)
  const task = useBucketTask(bucketObj.id)
  // Rebuilds the sections only when the task's data changes, not on each render.
  const sections = useMemo(() => sectionsOf(task.data ?? {}), [task.data])
  return <BucketPage {...scene} onBack={leave} sections={sections} waitsFor={[task]} />
}
