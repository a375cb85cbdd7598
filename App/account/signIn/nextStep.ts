import type { LoginAnswer } from '../../core/auth/actions.ts';
import { lookUp, parseJwt } from '../../core/data.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import type { LoginStatus } from '../../core/tovraUser/types.ts';

/** What a sign-in still asks for, once the password or another proof was right. */
export interface NextStep {
  page: 'UnknownDeviceEmailSent' | 'Check Email MFA' | 'Enter Login MFA Code';
  /** The way in which the server sends a code when it is asked. */
  ask?: 'email' | 'sms';
  /** Of the code. Without it the page goes by what the account is known to have. */
  twoFactorType?: TOVRA_MFA;
}

const trackerTypes: Record<string, TOVRA_MFA> = { AUTHENTICATOR: TOVRA_MFA.TOTP };

const approval: NextStep = { page: 'UnknownDeviceEmailSent' };
/** Of an account with this second factor. The exchange sends no code by itself. */
export const findStepOfMethod = (method: TOVRA_MFA | null | undefined): NextStep => {
  if (method === TOVRA_MFA.EMAIL) return { page: 'Check Email MFA', ask: 'email' };
  return { page: 'Enter Login MFA Code', ...(method === TOVRA_MFA.SMS && { ask: 'sms' }) };
};

/** After the tracker's answer. It has sent its code already. Null: signed in. */
export function findStepAfterTracker({ twoFactorRequired, twoFactorType = '' }: LoginAnswer): NextStep | null {
  if (!twoFactorRequired) return null;
  if (twoFactorType === 'EMAIL') return { page: 'Check Email MFA' };
  return { page: 'Enter Login MFA Code', twoFactorType: lookUp(trackerTypes, twoFactorType) ?? TOVRA_MFA.SMS };
}

interface ExchangeAnswer {
  token?: string;
  mfaRequired?: unknown;
  mfaMethod?: TOVRA_MFA | null;
}
/** After the answer of the exchange to a password. Null: signed in. */
export function findStepAfterExchange({ token, mfaRequired, mfaMethod }: ExchangeAnswer): NextStep | null {
  if (parseJwt(token)?.requiresEmailLink) return approval;
  if (!mfaRequired) return null;
  const step = findStepOfMethod(mfaMethod);
  return step.page === 'Enter Login MFA Code' && mfaMethod ? { ...step, twoFactorType: mfaMethod } : step;
}

/** After a sign-in with Google or Apple, and after a device was approved: what the login status says. */
export function findStepAfterStatus({ requiresEmailLink, mfaRequired }: LoginStatus): NextStep | null {
  if (requiresEmailLink) return approval;
  return mfaRequired ? findStepOfMethod(mfaRequired) : null;
}
