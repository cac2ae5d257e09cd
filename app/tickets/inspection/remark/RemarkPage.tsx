import { useState } from 'react'
import { useSelector } from 'react-redux'
import type { Id } from '@/app/core/common/id'
import { userIdOf } from '@/app/core/session/userRecord'
import { selectUser } from '@/app/core/session/userSlice'
import type { InspectionSubItem } from '@/app/offline/records/ticketRecords'
import { EntryEditor, type Entry } from '@/app/tickets/detail/editor/EntryEditor'
import { createStore } from '@/app/tickets/detail/editor/entryPictures'
import type { SceneProps } from '@/app/ui/scene/scene'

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

const MOST_PICTURES = 9

const missingIn = ({ text, pictures }: Entry): string | undefined =>
  text.trim() || pictures.length > 0 ? undefined : '请填写详细说明或者上传照片'

/** A comment with pictures on one check of an inspection. */
export function RemarkPage(props: SceneProps & RemarkInputs) {
  const { navigation, route, ticketId, remark, place, onChange } = props
  const userId = userIdOf(useSelector(selectUser))
  const [entry] = useState({ text: remark.Comment ?? '', pictures: remark.Pictures ?? [] })
  const [store] = useState(() =>
    createStore({ ticketId, userId, prefix: 'image-ticket-inspection' }),
  )
  return (
    <EntryEditor
      {...{ navigation, route }}
      title="备注"
      placeholder="请输入备注"
      entry={entry}
      draftName={`remark ${ticketId} ${place}`}
      album={{ store, max: MOST_PICTURES }}
      objection={missingIn}
      save={async ({ text, pictures }) => {
        onChange({ Comment: text, Pictures: pictures })
        return true
      }}
    />
  )
}
