import { CryptoDigestAlgorithm, digestStringAsync, getRandomBytes } from 'expo-crypto'

const LETTERS = '0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._'

/** A text that nobody can guess. There are 64 letters, so that each is as likely as the others. */
export const generateNonce = () => Array.from(getRandomBytes(32), (byte) => LETTERS[byte % LETTERS.length]).join('')
export const sha256ofString = (text: string) => digestStringAsync(CryptoDigestAlgorithm.SHA256, text)
