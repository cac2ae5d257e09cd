// Secrets lie encrypted in the browser's database, under a key that no script can export.
const DATABASE = 'secrets'
const STORE = 'items'
/**
 * The key lies in the same store as the secrets, so no secret may be written under this name.
 */
const KEY_ID = ' key'

type Sealed = { readonly iv: Uint8Array<ArrayBuffer>; readonly data: ArrayBuffer }

function settled<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
}

function openDatabase(): Promise<IDBDatabase> {
  const request = indexedDB.open(DATABASE, 1)
  request.onupgradeneeded = () => request.result.createObjectStore(STORE)
  return settled(request)
}

// The start waits for what lies in it: it opens while the rest of the code still loads.
let opened = openDatabase()

async function items(mode: IDBTransactionMode): Promise<IDBObjectStore> {
  // A failed opening is tried again, and the new attempt replaces the failed one for later
  // callers.
  const database = await opened.catch(() => (opened = openDatabase()))
  return database.transaction(STORE, mode).objectStore(STORE)
}

async function makeKey(): Promise<CryptoKey> {
  const held = await settled<CryptoKey | undefined>((await items('readonly')).get(KEY_ID))
  if (held) return held
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ])
  // A transaction of its own: the one that looked for the key has ended by the time a new key is
  // generated.
  await settled((await items('readwrite')).put(key, KEY_ID))
  return key
}

let sealingKey: Promise<CryptoKey> | undefined
/**
 * Calls that overlap share one promise. Otherwise each could make a key, and what was sealed with
 * the overwritten one could not be read again.
 */
const getKey = () => (sealingKey ??= makeKey())

export async function readSecret(key: string): Promise<string | null> {
  const sealed = await settled<Sealed | undefined>((await items('readonly')).get(key))
  if (!sealed) return null
  const plain = await crypto.subtle.decrypt(
    { name: 'AES-GCM', iv: sealed.iv },
    await getKey(),
    sealed.data,
  )
  return new TextDecoder().decode(plain)
}

export async function writeSecret(key: string, value: string): Promise<void> {
  // AES-GCM must not use an iv twice with the same key, so each write draws a new one and stores
  // it beside the data for reading.
  const iv = crypto.getRandomValues(new Uint8Array(12))
  const text = new TextEncoder().encode(value)
  const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await getKey(), text)
  // The store is asked for only after the encryption, because a transaction closes itself while
  // other work is awaited.
  await settled((await items('readwrite')).put({ iv, data } satisfies Sealed, key))
}

export async function removeSecret(key: string): Promise<void> {
  await settled((await items('readwrite')).delete(key))
}
