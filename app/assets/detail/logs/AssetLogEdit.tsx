import { useState } from 'react'
import { useSelector } from 'react-redux'
import { deleteImages } from '@/app/assets/data/actions/imageActions'
import type { FieldLog } from '@/app/assets/data/slices/fieldLogSlice'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { userIdOf } from '@/app/core/session/userRecord'
import { selectUser } from '@/app/core/session/userSlice'
import { ofEntry } from '@/app/media/pictures/ticketPicture'
import { missingInLog } from '@/app/tickets/detail/editor/saveEntry'
import type { SceneProps } from '@/app/ui/scene/scene'
import { NoteEditor } from '@/modules/ticket-kit/editors/NoteEditor'
import { lockOf } from './fieldLogRules'
import { writeFieldLog } from './fieldLogWrites'
import { createLogPictures } from './logPictures'
import { useLogRights } from './useLogRights'

export type AssetLogInputs = {
  readonly hierarchyId: Id
  /** Without one, a new log is written. */
  readonly log?: FieldLog
}

const MOST_PICTURES = 100

/** Writes a field log of a node, or shows one, which its author can change. */
export function AssetLogEdit({ hierarchyId, log, ...screen }: SceneProps & AssetLogInputs) {
  const dispatch = useAppDispatch()
  const user = useSelector(selectUser)
  const lock = lockOf(log, useLogRights())
  const [note] = useState(() => ({
    content: log?.Content ?? '',
    pictures: (log?.Pictures ?? []).map(ofEntry),
  }))
  const [pictures] = useState(() =>
    createLogPictures({ hierarchyId, userId: userIdOf(user), count: note.pictures.length }),
  )
  return (
    <NoteEditor
      {...screen}
      title={log?.CreateUserName ?? user?.RealName ?? ''}
      placeholder="输入现场日志"
      note={note}
      draftName={`asset log ${hierarchyId} ${log?.Id ?? 'new'}`}
      lock={lock}
      store={pictures.store}
      pictureRules={{
        max: MOST_PICTURES,
        compressImage: true,
        viewer: { type: 'assetLogPhoto', canEdit: lock === undefined },
        onRemoved: key => {
          if (pictures.forget(key)) void dispatch(deleteImages([key]))
        },
      }}
      objection={missingInLog}
      save={(written, saving) => {
        pictures.noteSaving()
        return dispatch(writeFieldLog({ hierarchyId, log }, written, saving))
      }}
    />
  )
}
