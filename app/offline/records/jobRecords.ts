import type { JobPicture } from '@/app/media/pictures/ticketPicture'

/**
 * The checklist of an inspection or a maintenance. It goes back to the service whole, with the
 * fields that are not named here.
 */
export type JobFlow = {
  readonly id: number
  readonly name?: string
  readonly mainItems?: readonly JobMainItem[] | null
}

export type JobMainItem = {
  readonly id: number
  readonly name?: string
  readonly subItems?: readonly JobSubItem[] | null
  readonly exception?: true | null
}

export type JobSubItem = {
  readonly name?: string
  readonly content?: string
  /** 1 is judged, 2 read from a meter. The service writes either name. */
  readonly valueType?: number | null
  readonly typeValue?: number | null
  /** A judgement may come as text, too. */
  readonly result?: boolean | string | null
  readonly unit?: string | null
  readonly minValue?: number | null
  readonly maxValue?: number | null
  readonly comment?: string | null
  readonly pictures?: readonly JobPicture[] | null
  readonly exception?: boolean | null
}

/** The customer's signature. */
export type SignInfo = {
  readonly ticketId: string
  /** A storage key, or the picture itself as a "data:" address. */
  readonly signFilePath: string
  readonly signTime: string
  readonly signUserId: number
  readonly signUserName?: string
}
