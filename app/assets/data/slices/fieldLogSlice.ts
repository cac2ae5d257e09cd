/*
 * Holds the notes that were made at a node. The reply is brought into one shape first, so that
 * content is always a string and pictures always a list, even where the service sends null. A
 * deleted note is taken out of the held list once the service has answered, without loading the
 * list again.
 */
import { recordsIn } from '@/app/core/common/actions'
import { heldRecord } from '@/app/core/common/heldRecord'
import { sameId, type Id } from '@/app/core/common/id'
import { deleteLog, loadAssetLogs } from '@/app/assets/data/actions/nodeActions'
import type { PictureEntry } from '@/app/media/pictures/ticketPicture'

type ScenePicture = { readonly ScenePictureId: string }

type FieldLogReply = {
  readonly Id: Id
  readonly HierarchyId?: Id | null
  readonly Content?: string | null
  readonly CreateUserName?: string | null
  readonly UpdateTime?: string | null
  readonly ScenePictures?: readonly ScenePicture[] | null
}

/** What somebody has noted at a node, with pictures. */
export type FieldLog = Omit<FieldLogReply, 'ScenePictures' | 'Content'> & {
  readonly Content: string
  readonly Pictures: readonly PictureEntry[]
}

/**
 * Each picture keeps its own fields and gets its ScenePictureId a second time as PictureId, the
 * name under which a PictureEntry is identified.
 */
const toFieldLog = ({ ScenePictures, Content, ...log }: FieldLogReply): FieldLog => ({
  ...log,
  Content: Content ?? '',
  Pictures: recordsIn({ ScenePictures }, 'ScenePictures').map(picture => ({
    ...picture,
    PictureId: picture.ScenePictureId,
  })),
})

/** As the service lists them; it may have none to list. */
export const toFieldLogs = (payload: unknown): readonly FieldLog[] =>
  recordsIn({ logs: payload as readonly FieldLogReply[] | null }, 'logs').map(toFieldLog)

/** The field logs of one node. */
export const heldLogs = heldRecord(
  loadAssetLogs,
  { idOf: ({ hierarchyId }) => hierarchyId, read: toFieldLogs },
  on => [
    on(deleteLog.answered, (state, { body }) => ({
      ...state,
      record: state.record?.filter(({ Id }) => !sameId(Id, body.logId)),
    })),
  ],
)
