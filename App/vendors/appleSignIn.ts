import { type AppleAuthenticationCredential, AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
import { randomUUID } from 'expo-crypto';
import { environment } from '../core/environment.ts';

/** All that Apple gave, with the token under the name that the exchange reads, and what the token was asked for with. */
export interface AppleAnswer {
  credential: object & { id_token: string };
  nonce: string;
}

/** Apple's own page, for phones that know nothing of Apple. Its form goes to `redirect`; `script` tells the app instead. */
export interface ApplePage {
  url: string;
  redirect: string;
  script: string;
}
type OpenPage = (page: ApplePage) => Promise<Record<string, string> | null>;

const isIos = process.env.EXPO_OS === 'ios';
const site = 'https://appleid.apple.com';

export const isAppleAvailable = isIos || !!(environment.appleServiceId && environment.tovraWebUrl);
export const isFromApple = (address: string) => new URL(address).origin === site;

async function askPhone(nonce: string): Promise<AppleAuthenticationCredential | null> {
  const requestedScopes = [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME];
  return signInAsync({ requestedScopes, nonce }).catch(() => null);
}

const pageOf = (nonce: string): ApplePage => {
  const redirect = `${environment.tovraWebUrl}/apple-auth/callback`;
  const query = new URLSearchParams({
    client_id: environment.appleServiceId,
    redirect_uri: redirect,
    response_type: 'code id_token',
    response_mode: 'form_post',
    scope: 'email',
    nonce,
  });
  // The page submits the form by itself, which no listener hears.
  const script = `(() => {
    const submit = HTMLFormElement.prototype.submit;
    const take = (form) => {
      if (!form.action.startsWith(${JSON.stringify(redirect)})) return false;
      window.ReactNativeWebView.postMessage(JSON.stringify(Object.fromEntries(new FormData(form))));
      return true;
    };
    HTMLFormElement.prototype.submit = function () { if (!take(this)) submit.call(this); };
    addEventListener('submit', (event) => { if (take(event.target)) event.preventDefault(); }, true);
  })();`;
  return { url: `${site}/auth/authorize?${query}`, redirect, script };
};

/** Who the user is, says Apple. Null when he thinks better of it, or when it fails. */
export async function askApple(openPage: OpenPage): Promise<AppleAnswer | null> {
  const nonce = randomUUID();
  if (isIos) {
    const credential = await askPhone(nonce);
    return credential && { credential: { ...credential, id_token: credential.identityToken ?? '' }, nonce };
  }
  const credential = await openPage(pageOf(nonce));
  return credential && { credential: { ...credential, id_token: credential.id_token ?? '' }, nonce };
}
