import { useEffect, useEffectEvent, useState } from 'react'
import { useSelector } from 'react-redux'
import { isEmptyString } from '@/app/core/common/commonUtils'
import { useAppDispatch } from '@/app/core/common/store'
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
import { selectBucketDetail, useBucketTask, type BucketSceneProps } from './detailScene'
import {
  doingForm,
  doingInput,
  enteredSince,
  executingEdit,
  FIELD_OF,
  isUnsaved,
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
  const mayEdit = task.data !== undefined && takesPart(userId, task.data)
  const [entered, setEntered] = useState<Entered>({})
  const hasUnsaved = isUnsaved(task.data ?? {}, entered)
  const askToLeave = useLeaveQuestion(hasUnsaved)

  const refill = useEffectEvent(() => {
    if (!task.data) return
    dispatch(saveForExecutingDetailInfo(doingForm(task.data, form, mayEdit, entered)))
    dispatch(saveBucketExecutingInput(doingInput(task.data, input, entered)))
  })
  useEffect(() => refill(), [task.data])

  const enter = (text: string, type: BucketItemType) => {
    const field = FIELD_OF[type]
    if (!field) return
    setEntered({ ...entered, [field]: text })
    dispatch(saveBucketExecutingInput({ ...input, [field]: text }))
    dispatch(saveForExecutingDetailInfo(withValue(form, type, text)))
  }
  const scan = () =>
    openScanner(scene.navigation, 'scan_from_bottle_list', {
      scanText: '',
      scanResult: code => enter(code, BucketItemType.serialNo),
    })

  const edit = async (flow: boolean) => {
    if (isSending()) return
    if (isEmptyString(input.serialNo)) return toast.showTip('请输入酸桶批号')
    const now = presentTime()
    if (now === input.timeDate || !task.data) return
    const asked = executingEdit(task.data, input, flow, now)
    dispatch(saveBucketExecutingInput(asked))
    if (!(await send(bucketExecutingEdit(asked)))) return
    if (!flow) {
      refreshCallBack?.()
      return navigator.leave()
    }
    if (!hasPlace()) return
    toast.showSuccess('保存成功')
    setEntered(now => enteredSince(entered, now))
    void task.reload()
  }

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
