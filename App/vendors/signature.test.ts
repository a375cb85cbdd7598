import { createHash } from 'node:crypto';
import { expect, it } from 'vitest';
import { signRequest } from './signature.ts';

it('signs as the published example does', async () => {
  const headers = await signRequest(
    { method: 'GET', host: 'example.amazonaws.com', path: '/', body: '', region: 'us-east-1', service: 'service' },
    { accessKeyId: 'AKIDEXAMPLE', secretKey: 'wJalrXUtnFEMI/K7MDENG+bPxRfiCYEXAMPLEKEY' },
    new Date('2015-08-30T12:36:00Z'),
    async (bytes) => new Uint8Array(createHash('sha256').update(bytes).digest()),
  );
  expect(headers.Authorization).toBe(
    'AWS4-HMAC-SHA256 Credential=AKIDEXAMPLE/20150830/us-east-1/service/aws4_request, SignedHeaders=host;x-amz-date, ' +
      'Signature=5fa00fa31553b73ebf1942676e86291e8372ff2a2260956d9b8aae1d763fbf31',
  );
});
