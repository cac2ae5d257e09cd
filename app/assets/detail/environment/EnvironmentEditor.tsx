import { useState } from 'react'
import { Keyboard } from 'react-native'
import type { InfoRow } from '@/app/assets/data/infoRows'
import { useAppDispatch, type Thunk } from '@/app/core/common/store'
import { modalAlert } from '@/app/ui/dialogs/modalAlert'
import type { SceneProps } from '@/app/ui/scene/scene'
import { useSaveAndClose } from '@/app/ui/scene/useSaveAndClose'
import { numberProblem } from './numberProblem'
import { ValueInputPage } from './ValueInputPage'

export type EnvironmentInputs = {
  readonly row: InfoRow
  /** Answers whether the service has taken the text as the row's value. */
  readonly save: (text: string) => Thunk<Promise<boolean>>
}

/** Changes one measured value of a node. What is not saved is not kept: it would be no reading of its day. */
export function EnvironmentEditor(props: SceneProps & EnvironmentInputs) {
  const { row, save, ...screen } = props
  const dispatch = useAppDispatch()
  const saveAndClose = useSaveAndClose()
  // The row shows a rounded value, which must not take the place of the measured one.
  const start = row.rvalue?.[0] ?? ''
  const [text, setText] = useState(start)
  const isUnsaved = text !== start

  function check(): void {
    Keyboard.dismiss()
    const problem = numberProblem(text, row.type)
    if (problem) modalAlert.alert('', problem)
    else void saveAndClose(async () => !isUnsaved || dispatch(save(text)))
  }
  return (
    <ValueInputPage
      {...screen}
      row={row}
      text={text}
      onChange={setText}
      isUnsaved={isUnsaved}
      onSave={check}
    />
  )
}
