import type { TicketPicture } from '@/app/media/pictures/ticketPicture'
import type { LogPicture } from '@/app/tickets/service/model/serviceRecords'

/** Without `null` among the pictures, which would blank the page. */
export const tilesOf = (pictures?: readonly LogPicture[] | null): readonly TicketPicture[] =>
  (pictures ?? []).filter(Boolean).map(toTile)

export const toTile = (picture: LogPicture): TicketPicture =>
  typeof picture === 'string'
    ? { key: picture }
    : { key: picture.PictureId, uri: picture.uri ?? undefined }

export const ofTile = ({ key = '', uri }: TicketPicture): LogPicture =>
  uri ? { PictureId: key, uri } : key
