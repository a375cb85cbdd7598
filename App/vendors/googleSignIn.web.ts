import { environment } from '../core/environment.ts';
import { askInWindow } from './vendorWindow.ts';

export const isGoogleAvailable = async (): Promise<boolean> => !!environment.vendorPagesUrl;

export async function askGoogle(): Promise<string | null> {
  const { token, code } = (await askInWindow('google')) ?? {};
  if (code) throw Object.assign(new Error('Google refused'), { code });
  return token ?? null;
}

export const forgetGoogle = async (): Promise<void> => undefined;
