/** Pages beside the app that the development server shows, by their path. */
export type OtherPages = Readonly<Record<string, () => Promise<unknown>>>

/** A phone's native side starts the registered component by itself. */
export function startOnPage(_key: string, _others?: OtherPages): void {}
