import type { Id } from '@/app/core/common/id'
import { readClipboard, writeClipboard } from '@/platform/clipboard'
import { randomBytes } from '@/platform/random'
import { settings } from '@/platform/settings'
import { customerOperations } from './secureStoreCustomer'
import { getItem, heldItem, parseRecord, removeItem, setItem } from './secureStoreItems'

/** The service's user as it was stored; older records have `id` instead of `Id`. */
export type StoredUser = {
  readonly Id?: Id
  readonly id?: Id
  readonly [field: string]: unknown
}

const user = heldItem<StoredUser>('USERINFO', parseRecord)
const serverHost = heldItem<string>('OSSHOST', String)
const deviceId = heldItem<string>('DEVICEKEY', String)
/** A logout removes it without waiting for a read: the app may be closed right after. */
const sessionToken = heldItem<string>('TOKENKEY', String)

/** A demonstration login leaves nothing on the device. */
let demoToken: string | null = null
let jwt: string | null = null
let hasAgreed: boolean | undefined

/** Uniformly distributed from 0 up to, but without, 1; fit for ids that nobody may guess. */
export const newRandom = (): number =>
  randomBytes(4).reduce((fraction, byte) => (fraction + byte) / 256, 0)

const newDeviceId = (): string =>
  Array.from({ length: 32 }, () => '0123456789ABCDEF'[Math.floor(newRandom() * 16)]).join('')

/** The app's small lasting values, kept where only this app on this device can read them. */
export const secureStore = {
  getItem,
  setItem,
  removeItem,

  /** The session token is the text of the cookie that the login answered. */
  setToken(token: string, apiToken?: string | null, isDemo = false): Promise<void> {
    demoToken = isDemo ? token : null
    if (isDemo) return Promise.resolve()
    jwt = apiToken ?? null
    // Without a new one, the last user's must not stay.
    void (jwt === null ? removeItem('JWTTOKENKEY') : setItem('JWTTOKENKEY', jwt))
    return sessionToken.write(token, token)
  },
  getToken: async (): Promise<string | null> => demoToken ?? sessionToken.read(),
  getJwtToken: async (): Promise<string | null> => jwt ?? getItem('JWTTOKENKEY'),
  /** The token at once, for pictures that are loaded with a "Cookie" header. */
  getOssToken: (): string => demoToken ?? sessionToken.peek() ?? '',
  removeToken(): Promise<void> {
    demoToken = null
    jwt = null
    return sessionToken.remove()
  },
  getIsDemoToken: (): boolean => demoToken !== null,
  getIsEncryptData: async (): Promise<boolean> => false,

  /** Answers what is known now; the callback gets the stored host, read if need be. */
  getOssBucket(callback?: (host: string) => void): string {
    const held = serverHost.peek()
    if (held) callback?.(held)
    else void serverHost.read().then(stored => callback?.(stored || settings.productionHost))
    return held || settings.productionHost
  },
  setOssBucket: (host: string): Promise<void> => serverHost.write(host, host),

  setUser: (json: string): Promise<void> => user.write(parseRecord(json), json),
  /** Answers what is known now; the callback gets the record, read if need be. */
  getUser(callback?: (record: StoredUser | null) => void): StoredUser | null {
    const held = user.peek()
    if (held) callback?.(held)
    else if (callback) void user.read().then(callback)
    return held
  },
  getName: (): Promise<string | null> => getItem('USERNAMEKEY'),
  setName: (name: string): Promise<void> => setItem('USERNAMEKEY', name),
  removeName: (): Promise<void> => removeItem('USERNAMEKEY'),

  ...customerOperations,

  /** The service knows this installation by it until the next logout. */
  async getDeviceId(): Promise<string> {
    // Another caller may have made one while both were waiting.
    const known = (await deviceId.read()) ?? deviceId.peek()
    if (known !== null) return known
    const id = newDeviceId()
    void deviceId.write(id, id)
    return id
  },
  removeDeviceId: deviceId.remove,

  async privacyState(): Promise<boolean> {
    hasAgreed = (await getItem('agreePrivacy')) === 'agree'
    return hasAgreed
  },
  /** The last answer of `privacyState`, at once; undefined before the first. */
  heldPrivacyState: (): boolean | undefined => hasAgreed,
  agreePrivacy(): Promise<void> {
    hasAgreed = true
    return setItem('agreePrivacy', 'agree')
  },

  initEncVersion: (): Promise<void> => setItem('ENCRYPTKEY', '1000'),

  /** No hierarchy is kept here: the `common` slice holds it. */
  getHierarchyList: (_type?: number): readonly never[] => [],

  encodeId: (id: number): string => id.toString(16),
  decodeId: (text: string): number => parseInt(text, 16),

  getClipboardContent(callback: (text: string) => void): void {
    void readClipboard().then(callback)
  },
  emptyClipboardContent: (): Promise<void> => writeClipboard(''),
}
