import { hmac } from '@noble/hashes/hmac'
import { md5 } from '@noble/hashes/legacy'
import { sha256 } from '@noble/hashes/sha2'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils'
import { AppState } from 'react-native'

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

/** Lets taps through. Once the app is left there are none, and Android stops its timers. */
async function letTapsThrough(): Promise<void> {
  if (AppState.currentState === 'background') return
  await new Promise<void>(resolve => {
    const leaving = AppState.addEventListener('change', end)
    setTimeout(end, 0)
    function end() {
      leaving.remove()
      resolve()
    }
  })
}

/** In bytes. A phone needs less than a tenth of a second for as many. */
const PIECE = 2 ** 16

/** The same where the body can hold a photo, which takes a phone seconds: the app goes on meanwhile. */
export async function signInPieces(url: string, bodyText?: string): Promise<string> {
  const { key, message } = signedParts(url, bodyText)
  const signature = hmac.create(sha256, key)
  for (let start = 0; start < message.length; start += PIECE) {
    if (start > 0) await letTapsThrough()
    signature.update(message.subarray(start, start + PIECE))
  }
  return bytesToHex(signature.digest())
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
