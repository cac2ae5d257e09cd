import { CryptoDigestAlgorithm, digest } from 'expo-crypto'

/** By the phone itself, which takes milliseconds for a photo; in JavaScript it takes seconds. */
export const sha256 = async (bytes: Uint8Array<ArrayBuffer>): Promise<Uint8Array> =>
  new Uint8Array(await digest(CryptoDigestAlgorithm.SHA256, bytes))
