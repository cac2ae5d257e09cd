import {
  constants,
  createPrivateKey,
  createPublicKey,
  generateKeyPairSync,
  privateDecrypt,
  type KeyObject,
} from 'node:crypto'
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'

const FILE = join(__dirname, '.keys/password.pem')

function makeKey(): void {
  const { privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 })
  mkdirSync(dirname(FILE), { recursive: true })
  writeFileSync(FILE, privateKey.export({ type: 'pkcs8', format: 'pem' }), { mode: 0o600 })
}

let held: KeyObject | undefined

/** Made at the first start, and kept: the app's build knows its public half. */
function privateKey(): KeyObject {
  if (!held) {
    if (!existsSync(FILE)) makeKey()
    held = createPrivateKey(readFileSync(FILE))
  }
  return held
}

/** The public half as the app's settings hold it. */
export const publicPasswordKey = (): string =>
  createPublicKey(privateKey()).export({ type: 'spki', format: 'der' }).toString('base64')

/** The typed text, or null where the ciphertext was made with another key. */
export function decryptPassword(ciphertext: string): string | null {
  let block: Buffer
  try {
    // Node.js no longer takes this padding off itself.
    block = privateDecrypt(
      { key: privateKey(), padding: constants.RSA_NO_PADDING },
      Buffer.from(ciphertext, 'base64'),
    )
  } catch {
    return null
  }
  const end = block.indexOf(0, 2)
  return block[0] === 0 && block[1] === 2 && end >= 10 ? block.toString('utf8', end + 1) : null
}
