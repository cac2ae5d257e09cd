let epoch = 0

/** Changes at each login and each logout: an answer asked for in an earlier one belongs to nobody here. */
export const sessionEpoch = (): number => epoch

export function beginSession(): void {
  epoch += 1
}
