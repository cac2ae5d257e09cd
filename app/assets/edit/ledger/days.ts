import dayjs from 'dayjs'

/** Days travel as "YYYY-MM-DD"; null where the ledger has none. */
const DAY = 'YYYY-MM-DD'

export const dayOf = (date: Date): string => dayjs(date).format(DAY)

export function dayIn(value: string | null | undefined): string | null {
  const day = dayjs(value ?? '')
  return day.isValid() ? day.format(DAY) : null
}

export const sayDay = (date: Date): string => dayjs(date).format('YYYY年MM月DD日')
