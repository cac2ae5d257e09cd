import { hmac } from '@noble/hashes/hmac'
import { md5 } from '@noble/hashes/legacy'
import { sha256 } from '@noble/hashes/sha2'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils'

/** The MD5 digest in lower-case hexadecimal. */
export const md5Hex = (text: string): string => bytesToHex(md5(utf8ToBytes(text)))

/** Host name, path and query of an address; not `URL`, which throws when a host was mistyped. */
const ADDRESS = /^\w+:\/\/(?:[^/?#]*@)?([^/?#:]*)[^/?#]*([^?#]*)\??([^#]*)/

function queryText(query: string): string {
  const parameters = [...new URLSearchParams(query)].filter(([, value]) => value !== 'null')
  return JSON.stringify(Object.fromEntries(parameters))
}

/** The "X-Signature" header: over `bodyText`, the very text that is sent, else over the query. */
export function calcSignature(url: string, bodyText?: string): string {
  const [, hostName = '', path = '', query = ''] = ADDRESS.exec(url) ?? []
  const message = hostName.toLowerCase() + path + (bodyText ?? queryText(query))
  return bytesToHex(hmac(sha256, utf8ToBytes(path), utf8ToBytes(message)))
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
