import { randomUUID } from 'expo-crypto';
import { environment } from '../core/environment.ts';
import type { AppleAnswer } from './appleSignIn';
import { askInWindow } from './vendorWindow.ts';

export const isAppleAvailable = !!environment.vendorPagesUrl;
export const isFromApple = () => false;

export async function askApple(): Promise<AppleAnswer | null> {
  const nonce = randomUUID();
  const { token } = (await askInWindow('apple', { nonce })) ?? {};
  return token ? { credential: { id_token: token }, nonce } : null;
}
