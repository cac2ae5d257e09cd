import { emitAppEvent } from '@/app/core/common/appEvents'

let epoch = 0

/** Changes at each login and each logout: an answer asked for in an earlier one belongs to nobody here. */
export const sessionEpoch = (): number => epoch

export function beginSession(): void {
  epoch += 1
}

/** The service refuses the session of that epoch: if it is still the present one, the user must log in. */
export function tellSessionEnded(refused: number): void {
  if (refused === epoch) emitAppEvent('sessionEnded')
}
