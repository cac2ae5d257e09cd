import type { Id } from '@/app/core/common/id'

/** Where the ledger hands out a file by its id. */
export const fileAddress = (host: string, id: Id): string =>
  `${host}/kiba-bff/bff/ledger/rest/downloadFile?id=${encodeURIComponent(id)}`
