/** A phone's native side starts the registered component by itself. */
export function startOnPage(_key: string): void {}
