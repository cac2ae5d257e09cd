/** Opens the phone's share sheet for a local file; done when the user has left it. */
export async function shareFile(address: string): Promise<void> {
  const { shareAsync } = await import('expo-sharing')
  await shareAsync(address)
}
