/**
 * Computes SHA-256 digests, through Web Crypto where the page has it and in plain arithmetic
 * otherwise. The round constants are derived from primes once, when the module loads. Text becomes
 * UTF-8 bytes, then a 32-byte digest, then 64 hex digits.
 */
const ROUNDS = 64

const isPrime = (n: number) => {
  for (let divisor = 2; divisor * divisor <= n; divisor++) if (n % divisor === 0) return false
  return true
}
/**
 * The 64th prime is 311, so the numbers 0 to 311 yield exactly one prime per round.
 */
const primes = Array.from({ length: 312 }, (_, n) => n).filter((n) => n > 1 && isPrime(n))
const fraction = (root: number) => ((root - Math.floor(root)) * 2 ** 32) | 0
const START = primes.slice(0, 8).map((prime) => fraction(Math.sqrt(prime)))
const K = primes.slice(0, ROUNDS).map((prime) => fraction(Math.cbrt(prime)))

const turn = (word: number, bits: number) => (word >>> bits) | (word << (32 - bits))

/** For pages of a local network: without https the browser has no digest of its own. */
export function plainSha256(bytes: Uint8Array): Uint8Array {
  // Leaves room for the 0x80 marker and the 8-byte length: 55 bytes still fit one block of 64, 56
  // need two.
  const padded = new Uint8Array(((bytes.length + 8) >> 6) * 64 + 64)
  padded.set(bytes)
  padded[bytes.length] = 0x80
  const view = new DataView(padded.buffer)
  // The length counts bits in 64 bits, high word first: bytes / 2 ** 29 equals bits / 2 ** 32.
  view.setUint32(padded.length - 8, Math.floor(bytes.length / 2 ** 29))
  view.setUint32(padded.length - 4, bytes.length << 3)

  // A copy, since the blocks add to it and the next call needs `START` unchanged.
  const state = [...START]
  const w = new Int32Array(ROUNDS)
  for (let block = 0; block < padded.length; block += 64) {
    let [a, b, c, d, e, f, g, h] = state as [number, number, number, number, number, number, number, number]
    for (let i = 0; i < ROUNDS; i++) {
      if (i < 16) w[i] = view.getInt32(block + i * 4)
      else {
        const [x, y] = [w[i - 15]!, w[i - 2]!]
        const s0 = turn(x, 7) ^ turn(x, 18) ^ (x >>> 3)
        const s1 = turn(y, 17) ^ turn(y, 19) ^ (y >>> 10)
        // Storing into the `Int32Array` wraps the sum to 32 bits.
        w[i] = w[i - 16]! + s0 + w[i - 7]! + s1
      }
      const t1 = (h + (turn(e, 6) ^ turn(e, 11) ^ turn(e, 25)) + ((e & f) ^ (~e & g)) + K[i]! + w[i]!) | 0
      const t2 = ((turn(a, 2) ^ turn(a, 13) ^ turn(a, 22)) + ((a & b) ^ (a & c) ^ (b & c))) | 0
      ;[h, g, f, e, d, c, b, a] = [g, f, e, (d + t1) | 0, c, b, a, (t1 + t2) | 0]
    }
    ;[a, b, c, d, e, f, g, h].forEach((value, i) => (state[i] = (state[i]! + value) | 0))
  }
  const digest = new DataView(new ArrayBuffer(32))
  state.forEach((word, i) => digest.setInt32(i * 4, word))
  return new Uint8Array(digest.buffer)
}

/** SHA-256 of a text in lower-case hex. */
export async function sha256(text: string) {
  const bytes = new TextEncoder().encode(text)
  const digest = crypto.subtle ? new Uint8Array(await crypto.subtle.digest('SHA-256', bytes)) : plainSha256(bytes)
  // Padding keeps leading zeros: 10 becomes "0a".
  return Array.from(digest, (n) => n.toString(16).padStart(2, '0')).join('')
}
