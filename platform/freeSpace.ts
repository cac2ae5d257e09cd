import { getFreeDiskStorageAsync } from 'expo-file-system/legacy'

/** In bytes, where the app keeps its files. */
export const freeSpace = (): Promise<number> => getFreeDiskStorageAsync()
