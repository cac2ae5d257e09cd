export const readClipboard = (): Promise<string> => navigator.clipboard.readText()

export const writeClipboard = (text: string): Promise<void> => navigator.clipboard.writeText(text)
