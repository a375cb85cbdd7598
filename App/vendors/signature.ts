export interface Credentials {
  accessKeyId: string;
  secretKey: string;
  sessionToken?: string;
}
interface SignedRequest {
  method: string;
  host: string;
  path: string;
  body: string;
  region: string;
  service: string;
}
type Bytes = Uint8Array<ArrayBuffer>;
type Sha256 = (bytes: Bytes) => Promise<Bytes>;

const BLOCK = 64;
const encode = (text: string) => new TextEncoder().encode(text) as Bytes;
const hex = (bytes: Bytes) => Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');

function join(...parts: Bytes[]): Bytes {
  const joined = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let offset = 0;
  for (const part of parts) {
    joined.set(part, offset);
    offset += part.length;
  }
  return joined;
}

/** The phone only offers the plain digest. */
async function hmac(key: Bytes, text: string, sha256: Sha256): Promise<Bytes> {
  const block = new Uint8Array(BLOCK);
  block.set(key.length > BLOCK ? await sha256(key) : key);
  const inner = await sha256(
    join(
      block.map((byte) => byte ^ 0x36),
      encode(text),
    ),
  );
  return sha256(
    join(
      block.map((byte) => byte ^ 0x5c),
      inner,
    ),
  );
}

/** The headers with which the cloud's services know the sender: signature version 4. */
export async function signRequest(
  { method, host, path, body, region, service }: SignedRequest,
  { accessKeyId, secretKey, sessionToken }: Credentials,
  date: Date,
  sha256: Sha256,
): Promise<Record<string, string>> {
  const time = date.toISOString().replace(/[-:]|\.\d+/g, '');
  const day = time.slice(0, 8);
  const headers: Record<string, string> = { host, 'x-amz-date': time };
  if (sessionToken) headers['x-amz-security-token'] = sessionToken;

  const names = Object.keys(headers).sort();
  const signed = names.join(';');
  const lines = names.map((name) => `${name}:${headers[name]}\n`).join('');
  const hash = async (text: string) => hex(await sha256(encode(text)));
  const canonical = [method, path, '', lines, signed, await hash(body)].join('\n');

  const scope = `${day}/${region}/${service}/aws4_request`;
  let key = encode(`AWS4${secretKey}`);
  for (const part of scope.split('/')) key = await hmac(key, part, sha256);
  const signature = hex(await hmac(key, ['AWS4-HMAC-SHA256', time, scope, await hash(canonical)].join('\n'), sha256));

  // The transport writes the host itself.
  const { host: _host, ...sent } = headers;
  const credential = `Credential=${accessKeyId}/${scope}`;
  return { ...sent, Authorization: `AWS4-HMAC-SHA256 ${credential}, SignedHeaders=${signed}, Signature=${signature}` };
}
