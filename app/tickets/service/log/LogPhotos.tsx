import type { Id } from '@/app/core/common/id'
import type { LogPicture } from '@/app/tickets/service/model/serviceRecords'
import { PictureEditor } from '@/modules/ticket-kit/media/PictureEditor'
import { ofTile, toTile } from './logPictures'
import { useLogPictures } from './useLogPictures'

const MOST_PICTURES = 9

type Props = {
  readonly ticketId: Id
  readonly start: readonly LogPicture[]
  readonly onChange: (pictures: readonly LogPicture[], isComplete: boolean) => void
}

/** The photos of an inspection log: a tap looks closer, a long press removes, the last cell adds. */
export function LogPhotos({ ticketId, start, onChange }: Props) {
  const list = useLogPictures({
    ticketId,
    start: start.map(toTile),
    onChange: (stored, isStored) => onChange(stored.map(ofTile), isStored),
  })
  return (
    <PictureEditor
      list={list}
      max={MOST_PICTURES}
      compressImage
      viewer={{ type: 'servicePhoto', canEdit: false }}
    />
  )
}
