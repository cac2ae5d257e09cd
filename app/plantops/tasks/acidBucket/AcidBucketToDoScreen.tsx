/*
 * Lets a user choose who changes a bucket and who confirms it, then save that choice or start the
 * change. The loaded task, the users and the local `chosen` are merged into two store records, the
 * form to draw and the input to send, which have to be written together to agree. Before sending,
 * `edit` reads the task again and stops if others have taken it meanwhile. A save then reloads the
 * task, while a start clears the store and puts the screen of the running task in place of this
 * one.
 */
import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import { useSelector } from 'react-redux'
import { sameId } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { useLoad } from '@/app/core/common/useLoad'
import { userIdOf } from '@/app/core/session/userRecord'
import { selectUser } from '@/app/core/session/userSlice'
import { ActionSheet } from '@/app/ui/dialogs/ActionSheet'
import { toast } from '@/app/ui/dialogs/toast'
import { useLeaveQuestion } from '@/app/ui/scene/useLeaveQuestion'
import { presentTime } from '../../common/timeText'
import { useNavigator } from '../common/navigator'
import { useOwnPlace } from '../common/useOwnPlace'
import { useSend } from '../common/useSend'
import { loadUsers } from '../gasBottles/airBottleActions'
import { selectAirBottle } from '../gasBottles/airBottleReducer'
import {
  bucketForExecuteEdit,
  clearAcidBucketDetail,
  saveExecuteEditInput,
  saveForExecuteDetailInfo,
} from './acidBucketActions'
import { BucketItemType, withValue } from './acidBucketDetailData'
import { AcidBucketDoingScreen } from './AcidBucketDoingScreen'
import { BucketPage } from './BucketPage'
import { isAssigned } from './bucketTask'
import {
  selectBucketDetail,
  useBucketTask,
  useNewestTask,
  type BucketSceneProps,
} from './detailScene'
import {
  faultOfPersons,
  isTakenByOthers,
  memberAmong,
  personChosen,
  toDoForm,
  toDoInput,
  toDoSteps,
  type Chosen,
  type PersonRole,
} from './toDoRules'

const BUTTONS = {
  save: { title: '保存', flow: true },
  start: { title: '开始更换', flow: false },
}
const CHOOSERS = {
  [BucketItemType.operator]: { title: '请选择操作人', idField: 'operatorId' },
  [BucketItemType.confirm]: { title: '请选择确认人', idField: 'confirmId' },
} as const

const TAKEN = '此任务已由他人领取，请核对后再操作。'

const selectUsers = (root: unknown) => selectAirBottle(root).AirBottleDetailReducer.users

/** A task that waits: who changes the bucket and who confirms it, and the start. */
export function AcidBucketToDoScreen({ bucketObj, refreshCallBack, ...scene }: BucketSceneProps) {
  const dispatch = useAppDispatch()
  const navigator = useNavigator(scene)
  const hasPlace = useOwnPlace(clearAcidBucketDetail)
  const { send, isSending } = useSend()
  const { forExecuteDetail: form, forExecuteInput: input } = useSelector(selectBucketDetail)
  const user = useSelector(selectUser)
  const userId = userIdOf(user)
  const task = useBucketTask(bucketObj.id)
  const newest = useNewestTask(bucketObj.id)
  const users = useSelector(selectUsers)
  // Users already in the store are handed to `useLoad`; an empty list counts as not loaded.
  const people = useLoad(
    useMemo(() => loadUsers(), []),
    users.length > 0 ? users : undefined,
  )
  const [chooser, setChooser] = useState({
    isOpen: false,
    role: BucketItemType.operator as PersonRole,
  })
  // Picks made here since the last successful edit. They are kept apart from the stored input so
  // that they can be merged into a newly loaded task, and any entry makes leaving ask first.
  const [chosen, setChosen] = useState<Chosen>({})
  const isUnsaved = Object.keys(chosen).length > 0
  const askToLeave = useLeaveQuestion(isUnsaved)

  // An effect event sees the latest form, input and picks without making them dependencies. As
  // dependencies they would start the effect again after its own two dispatches. Nothing is filled
  // until both the task and the users are there, since the member is looked up among the users.
  const refill = useEffectEvent(() => {
    if (!task.data || users.length === 0) return
    const member = memberAmong(users, user)
    dispatch(saveForExecuteDetailInfo(toDoForm(task.data, form, member, chosen)))
    dispatch(saveExecuteEditInput(toDoInput(task.data, input, member, chosen)))
  })
  useEffect(() => refill(), [task.data, users])

  const { idField, title } = CHOOSERS[chooser.role]
  const close = () => setChooser({ ...chooser, isOpen: false })
  const choose = ({ title: realName, key }: { title: string; key: string | number }) => {
    close()
    const person = personChosen(chooser.role, { userId: key, realName })
    // `refill` does not run on a pick, so the state, the input and the form are each updated here.
    setChosen({ ...chosen, ...person })
    dispatch(saveExecuteEditInput({ ...input, ...person }))
    dispatch(saveForExecuteDetailInfo(withValue(form, chooser.role, realName)))
  }

  const edit = async (flow: boolean) => {
    if (isSending()) return
    const fault = faultOfPersons(input, userId)
    if (fault) return toast.showTip(fault)
    const timeDate = presentTime()
    // The stored input keeps the time of the last edit that was built, so another press that gets
    // the same time text is dropped.
    if (timeDate === input.timeDate) return
    // Taken from the task on show, before the newest one is read: only a task that had no persons
    // then can have been taken by others since.
    const wasFree = !!task.data && !isAssigned(task.data)
    // Returning a text ends the send with that message, while returning the request lets it go
    // out.
    const isSent = await send(async () => {
      const now = await newest()
      if (wasFree && isTakenByOthers(now, input)) return TAKEN
      // Persons are worked out again from the newest task, not from the one first shown. The
      // result is stored before sending, which also records `timeDate` for the check above.
      const persons = toDoInput(now, input, memberAmong(users, user), chosen)
      const asked = { ...persons, flow, id: now.id, timeDate }
      dispatch(saveExecuteEditInput(asked))
      return bucketForExecuteEdit(asked)
    })
    // After a refusal the picks stay, so the form can be sent again; after a lost place nothing
    // more is touched.
    if (!isSent || !hasPlace()) return
    setChosen({})
    // A save stays on this screen, so only the task is read again.
    if (flow) return void task.reload()
    // Cleared now: the next screen begins with an empty place.
    dispatch(clearAcidBucketDetail())
    navigator.replace({
      id: 'acid_bucket_doing_detail',
      component: AcidBucketDoingScreen,
      passProps: { bucketObj, refreshCallBack },
    })
  }

  return (
    <BucketPage
      {...scene}
      onBack={isUnsaved ? askToLeave : navigator.leave}
      sections={form}
      waitsFor={[task, people]}
      actionCallBack={type => setChooser({ isOpen: true, role: type as PersonRole })}
      actions={(task.data ? toDoSteps(task.data, userId) : []).map(step => ({
        title: BUTTONS[step].title,
        kind: step === 'start' ? 'primary' : 'secondary',
        onPressCallBack: () => void edit(BUTTONS[step].flow),
      }))}
    >
      <ActionSheet
        modalVisible={chooser.isOpen}
        title={title}
        arrActions={users.map(({ userId: key, realName }) => ({
          title: realName,
          key,
          select: sameId(key, input[idField]),
        }))}
        onSelect={choose}
        onCancel={close}
      />
    </BucketPage>
  )
}
