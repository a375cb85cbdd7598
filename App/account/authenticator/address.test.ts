import { expect, test } from 'vitest';
import { getAuthenticatorAddress } from './address.ts';

test.each([
  ['ada+new@example.com', 'Tovra%20app:ada+new@example.com'],
  ['a?b#c@example.com', 'Tovra%20app:a%3Fb%23c@example.com'],
  [undefined, 'Tovra%20app:'],
])('an authenticator shows the codes of %s as %s', (email, label) => {
  expect(getAuthenticatorAddress('JBSW', email)).toBe(`otpauth://totp/${label}?secret=JBSW&issuer=Tovra%20app`);
});
