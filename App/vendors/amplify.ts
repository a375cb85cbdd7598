import { CryptoDigestAlgorithm, digest, randomUUID } from 'expo-crypto';
import { environment } from '../core/environment.ts';
import { deviceInfo } from '../device/info';
import { createBatch, postJson } from './batch.ts';
import { type Credentials, signRequest } from './signature.ts';

const REGION = 'us-east-1';
const IDENTITY_HOST = `cognito-identity.${REGION}.amazonaws.com`;
const ANALYTICS_HOST = `pinpoint.${REGION}.amazonaws.com`;
const { amplifyPoolId, amplifyAppId } = environment;

interface SearchEvent {
  EventType: string;
  Timestamp: string;
  Attributes: Record<string, string>;
}

const sha256 = async (bytes: Uint8Array<ArrayBuffer>) =>
  new Uint8Array(await digest(CryptoDigestAlgorithm.SHA256, bytes));

async function askIdentity(operation: string, body: object) {
  const response = await postJson(`https://${IDENTITY_HOST}/`, body, {
    'Content-Type': 'application/x-amz-json-1.1',
    'X-Amz-Target': `AWSCognitoIdentityService.${operation}`,
  });
  if (!response.ok) throw new Error(`${operation} answered ${response.status}`);
  return response.json();
}

let credentials: (Credentials & { expires: number }) | undefined;
/** Guest credentials of the identity pool, good for about an hour. */
async function getCredentials(): Promise<Credentials> {
  if (credentials && credentials.expires > Date.now() + 60_000) return credentials;
  const { IdentityId } = await askIdentity('GetId', { IdentityPoolId: amplifyPoolId });
  const { Credentials: given } = await askIdentity('GetCredentialsForIdentity', { IdentityId });
  credentials = {
    accessKeyId: given.AccessKeyId,
    secretKey: given.SecretKey,
    sessionToken: given.SessionToken,
    expires: given.Expiration * 1000,
  };
  return credentials;
}

const batch = createBatch<SearchEvent>(async (events) => {
  const path = `/v1/apps/${encodeURIComponent(amplifyAppId)}/events`;
  const body = {
    BatchItem: {
      [deviceInfo.uniqueId]: {
        Endpoint: {},
        Events: Object.fromEntries(events.map((event) => [randomUUID(), event])),
      },
    },
  };
  const headers = await signRequest(
    {
      method: 'POST',
      host: ANALYTICS_HOST,
      path,
      body: JSON.stringify(body),
      region: REGION,
      service: 'mobiletargeting',
    },
    await getCredentials(),
    new Date(),
    sha256,
  );
  await postJson(`https://${ANALYTICS_HOST}${path}`, body, headers);
});

/** Silent without its two keys. Never throws. */
export const amplify = {
  record({ name, attributes }: { name: string; attributes: Record<string, unknown> }): void {
    if (!amplifyPoolId || !amplifyAppId) return;
    batch.add({
      EventType: name,
      Timestamp: new Date().toISOString(),
      Attributes: Object.fromEntries(Object.entries(attributes).map(([key, value]) => [key, String(value)])),
    });
  },
};
