import { hmac } from '@noble/hashes/hmac'
import { md5 } from '@noble/hashes/legacy'
import { sha256 } from '@noble/hashes/sha2'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils'
import { sha256 as nativeSha256 } from '@/platform/digest'

/** The MD5 digest in lower-case hexadecimal. */
export const md5Hex = (text: string): string => bytesToHex(md5(utf8ToBytes(text)))

/** Host name, path and query of an address; not `URL`, which throws when a host was mistyped. */
const ADDRESS = /^\w+:\/\/(?:[^/?#]*@)?([^/?#:]*)[^/?#]*([^?#]*)\??([^#]*)/

function queryText(query: string): string {
  const parameters = [...new URLSearchParams(query)].filter(([, value]) => value !== 'null')
  return JSON.stringify(Object.fromEntries(parameters))
}

function signedParts(url: string, bodyText?: string) {
  const [, hostName = '', path = '', query = ''] = ADDRESS.exec(url) ?? []
  const message = hostName.toLowerCase() + path + (bodyText ?? queryText(query))
  return { key: utf8ToBytes(path), message: utf8ToBytes(message) }
}

/** The "X-Signature" header: over `bodyText`, the very text that is sent, else over the query. */
export function calcSignature(url: string, bodyText?: string): string {
  const { key, message } = signedParts(url, bodyText)
  return bytesToHex(hmac(sha256, key, message))
}

/** Of SHA-256, in bytes. */
const BLOCK = 64

/** What each of the two rounds of HMAC digests: the key, changed by the round's mask, then the text. */
function behindKey(key: Uint8Array, mask: number, text: Uint8Array): Uint8Array<ArrayBuffer> {
  const whole = new Uint8Array(BLOCK + text.length).fill(mask, 0, BLOCK)
  key.forEach((byte, place) => (whole[place] = byte ^ mask))
  whole.set(text, BLOCK)
  return whole
}

/** In characters. */
const LONG = 2 ** 16

/** The same for a body that can hold photos: `calcSignature` would take a phone seconds for each. */
export async function signWithPhotos(url: string, bodyText?: string): Promise<string> {
  if (!bodyText || bodyText.length < LONG) return calcSignature(url, bodyText)
  const { key, message } = signedParts(url, bodyText)
  const shortKey = key.length > BLOCK ? sha256(key) : key
  const inner = await nativeSha256(behindKey(shortKey, 0x36, message))
  return bytesToHex(sha256(behindKey(shortKey, 0x5c, inner)))
}

/** The "hmac" header. It covers the address from its first "/api" on, or the whole address. */
export function getUriHmac(
  url: string,
  timestamp: number,
  verb: string,
  bodyText: string = '',
): string {
  if (verb !== 'post' && verb !== 'get') return ''
  const signedUrl = url.slice(Math.max(url.indexOf('/api'), 0))
  return md5Hex(signedUrl + (verb === 'post' ? bodyText : '') + timestamp)
}
