/*
 * Edits the ledger of one device: `startValues` turns the device into form values, `useEdits`
 * keeps the changes to them, and `DeviceFields` shows the result. Saving does not send the form as
 * it stands. It loads the newest ledger and lays the edits over it, so a factory that somebody
 * else has changed meanwhile stays if the user did not edit it.
 */
import { useState } from 'react'
import { useSelector } from 'react-redux'
import { EditorScreen } from '@/app/assets/edit/EditorScreen'
import type { NodeEdit } from '@/app/assets/edit/name/AssetNameEdit'
import { useEdits } from '@/app/assets/edit/useEdits'
import {
  getDeviceModels,
  loadDeviceDetail,
  manualUpdateDevice,
} from '@/app/assets/data/actions/deviceActions'
import { deviceOf, selectAssets } from '@/app/assets/data/assetSlice'
import { newestNode } from '@/app/assets/data/newestNode'
import type { DeviceReply } from '@/app/assets/data/slices/deviceRecord'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { useLoad } from '@/app/core/common/useLoad'
import type { SceneProps } from '@/app/ui/scene/scene'
import { AnswerView } from '@/app/ui/widgets/AnswerView'
import { DeviceFields } from './DeviceFields'
import { deviceRecord, isComplete, KIND_FIELDS, startValues } from './deviceLedger'

export type DeviceInputs = NodeEdit & {
  readonly id: Id
  /** As the service sent it. */
  readonly device: DeviceReply
}

/** The ledger of a device that somebody has entered by hand. */
export function DeviceInfoEditor(props: SceneProps & DeviceInputs) {
  const { title, name, onRenamed, checkName, id, device, ...screen } = props
  const dispatch = useAppDispatch()
  // Taken once, at the first render: a later change of the props does not move the values that the
  // edits start from.
  const [start] = useState(() => startValues(name, device))
  const { values, edits, change, isUnsaved, forget } = useEdits(
    `asset device ${id}`,
    start,
    KIND_FIELDS,
  )
  const [call] = useState(getDeviceModels)
  const { deviceModels } = useSelector(selectAssets).buildHierarchyData
  // When the session ends, the store forgets the models. This form goes on after the next login.
  const [models, setModels] = useState(deviceModels)
  // Setting state during a render ends here after one more pass, in which both are equal. A
  // missing catalogue never replaces the held one.
  if (deviceModels && deviceModels !== models) setModels(deviceModels)
  const answer = useLoad(call, models)

  async function save(): Promise<boolean> {
    const node = await dispatch(newestNode(loadDeviceDetail(id), root => deviceOf(root, id)))
    if (!node) return false
    const { detail: newest } = node
    // `models` is there, as the form is not complete without it. The newest ledger goes in twice:
    // under the edits, and as the source of the rated values when the catalogue does not know the
    // model.
    const record = deviceRecord(models!, { ...startValues(name, newest), ...edits }, newest)
    const { ParentId, CustomerId } = newest
    const isSaved = await dispatch(manualUpdateDevice({ ...record, Id: id, ParentId, CustomerId }))
    // Hands on the name as it was saved, without outer blanks, and only after a success.
    if (isSaved) onRenamed(record.Name)
    return isSaved
  }
  return (
    <EditorScreen
      {...screen}
      {...{ title, isUnsaved, save }}
      // Without the catalogue, the rated values of the device would be lost.
      isComplete={models !== undefined && isComplete(values)}
      objection={() => checkName?.(values.name.trim())}
      onOver={forget}
    >
      <AnswerView {...answer}>
        {held => <DeviceFields models={held} values={values} onChange={change} />}
      </AnswerView>
    </EditorScreen>
  )
}
