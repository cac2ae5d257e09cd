import { Keyboard } from 'react-native'
import type { InfoRow } from '@/app/assets/data/infoRows'
import { useEdits } from '@/app/assets/edit/useEdits'
import type { ApiCallAction } from '@/app/core/common/actions'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { SceneProps } from '@/app/ui/scene/scene'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { numberProblem } from './numberProblem'
import { ValueInputPage } from './ValueInputPage'

export type EnvironmentInputs = {
  readonly id: Id
  readonly row: InfoRow
  /** Saves all values of the node, with the text as the row's. Undefined while the store lacks the node. */
  readonly saveWith: (root: unknown, text: string) => ApiCallAction | undefined
  readonly load: ApiCallAction
}

/** Changes one measured value of a node. */
export function EnvironmentEditor(props: SceneProps & EnvironmentInputs) {
  const { id, row, saveWith, load, ...screen } = props
  const dispatch = useAppDispatch()
  const saveAndClose = useSaveAndClose()
  const start = { text: row.rvalue?.[0] ?? '' }
  const { values, change, isUnsaved, forget } = useEdits(`asset value ${id} ${row.type}`, start)
  const { text } = values

  async function save(): Promise<boolean> {
    // The service takes all values of a node at once, and somebody else may have entered the others.
    if (!(await dispatch(load))) return false
    const call = dispatch((_, getState) => saveWith(getState(), text))
    if (!call) throw new Error('The node is gone.')
    const isSaved = await dispatch(call)
    if (isSaved) forget()
    return isSaved
  }

  function check(): void {
    Keyboard.dismiss()
    const problem = numberProblem(text, row.type)
    if (problem) modalAlert.alert('', problem)
    else void saveAndClose(save)
  }
  return (
    <ValueInputPage
      {...screen}
      row={row}
      text={text}
      onChange={next => change({ text: next })}
      isUnsaved={isUnsaved}
      onGivenUp={forget}
      onSave={check}
    />
  )
}
