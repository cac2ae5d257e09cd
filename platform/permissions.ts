const library = () => import('expo-media-library')

/** Whether the app may read the phone's photos, or those that the user has selected for it. */
export async function mayReadPhotos(): Promise<boolean> {
  return (await (await library()).getPermissionsAsync(false, ['photo'])).granted
}

/** Shows the system's question, unless it was answered for good. */
export async function askToReadPhotos(): Promise<boolean> {
  return (await (await library()).requestPermissionsAsync(false, ['photo'])).granted
}
