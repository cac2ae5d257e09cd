// A page hears of no screenshots, and sees no photos but those that the user picks.
export const watchScreenshots = (_onScreenshot: () => void) => () => {}
export const photoSavedSince = async (_time: number): Promise<string | null> => null
