const nothing = () => {}

/** Released builds write nothing to the console, which others on the phone can read. */
export function silenceConsole(): void {
  if (!__DEV__)
    Object.assign(console, { log: nothing, info: nothing, warn: nothing, error: nothing })
}
