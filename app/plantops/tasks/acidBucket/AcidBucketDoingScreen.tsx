/*
 * Lets somebody who takes part in a running task enter the batch number and a remark, save them,
 * or finish the task. What is typed goes to three places: a kept draft, the input for the request,
 * and the form on screen. When the task or the draft has been read, the form is filled again with
 * the draft laid over the task. Saving fetches the newest task first and builds the request on
 * that. A save stays on the screen and reloads, while finishing forgets the draft and leaves.
 */
import { useEffect, useEffectEvent, useRef } from 'react'
import { useSelector } from 'react-redux'
import { isEmptyString } from '@/app/core/common/commonUtils'
import { useAppDispatch } from '@/app/core/common/store'
import { useKeptDraft } from '@/app/core/session/useKeptDraft'
import { userIdOf } from '@/app/core/session/userRecord'
import { selectUser } from '@/app/core/session/userSlice'
import { openScanner } from '@/app/media/scanner/openScanner'
import { toast } from '@/app/ui/dialogs/toast'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { presentTime } from '../../common/timeText'
import { useNavigator } from '../common/navigator'
import { useOwnPlace } from '../common/useOwnPlace'
import { useSend } from '../common/useSend'
import {
  bucketExecutingEdit,
  clearAcidBucketDetail,
  saveBucketExecutingInput,
  saveForExecutingDetailInfo,
} from './acidBucketActions'
import { BucketItemType, withValue } from './acidBucketDetailData'
import { BucketPage } from './BucketPage'
import { takesPart } from './bucketTask'
import {
  selectBucketDetail,
  useBucketTask,
  useNewestTask,
  type BucketSceneProps,
} from './detailScene'
import {
  changedIn,
  doingForm,
  doingInput,
  enteredSince,
  executingEdit,
  FIELD_OF,
  type Entered,
} from './doingRules'

/** A task that is under way: the batch number of the new bucket, a remark, and the end. */
export function AcidBucketDoingScreen({ bucketObj, refreshCallBack, ...scene }: BucketSceneProps) {
  const dispatch = useAppDispatch()
  const navigator = useNavigator(scene)
  const hasPlace = useOwnPlace(clearAcidBucketDetail)
  const { send, isSending } = useSend()
  const { executingDetail: form, executingInput: input } = useSelector(selectBucketDetail)
  const userId = userIdOf(useSelector(selectUser))
  const task = useBucketTask(bucketObj.id)
  // Nobody may edit until the task has loaded, since only then can it be told who takes part.
  const mayEdit = task.data !== undefined && takesPart(userId, task.data)
  const newest = useNewestTask(bucketObj.id)
  const kept = useKeptDraft<Entered>(`acid bucket ${bucketObj.id}`)
  const entered = changedIn(task.data ?? {}, kept.draft ?? {})
  // The user may type while the task still fills the form, and go on while it is sent.
  const latest = useRef(kept.draft)
  useEffect(() => {
    latest.current = kept.draft
  }, [kept.draft])
  // What counts is the difference between draft and task, so a draft alone doesn't bring up the
  // question on leaving.
  const hasUnsaved = Object.keys(entered).length > 0
  const askToLeave = useLeaveQuestion(hasUnsaved, kept.forget)

  // An effect event sees the current form, input and mayEdit without being run again by them. As
  // dependencies of the effect they would loop, because refill itself replaces the form and the
  // input.
  const refill = useEffectEvent(() => {
    if (!task.data) return
    const typed = changedIn(task.data, latest.current ?? {})
    dispatch(saveForExecutingDetailInfo(doingForm(task.data, form, mayEdit, typed)))
    dispatch(saveBucketExecutingInput(doingInput(task.data, input, typed)))
  })
  // Task and draft arrive independently, so the form is filled again when either one does. A run
  // before the task is there does nothing.
  useEffect(() => refill(), [task.data, kept.isRead])

  const enter = (text: string, type: BucketItemType) => {
    // Types of row that have no field to send are ignored.
    const field = FIELD_OF[type]
    if (!field) return
    // Set at once rather than by the effect, so that a refill or a running save already sees this
    // text before the next render.
    latest.current = { ...entered, [field]: text }
    kept.keep(latest.current)
    dispatch(saveBucketExecutingInput({ ...input, [field]: text }))
    dispatch(saveForExecutingDetailInfo(withValue(form, type, text)))
  }
  const scan = () =>
    openScanner(scene.navigation, 'scan_from_bottle_list', {
      scanText: '',
      // A scanned code takes the same way as typed text, draft included.
      scanResult: code => enter(code, BucketItemType.serialNo),
    })

  // With flow true the task is saved and goes on; with false it is finished.
  const edit = async (flow: boolean) => {
    if (isSending()) return
    if (isEmptyString(input.serialNo)) return toast.showTip('请输入酸桶批号')
    const now = presentTime()
    // Stops without a message when the input already holds this very time text, or when the task
    // hasn't loaded.
    if (now === input.timeDate || !task.data) return
    const isSaved = await send(async () => {
      // The request is built on a task fetched just now, not on the one on screen, with the user's
      // entries laid over it. The inner name hides the outer task on purpose of this step only;
      // the reload further down uses the outer one.
      const task = await newest()
      const asked = executingEdit(task, doingInput(task, input, entered), flow, now)
      dispatch(saveBucketExecutingInput(asked))
      return bucketExecutingEdit(asked)
    })
    // After a failed send the draft stays, so nothing typed is lost and the user can try again.
    if (!isSaved) return
    if (!flow) {
      kept.forget()
      refreshCallBack?.()
      return navigator.leave()
    }
    // The send takes time, and the screen may have lost its place meanwhile; then neither the
    // message nor the reload should follow.
    if (!hasPlace()) return
    toast.showSuccess('保存成功')
    // Here entered is still the value from the press, while latest.current holds what was typed
    // since. Comparing both keeps text entered during the send in the draft, so the reload doesn't
    // overwrite it.
    kept.keep(enteredSince(entered, latest.current ?? {}))
    void task.reload()
  }

  // Going back asks first only while something is unsaved. Those who don't take part get no
  // buttons at all.
  return (
    <BucketPage
      {...scene}
      onBack={hasUnsaved ? askToLeave : navigator.leave}
      sections={form}
      waitsFor={[task]}
      textChangeCallBack={enter}
      onPressScan={scan}
      actions={
        mayEdit
          ? [
              { title: '保存', onPressCallBack: () => void edit(true) },
              { title: '更换完成', kind: 'primary', onPressCallBack: () => void edit(false) },
            ]
          : []
      }
    />
  )
}
