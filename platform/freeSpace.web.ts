/** In bytes: what the browser still grants to this page. */
export async function freeSpace(): Promise<number> {
  const { quota = 0, usage = 0 } = await navigator.storage.estimate()
  return quota - usage
}
