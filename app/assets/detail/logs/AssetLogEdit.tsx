import { useState } from 'react'
import { useSelector } from 'react-redux'
import { deleteImages } from '@/app/assets/data/actions/imageActions'
import type { FieldLog } from '@/app/assets/data/slices/fieldLogSlice'
import type { Id } from '@/app/core/common/id'
import { useAppDispatch } from '@/app/core/common/store'
import { userIdOf } from '@/app/core/session/userRecord'
import { selectUser } from '@/app/core/session/userSlice'
import { EntryEditor, type Entry } from '@/app/tickets/detail/editor/EntryEditor'
import { earlier } from '@/app/tickets/detail/editor/saveEntry'
import type { SceneProps } from '@/app/ui/scene/scene'
import { lockOf } from './fieldLogRules'
import { askFieldLogs, writeFieldLog } from './fieldLogWrites'
import { createLogPictures } from './logPictures'
import { useLogRights } from './useLogRights'

export type AssetLogInputs = {
  readonly hierarchyId: Id
  /** Without one, a new log is written. */
  readonly log?: FieldLog
}

const MOST_PICTURES = 100

const missingIn = ({ text, pictures }: Entry): string | undefined =>
  text || pictures.length > 0 ? undefined : '请填写日志内容或上传照片'

/** Writes a field log of a node, or shows one, which its author can change. */
export function AssetLogEdit({ hierarchyId, log, ...screen }: SceneProps & AssetLogInputs) {
  const dispatch = useAppDispatch()
  const user = useSelector(selectUser)
  const lock = lockOf(log, useLogRights())
  const [entry] = useState(() => ({ text: log?.Content ?? '', pictures: log?.Pictures ?? [] }))
  const [before] = useState(() => earlier(askFieldLogs(hierarchyId)))
  const [pictures] = useState(() =>
    createLogPictures({ hierarchyId, userId: userIdOf(user), count: entry.pictures.length }),
  )
  return (
    <EntryEditor
      {...screen}
      title={log?.CreateUserName ?? user?.RealName ?? ''}
      placeholder="输入现场日志"
      entry={entry}
      draftName={`asset log ${hierarchyId} ${log?.Id ?? 'new'}`}
      lock={lock}
      album={{
        store: pictures.store,
        max: MOST_PICTURES,
        viewer: { type: 'assetLogPhoto', canEdit: lock === undefined },
        onRemoved: key => {
          if (pictures.forget(key)) void dispatch(deleteImages([key]))
        },
      }}
      objection={missingIn}
      save={written => {
        pictures.noteSaving()
        return dispatch(writeFieldLog({ hierarchyId, log, before }, written))
      }}
    />
  )
}
