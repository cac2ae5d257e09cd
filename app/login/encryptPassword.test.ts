/*
 * Encrypts with a fresh RSA key and undoes it with the private one, to compare the whole padded
 * block byte by byte. That works because the random source is mocked with a counting sequence, set
 * again before each test, so the padding can be foretold.
 */
import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto'
import { randomBytes } from '@/platform/random'
import { encryptPassword } from './encryptPassword'

jest.mock('@/platform/random')

const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 })
const KEY = publicKey.export({ type: 'spki', format: 'der' }).toString('base64')

/** The whole block: Node.js no longer takes this padding off itself. */
const decrypt = (ciphertext: string | null) => [
  ...privateDecrypt(
    { key: privateKey, padding: constants.RSA_NO_PADDING },
    Buffer.from(ciphertext!, 'base64'),
  ),
]

beforeEach(() => {
  // 251, 252, … 255, 0, 1, 2, …
  const count = (length: number) => Uint8Array.from({ length }, (_, index) => 251 + index)
  // The typed array wraps at 256, so the sixth byte is a zero that the padding has to skip.
  jest.mocked(randomBytes).mockImplementation(count)
})

test('the service gets the text behind a padding from the secure source, without a zero', () => {
  const text = [...Buffer.from('Ampère#2025 密')]
  // The block has 256 bytes: 248 are left after the three fixed ones and 251 to 255.
  const fromOne = Array.from({ length: 248 - text.length }, (_, index) => index + 1)
  const padding = [251, 252, 253, 254, 255, ...fromOne]

  const ciphertext = encryptPassword('Ampère#2025 密', KEY)
  // 256 bytes make 344 Base64 characters.
  expect(ciphertext).toHaveLength(344)
  expect(decrypt(ciphertext)).toEqual([0, 2, ...padding, 0, ...text])
})

test('a text that leaves no room for the padding is not encrypted', () => {
  // 256 - 3 - 245 leaves 8 bytes of padding, the least allowed; one more character leaves 7.
  expect(decrypt(encryptPassword('x'.repeat(245), KEY)).slice(-245)).toEqual(Array(245).fill(120))
  expect(encryptPassword('x'.repeat(246), KEY)).toBeNull()
})

test('nothing is encrypted without a key, or with a source that gives no random bytes', () => {
  expect(() => encryptPassword('secret', '')).toThrow()
  // Zeros are filtered out, so too few bytes remain and makePadding throws.
  jest.mocked(randomBytes).mockImplementation(length => new Uint8Array(length))
  expect(() => encryptPassword('secret', KEY)).toThrow()
})
