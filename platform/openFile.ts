import { Platform } from 'react-native'
import { copyFile, localAddress, temporaryPath } from './files'

/** The other app may read this one file, and stands beside ours: we don't wait for its end. */
const READ_IN_OWN_TASK = 0x10000001

async function openOnAndroid(path: string, type: string): Promise<void> {
  const { getContentUriAsync } = await import('expo-file-system/legacy')
  const { startActivityAsync } = await import('expo-intent-launcher')
  await startActivityAsync('android.intent.action.VIEW', {
    data: await getContentUriAsync(path),
    // Without a type, the user chooses among all apps that show files.
    type: type.includes('/') ? type : '*/*',
    flags: READ_IN_OWN_TASK,
  })
}

/** iPhones know a file by the ending of its name, and a storage key may have none. */
async function withEnding(path: string, extension: string): Promise<string> {
  if (/\.\w{2,5}$/.test(path) || !/^\w+$/.test(extension)) return path
  const copy = temporaryPath(`file.${extension}`)
  await copyFile(path, copy)
  return copy
}

/**
 * Hands a local file to the app that the phone has for its type; rejects when there is none.
 * iPhones offer all that take it in their share sheet.
 */
export async function openFile(path: string, type: string, extension: string): Promise<void> {
  const file = localAddress(path)
  if (Platform.OS === 'android') return openOnAndroid(file, type)
  const { shareAsync } = await import('expo-sharing')
  await shareAsync(await withEnding(file, extension))
}
