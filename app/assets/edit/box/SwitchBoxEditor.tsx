import { useState } from 'react'
import { useSelector } from 'react-redux'
import { loadSwitchBoxDetail, updateLogbookSwitchBox } from '@/app/assets/data/actions/panelActions'
import { boxOf } from '@/app/assets/data/assetSlice'
import type { NodePhoto } from '@/app/assets/data/infoRows'
import { newestNode } from '@/app/assets/data/newestNode'
import type { SwitchBoxReply } from '@/app/assets/data/slices/switchBoxSlice'
import { useAppDispatch } from '@/app/core/common/store'
import { PictureTile } from '@/app/media/cache/PictureTile'
import type { SceneProps } from '@/app/ui/scene/scene'
import { BoxForm, draftNames, PHOTO_SIZE } from './BoxForm'

export type SwitchBoxInputs = {
  readonly title: string
  /** As the service sent it. */
  readonly box: SwitchBoxReply
}

/** Changes a distribution box. */
export function SwitchBoxEditor({ title, box, ...screen }: SceneProps & SwitchBoxInputs) {
  const dispatch = useAppDispatch()
  const { Id } = box
  return (
    <BoxForm
      {...screen}
      {...{ title, box }}
      names={draftNames(String(Id))}
      save={async withEntries => {
        const node = await dispatch(newestNode(loadSwitchBoxDetail(Id), root => boxOf(root, Id)))
        if (!node) return false
        const { boxData: newest } = node
        const { ParentId } = newest
        return dispatch(updateLogbookSwitchBox({ ...withEntries(newest), ParentId, Id }))
      }}
    >
      <HeldPhoto box={box} />
    </BoxForm>
  )
}

/** The photo as it is now: one that was sent from the box's screen can arrive while this editor is open. */
function HeldPhoto({ box: { Id, LogoKey } }: Pick<SwitchBoxInputs, 'box'>) {
  const held = useSelector((root: unknown) => boxOf(root, Id)).record?.photo
  const [photo, setPhoto] = useState<NodePhoto>({ value: LogoKey ?? undefined })
  // When the session ends, the store forgets the photo. It stays here.
  if (held && held !== photo) setPhoto(held)
  return (
    <PictureTile
      imageKey={photo.value}
      uri={photo.pendingImageUri}
      width={PHOTO_SIZE}
      height={PHOTO_SIZE}
    />
  )
}
