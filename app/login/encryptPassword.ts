import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils'
import { randomBytes } from '@/platform/random'

const toNumber = (bytes: Uint8Array) => BigInt(`0x${bytesToHex(bytes)}`)

/** The content of the first DER element, and what follows the element. */
function readDer(bytes: Uint8Array) {
  const length = bytes[1] ?? 0
  const start = length < 0x80 ? 2 : 2 + (length & 0x7f)
  const end = start + (length < 0x80 ? length : Number(toNumber(bytes.subarray(2, start))))
  return { content: bytes.subarray(start, end), rest: bytes.subarray(end) }
}

/** Reads a SubjectPublicKeyInfo: the algorithm, then a bit string that holds both numbers. */
function parseKey(key: string) {
  const der = Uint8Array.from(atob(key), character => character.charCodeAt(0))
  const afterAlgorithm = readDer(readDer(der).content).rest
  const unusedBits = 1
  const numbers = readDer(readDer(afterAlgorithm).content.subarray(unusedBits)).content
  const { content: modulus, rest } = readDer(numbers)
  return { modulus: toNumber(modulus), exponent: toNumber(readDer(rest).content) }
}

function power(base: bigint, exponent: bigint, modulus: bigint): bigint {
  let result = 1n
  for (let square = base, left = exponent; left > 0n; left >>= 1n) {
    if (left & 1n) result = (result * square) % modulus
    square = (square * square) % modulus
  }
  return result
}

/** A zero ends the padding, so there is none in it. */
function makePadding(length: number): Uint8Array {
  const bytes = randomBytes(2 * length).filter(byte => byte !== 0)
  if (bytes.length < length) throw new Error('The random source is broken.')
  return bytes.subarray(0, length)
}

const MIN_PADDING = 8

/**
 * Encrypts a text for the holder of an RSA key (PKCS#1 v1.5, Base64), as the service expects it.
 * Answers null for a text that is too long for the key.
 */
export function encryptPassword(password: string, key: string): string | null {
  const { modulus, exponent } = parseKey(key)
  const size = Math.ceil(modulus.toString(16).length / 2)
  const text = utf8ToBytes(password)
  const padding = size - text.length - 3
  if (padding < MIN_PADDING) return null
  const block = Uint8Array.of(0, 2, ...makePadding(padding), 0, ...text)
  const cipher = power(toNumber(block), exponent, modulus)
    .toString(16)
    .padStart(2 * size, '0')
  return btoa(String.fromCharCode(...hexToBytes(cipher)))
}
