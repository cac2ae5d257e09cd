/** "blob:" is how the browser names a file that the user has picked; "data:" holds the picture itself. */
const LOCAL = /^(file:\/\/\/|assets-library:\/\/|ph:\/\/|content:\/\/|\/|blob:|data:)/

/** A file of this phone. Every other text that is not empty is a storage key. */
export const isLocalFile = (value: unknown): value is string =>
  typeof value === 'string' && LOCAL.test(value)

/** Names come from outside: one that leads out of its folder is never used as a file name. */
export const isFileName = (name: string): boolean =>
  name !== '' && !/[/\\]/.test(name) && name !== '.' && name !== '..'
