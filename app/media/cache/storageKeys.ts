/** "blob:" is how the browser names a file that the user has picked. */
const LOCAL_PREFIXES = ['file:///', 'assets-library://', 'ph://', 'content://', '/', 'blob:']

/** A file of this phone. Every other text that is not empty is a storage key. */
export const isLocalFile = (value: unknown): value is string =>
  typeof value === 'string' && LOCAL_PREFIXES.some(prefix => value.startsWith(prefix))

/** Names come from outside: one that leads out of its folder is never used as a file name. */
export const isFileName = (name: string): boolean =>
  name !== '' && !/[/\\]/.test(name) && name !== '.' && name !== '..'
