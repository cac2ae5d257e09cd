import * as Clipboard from 'expo-clipboard'

export const readClipboard = (): Promise<string> => Clipboard.getStringAsync()

export async function writeClipboard(text: string): Promise<void> {
  await Clipboard.setStringAsync(text)
}
