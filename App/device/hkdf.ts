/** A hash function, such as SHA-256, and how many bytes it takes at once. */
export interface Hash {
  digest: (data: Uint8Array<ArrayBuffer>) => Promise<ArrayBuffer>;
  blockSize: number;
}

const join = (...parts: Uint8Array[]) => new Uint8Array(parts.flatMap((part) => [...part]));

async function hmac({ digest, blockSize }: Hash, key: Uint8Array, data: Uint8Array) {
  const short = key.length > blockSize ? new Uint8Array(await digest(join(key))) : key;
  const padded = join(short, new Uint8Array(blockSize - short.length));
  const inner = await digest(
    join(
      padded.map((byte) => byte ^ 0x36),
      data,
    ),
  );
  return new Uint8Array(
    await digest(
      join(
        padded.map((byte) => byte ^ 0x5c),
        new Uint8Array(inner),
      ),
    ),
  );
}

/** Makes a key of this many bytes out of a shared secret (RFC 5869). */
export async function deriveKey(hash: Hash, secret: Uint8Array, salt: Uint8Array, info: Uint8Array, length: number) {
  const key = await hmac(hash, salt, secret);
  let derived = new Uint8Array();
  let last = new Uint8Array();
  for (let round = 1; derived.length < length; round++) {
    last = await hmac(hash, key, join(last, info, new Uint8Array([round])));
    derived = join(derived, last);
  }
  return derived.buffer.slice(0, length);
}
