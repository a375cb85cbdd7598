// The published bcrypt algorithm, as far as a PIN needs it.

const WORDS = 18 + 4 * 256;
const MAGIC = new TextEncoder().encode('OrpheanBeholderScryDoubt');
const DIGITS = './ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789';

/** The first binary digits of pi behind the point: the cipher begins with them. */
function piWords(): Int32Array {
  const bits = BigInt(WORDS * 32);
  // Spare binary digits at the end take up the rounding of the many divisions and are shifted away
  // afterwards.
  const spare = 64n;
  // The arctangent of 1/x as a whole number scaled by 2^(bits + spare). Dividing by -(x * x) flips
  // the sign of each term, and the loop ends when the power has shrunk to 0.
  const arctan = (x: bigint) => {
    let power = (1n << (bits + spare)) / x;
    let sum = power;
    for (let n = 3n; power; n += 2n) {
      power /= -(x * x);
      sum += power / n;
    }
    return sum;
  };
  const pi = (16n * arctan(5n) - 4n * arctan(239n)) >> spare;
  // The mask drops the 3 before the point. The padding keeps leading zeros, so that each word is
  // exactly 8 hex digits.
  const digits = (pi & ((1n << bits) - 1n)).toString(16).padStart(WORDS * 8, '0');
  return Int32Array.from({ length: WORDS }, (_, index) => Number.parseInt(digits.slice(index * 8, index * 8 + 8), 16));
}
let startWords: Int32Array | undefined;

class Blowfish {
  /** 18 words of the key schedule, then four tables of 256. */
  private readonly words: Int32Array;
  left = 0;
  right = 0;

  constructor() {
    startWords ??= piWords();
    // Worked out once and then copied, because expand overwrites the words of its cipher.
    this.words = startWords.slice();
  }

  private word(index: number) {
    return this.words[index] as number;
  }

  private mix(x: number) {
    // `>>>` keeps the index between 0 and 255 for a negative x, too. The tables begin at 18, 274,
    // 530 and 786.
    const [a, b] = [this.word(18 + (x >>> 24)), this.word(274 + ((x >>> 16) & 255))];
    return (((a + b) ^ this.word(530 + ((x >>> 8) & 255))) + this.word(786 + (x & 255))) | 0;
  }

  encrypt() {
    let [left, right] = [this.left ^ this.word(0), this.right];
    // Two rounds a pass, with the sides taking turns instead of being swapped. Word 0 is used
    // before the loop, 1 to 16 in it and 17 after it.
    for (let round = 1; round <= 16; round += 2) {
      right ^= this.mix(left) ^ this.word(round);
      left ^= this.mix(right) ^ this.word(round + 1);
    }
    this.left = right ^ this.word(17);
    this.right = left;
  }

  expand(key: Uint8Array, salt?: Uint8Array) {
    // Reads the bytes as an endless ring, four to a word, high byte first. The PIN 1234 with its
    // closing zero gives 0x31323334, then 0x00313233.
    const nextOf = (bytes: Uint8Array) => {
      let at = 0;
      return () => {
        let word = 0;
        for (let count = 0; count < 4; count++) word = (word << 8) | (bytes[at++ % bytes.length] as number);
        return word;
      };
    };
    const nextKey = nextOf(key);
    const nextSalt = salt ? nextOf(salt) : () => 0;
    for (let index = 0; index < 18; index++) this.words[index] = this.word(index) ^ nextKey();
    this.left = 0;
    this.right = 0;
    // Each result replaces the next two words and is also the input of the next pass, so the order
    // of the 521 passes matters.
    for (let index = 0; index < WORDS; index += 2) {
      this.left ^= nextSalt();
      this.right ^= nextSalt();
      this.encrypt();
      this.words[index] = this.left;
      this.words[index + 1] = this.right;
    }
  }
}

function toText(bytes: Uint8Array): string {
  let text = '';
  for (let at = 0; at < bytes.length; at += 3) {
    const group = ((bytes[at] ?? 0) << 16) | ((bytes[at + 1] ?? 0) << 8) | (bytes[at + 2] ?? 0);
    // A last group of one byte gives 2 digits, one of two bytes gives 3. So 16 bytes of salt
    // become 22 digits and 23 bytes of hash become 31.
    const length = Math.min(4, bytes.length - at + 1);
    for (let digit = 0; digit < length; digit++) text += DIGITS[(group >>> (18 - 6 * digit)) & 63];
  }
  return text;
}

function toBytes(text: string, length: number): Uint8Array {
  const bytes = new Uint8Array(length);
  let [buffer, bits, at] = [0, 0, 0];
  for (const digit of text) {
    buffer = ((buffer << 6) | DIGITS.indexOf(digit)) & 0xffff;
    bits += 6;
    // 22 digits hold 132 bits, and 16 bytes take 128 of them; the last 4 are left over.
    if (bits < 8 || at === length) continue;
    bits -= 8;
    bytes[at++] = buffer >>> bits;
  }
  return bytes;
}

export function bcrypt(text: string, salt: Uint8Array, cost: number, version = '2b'): string {
  // The closing zero is part of the key. 72 bytes are the 18 words that expand mixes in; what lies
  // beyond is cut off.
  const key = new TextEncoder().encode(`${text}\0`).slice(0, 72);
  const cipher = new Blowfish();
  cipher.expand(key, salt);
  // Each step of `cost` doubles the work: 10 means 1024 rounds.
  for (let round = 2 ** cost; round > 0; round--) {
    cipher.expand(key);
    cipher.expand(salt);
  }
  // A copy, since the blocks are encrypted in place and MAGIC must stay as it is for the next
  // call.
  const hash = new DataView(MAGIC.slice().buffer);
  for (let at = 0; at < MAGIC.length; at += 8) {
    cipher.left = hash.getInt32(at);
    cipher.right = hash.getInt32(at + 4);
    for (let round = 0; round < 64; round++) cipher.encrypt();
    hash.setInt32(at, cipher.left);
    hash.setInt32(at + 4, cipher.right);
  }
  const digits = toText(new Uint8Array(hash.buffer, 0, MAGIC.length - 1));
  return `$${version}$${String(cost).padStart(2, '0')}$${toText(salt)}${digits}`;
}

/** False for a text that is no hash. */
export function matchesBcrypt(text: string, hash: string): boolean {
  // Without a match the empty list leaves all parts undefined, and the answer is false before
  // anything is computed. Otherwise the text is hashed with the version, cost and salt found here,
  // and the whole strings are compared.
  const [, version, cost, salt] = /^\$(2[aby])\$(\d\d)\$([./A-Za-z0-9]{22})[./A-Za-z0-9]{31}$/.exec(hash) ?? [];
  return !!version && !!salt && bcrypt(text, toBytes(salt, 16), Number(cost), version) === hash;
}
