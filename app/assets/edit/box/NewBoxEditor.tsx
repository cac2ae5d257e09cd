import { useEffect, useEffectEvent, useState } from 'react'
import {
  addLogbookSwitchBox,
  findNewBox,
  type NewBox,
} from '@/app/assets/data/actions/panelActions'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { isFound, newWork } from '@/app/core/net/sureWrite'
import { sessionEpoch } from '@/app/core/session/sessionEpoch'
import { useKeptDraft } from '@/app/core/session/useKeptDraft'
import type { SceneProps } from '@/app/ui/scene/scene'
import { Screen } from '@/app/ui/scene/Screen'
import { LoadingView } from '@/app/ui/widgets/LoadingView'
import { BoxForm, draftNames } from './BoxForm'
// Says what the service's refusals mean.
import '@/app/assets/data/assetSlice'

export type NewBoxInputs = {
  /** The room or the floor that it stands in. */
  readonly parentId: Id
}

type Tries = {
  /** Names the new box: the same at each try to save it. */
  readonly work: string
  /** The forms in which it was sent, the last one first. Each may have arrived. */
  readonly sent: readonly NewBox[]
  /** What was entered at the last try. */
  readonly entries: string
}

const TITLE = '新建配电箱'
const NOTHING = {}

/** Adds a distribution box. The phone keeps what was entered until it is saved or given up. */
export function NewBoxEditor({ parentId, ...screen }: SceneProps & NewBoxInputs) {
  const dispatch = useAppDispatch()
  const [ownWork] = useState(newWork)
  const names = draftNames(`in ${parentId}`)
  const texts = useKeptDraft(names[0])
  const pictures = useKeptDraft(names[1])
  const tries = useKeptDraft<Tries>(`asset box tries in ${parentId}`)
  const entries = JSON.stringify([texts.draft, pictures.draft])

  const [isOpen, setOpen] = useState(false)
  const settle = useEffectEvent(async () => {
    const { draft: tried } = tries
    if (!tried) return
    const isGivenUp = !texts.draft && !pictures.draft
    const isUnchanged = tried.entries === entries
    // An earlier run of the app has made this box, and heard no answer: the next one begins anew.
    if (isGivenUp || (isUnchanged && (await isFound(findNewBox(tried.sent[0]!))))) {
      for (const { forget } of [texts, pictures, tries]) forget()
    }
  })
  const isRead = texts.isRead && pictures.isRead && tries.isRead
  useEffect(() => {
    if (isRead) void settle().then(() => setOpen(true))
  }, [isRead])

  async function create(box: NewBox): Promise<boolean> {
    const { work, sent } = tries.draft ?? { work: ownWork, sent: [] }
    tries.keep({ work, sent: [box, ...sent], entries })
    // Should the app end now, its next run has to know what was sent.
    await tries.untilStored()
    const session = sessionEpoch()
    const call = addLogbookSwitchBox(box)
    let isInDoubt = sent.length > 0
    const find = () => {
      isInDoubt = true
      return call.find()
    }
    const isResumed = work !== ownWork
    const sentThen = sent.map(findNewBox)
    const isCreated = await dispatch({ ...call, find, work, isResumed, sentThen })
    // One that was refused may be like another box, which a later try must not take for it.
    if (!isCreated && !isInDoubt && session === sessionEpoch()) tries.forget()
    return isCreated
  }

  if (!isOpen)
    return (
      <Screen {...screen} title={TITLE}>
        <LoadingView />
      </Screen>
    )
  return (
    <BoxForm
      {...screen}
      title={TITLE}
      box={NOTHING}
      names={names}
      save={withEntries => create({ ...withEntries(NOTHING), ParentId: parentId })}
      onOver={tries.forget}
    />
  )
}
