import { useEffect, useEffectEvent, useMemo, useRef } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { useSelector } from 'react-redux'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { useLoad } from '@/app/core/common/useLoad'
import { useKeptDraft } from '@/app/core/session/useKeptDraft'
import { selectUser } from '@/app/core/session/userSlice'
import { toast } from '@/app/ui/dialogs/toast'
import { Screen } from '@/app/ui/scene/Screen'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { BottomActionBar } from '@/app/ui/widgets/BottomActionBar'
import { NoContent } from '@/app/ui/widgets/NoContent'
import { afterInteractions } from '@/platform/afterInteractions'
import { KeyboardScrollView } from '@/platform/keyboardScrollView'
import { presentTime } from '../../common/timeText'
import { useNavigator, type PlantSceneProps } from '../common/navigator'
import { useOwnPlace } from '../common/useOwnPlace'
import { useSend } from '../common/useSend'
import {
  autoCaoBiao,
  inspectionTaskDestroyClear,
  loadInspectionTask,
  saveInspectionTaskInfo,
  taskUpdateProject,
} from './inspectionActions'
import { configTaskInfoMessage } from './inspectionDetailData'
import type { TaskGroupRecord, TaskInfoGroup, TaskInfoRow } from './inspectionRecords'
import { selectInspection, type InspectionDetail } from './inspectionReducer'
import { TaskInfoCard } from './TaskInfoCard'
import {
  groupsOf,
  isComplete,
  meterQuery,
  putBack,
  resultsOf,
  setResult,
  takeReadings,
  takeUnread,
  toggle,
  withoutRead,
  type KeptResults,
  type TaskObject,
} from './taskInfoRules'

export { InspectionTaskStatus, InspectionTaskType, TaskType } from './inspectionEnums'

type Props = PlantSceneProps & {
  readonly taskId: Id
  readonly taskObj: TaskObject
  readonly title: string
  /** Whether the user has come by card; without it, each item says how it is inspected. */
  readonly isCreditCard?: boolean | null
  readonly refreshCallBack?: () => void
}

/** Of the bars above and below the list. */
const BARS = 64 + 40

const selectEntry = (root: unknown): InspectionDetail =>
  selectInspection(root).InspectionDetailReducer
const placeName = (place: TaskObject) =>
  'deviceCode' in place ? `device ${place.deviceId}` : `scene ${place.sceneId}`

/** The results of one scene or device of a round. */
export function InspectionTaskScreen({ taskId, taskObj, title, isCreditCard, ...props }: Props) {
  const { refreshCallBack, ...scene } = props
  const dispatch = useAppDispatch()
  const navigator = useNavigator(scene)
  const hasPlace = useOwnPlace(inspectionTaskDestroyClear)
  const { send, isSending } = useSend()
  const { height } = useWindowDimensions()
  const user = useSelector(selectUser)
  const { responseTask, taskInfo, autoCBRequestStatus } = useSelector(selectEntry)
  const { status, reload } = useLoad(useMemo(() => loadInspectionTask(taskId), [taskId]))

  const kept = useKeptDraft<KeptResults>(`inspection ${taskId} ${placeName(taskObj)}`)
  const isUnsaved = Object.keys(kept.draft ?? {}).length > 0
  const askToLeave = useLeaveQuestion(isUnsaved, kept.forget)
  const leave = isUnsaved ? askToLeave : navigator.leave

  /** The groups change in place: only a new list is drawn. */
  const save = (groups: readonly TaskInfoGroup[]) => dispatch(saveInspectionTaskInfo([...groups]))

  const build = useEffectEvent(() => {
    if (!kept.isRead || !Array.isArray(responseTask) || responseTask.length === 0) return
    const groups = configTaskInfoMessage(groupsOf(responseTask as TaskGroupRecord[], taskObj))
    putBack(groups, kept.draft)
    save(groups)
  })
  useEffect(() => build(), [responseTask, taskObj, kept.isRead])

  /** The newest entries: the user goes on while meters are read. */
  const entered = useRef<KeptResults>(undefined)
  useEffect(() => {
    entered.current = kept.draft
  }, [kept.draft])

  const readMeters = async (group: TaskInfoGroup, isAsked: boolean) => {
    const isDone = await dispatch(autoCaoBiao(meterQuery(group)))
    if (!isDone || !hasPlace()) return
    dispatch((_, getState) => {
      const { taskInfo: groups, responseAbbreviation } = selectEntry(getState())
      const read = takeReadings(groups, responseAbbreviation)
      // Typed values stay, unless the user has asked for the readings.
      if (!isAsked) putBack(groups, entered.current)
      else if (entered.current) kept.keep(withoutRead(entered.current, read))
      save(groups)
    })
    toast.showSuccess('抄表完成')
  }
  const readUnread = useEffectEvent(() => {
    for (const group of takeUnread(taskInfo)) afterInteractions(() => void readMeters(group, false))
  })
  useEffect(() => readUnread(), [taskInfo])

  const isReading = autoCBRequestStatus === 'loading'
  useEffect(() => (isReading ? toast.showLoading() : undefined), [isReading])

  const answer = (row: TaskInfoRow, result: string) => {
    setResult(row, result)
    kept.keep({ ...kept.draft, [row.id]: result })
    save(taskInfo)
  }

  // The store can't tell: what an earlier screen has sent may be taken only now.
  const isSaved = useRef(false)
  const submit = async () => {
    // After a success the screen is about to close.
    if (isSending() || isSaved.current) return
    if (!isComplete(taskInfo)) return toast.showTip('请完成所有的巡检项再提交!')
    const results = resultsOf(taskInfo, user, isCreditCard, presentTime())
    if (!(await send(taskUpdateProject(results), '正在提交...'))) return
    isSaved.current = true
    kept.forget()
    toast.showSuccess('提交成功', () => {
      navigator.leave()
      refreshCallBack?.()
    })
  }

  return (
    <Screen {...scene} title={title} onBack={leave}>
      <KeyboardScrollView contentContainerStyle={{ paddingBottom: 12 }}>
        {taskInfo.length === 0 && (
          <View style={{ height: height - BARS }}>
            <NoContent status={status} onRetry={() => void reload()} />
          </View>
        )}
        {taskInfo.map((group, index) => (
          <TaskInfoCard
            key={group.title + index}
            group={group}
            onToggle={() => {
              toggle(group)
              save(taskInfo)
            }}
            onReadMeters={() => void readMeters(group, true)}
            onAnswer={answer}
          />
        ))}
      </KeyboardScrollView>
      {taskInfo.length > 0 && (
        <BottomActionBar
          actions={[
            { title: '取消', onPressCallBack: leave },
            { title: '确认提交', kind: 'primary', onPressCallBack: () => void submit() },
          ]}
        />
      )}
    </Screen>
  )
}
