/** `ticketType` of stocktakings: of everything at a site, and of samples. */
export const TYPES = [11, 12] as const

/** `assetPointCheckState` */
export const CHECK = { open: 1, found: 2, lost: 3, gained: 4 } as const

/** `deviceStatus` of a device in the ledger. */
export const IN_USE = 0
export const MISSING = 1
export const RETIRED = 5
