import { useState } from 'react'
import { useSelector } from 'react-redux'
import type { Id } from '@/app/core/common/id'
import { userIdOf } from '@/app/core/session/userRecord'
import { selectUser } from '@/app/core/session/userSlice'
import { ofEntry, toEntries } from '@/app/media/pictures/ticketPicture'
import type { InspectionSubItem } from '@/app/offline/records/ticketRecords'
import { createStore } from '@/app/tickets/detail/editor/entryPictures'
import type { SceneProps } from '@/app/ui/scene/scene'
import type { Note } from '@/modules/ticket-kit/editors/noteDrafts'
import { NoteEditor } from '@/modules/ticket-kit/editors/NoteEditor'

export type Remark = Pick<InspectionSubItem, 'Comment' | 'Pictures'>

export type RemarkInputs = {
  readonly ticketId: Id
  /** Of the check that is remarked on, as its row shows it. */
  readonly remark: Remark
  /** Tells this remark from others of the order, such as "0.2". */
  readonly place: string
  /** Gets what was entered; it is saved with the inspection. */
  readonly onChange: (remark: Remark) => void
}

const PICTURES = { max: 9, compressImage: true, viewer: { canEdit: true } }

const missingIn = ({ content, pictures }: Note): string | undefined =>
  content.trim() || pictures.length > 0 ? undefined : '请填写详细说明或者上传照片'

/** A comment with pictures on one check of an inspection. */
export function RemarkPage(props: SceneProps & RemarkInputs) {
  const { navigation, route, ticketId, remark, place, onChange } = props
  const userId = userIdOf(useSelector(selectUser))
  const [note] = useState(() => ({
    content: remark.Comment ?? '',
    pictures: (remark.Pictures ?? []).map(ofEntry),
  }))
  const [store] = useState(() =>
    createStore({ ticketId, userId, prefix: 'image-ticket-inspection' }),
  )
  return (
    <NoteEditor
      {...{ navigation, route }}
      title="备注"
      placeholder="请输入备注"
      note={note}
      draftName={`remark ${ticketId} ${place}`}
      store={store}
      pictureRules={PICTURES}
      objection={missingIn}
      save={async ({ content, pictures }) => {
        onChange({ Comment: content, Pictures: toEntries(pictures) })
        return true
      }}
    />
  )
}
