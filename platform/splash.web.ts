/** The page shows its launch picture until the app covers it. */
export const hideSplash = (): void => document.getElementById('launch')?.classList.add('still')
