const app = 'Tovra app';

/** Keeps what stands between the parts of an address from ending the label early. */
const encode = (text: string) => encodeURI(text).replace(/[?#]/g, encodeURIComponent);

/** What an authenticator app reads from a QR code: the key, and under which name to show its codes. */
export const getAuthenticatorAddress = (seed: string, email = '') =>
  `otpauth://totp/${encode(`${app}:${email}`)}?secret=${seed}&issuer=${encode(app)}`;
