import * as SecureStore from 'expo-secure-store'

// Readable while the phone is locked, and never carried to another phone.
const OPTIONS = { keychainAccessible: SecureStore.ALWAYS_THIS_DEVICE_ONLY }

export const readSecret = (key: string): Promise<string | null> =>
  SecureStore.getItemAsync(key, OPTIONS)

export const writeSecret = (key: string, value: string): Promise<void> =>
  SecureStore.setItemAsync(key, value, OPTIONS)

export const removeSecret = (key: string): Promise<void> =>
  SecureStore.deleteItemAsync(key, OPTIONS)
