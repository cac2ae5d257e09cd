import { Keyboard } from 'react-native'
import type { InfoRow } from '@/app/assets/data/infoRows'
import type { ApiCallAction } from '@/app/core/common/actions'
import { useAppDispatch } from '@/app/core/common/store'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { SceneProps } from '@/app/ui/scene/scene'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { numberProblem } from './numberProblem'
import { ValueInputPage } from './ValueInputPage'

export type EnvironmentInputs = {
  readonly row: InfoRow
  /** Saves all values of the node, with the text as the row's. Undefined while the store holds another. */
  readonly saveWith: (root: unknown, text: string) => ApiCallAction | undefined
  readonly load: ApiCallAction
}

/** Changes one measured value of a node. */
export function EnvironmentEditor(props: SceneProps & EnvironmentInputs) {
  const { row, saveWith, load, ...screen } = props
  const dispatch = useAppDispatch()
  const saveAndClose = useSaveAndClose()

  async function save(text: string): Promise<boolean> {
    const saving = () => dispatch((_, getState) => saveWith(getState(), text))
    // A notice may have opened another node meanwhile, whose values are not this one's.
    const call = saving() ?? ((await dispatch(load)) ? saving() : undefined)
    return call !== undefined && dispatch(call)
  }

  function check(text: string): void {
    Keyboard.dismiss()
    const problem = numberProblem(text, row.type)
    if (problem) modalAlert.alert('', problem)
    else void saveAndClose(() => save(text))
  }
  return <ValueInputPage {...screen} row={row} onSave={check} />
}
