// The browser shows no launch picture of its own.
export const keepSplash = (): void => {}
export const hideSplash = (): void => {}
