import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';

// Nobody changes the second factor without proving the one held until now. Who has none proves the e-mail address, unless
// there is no money to lose. So each pair of methods has a road of its own, and these are its ends.

interface FirstStep {
  /** What is mailed before the page opens: a code and a link that change the factor, or the code of a first one. */
  mail?: 'change' | 'setUp';
  page: 'ChangeMFATypeCheckEmail' | 'EmailEnterAuthCode' | 'EnableAuthenticator' | 'SMS2faPhoneNumber';
}

export function findFirstStep(next: TOVRA_MFA, present: TOVRA_MFA | null, hasFunds: boolean): FirstStep | undefined {
  if (next === present) return undefined;
  if (present === TOVRA_MFA.EMAIL) return { mail: 'change', page: 'ChangeMFATypeCheckEmail' };
  if (next === TOVRA_MFA.SMS) return { page: 'SMS2faPhoneNumber' };
  if (!present && hasFunds) return { mail: 'setUp', page: 'EmailEnterAuthCode' };
  return { page: 'EnableAuthenticator' };
}

/** Pages whose codes are judged at the end of the road take none that can't be right: there it could only fail. */
export const isWholeCode = (code: string) => /^\d{6}$/.test(code);

/** `code` proves the new factor, `existingCode` what the account had before. */
export type FactorChange = { code: string; existingCode: string } & (
  | { method: typeof TOVRA_MFA.SMS }
  | { method: typeof TOVRA_MFA.TOTP; seed: string }
);

interface Gathered {
  newMFA: TOVRA_MFA | '';
  /** Codes that earlier pages asked for: of the new factor, and of what the account had before. */
  newCode: string;
  existingCode: string;
  seed?: string;
}

/** What the last page sends, once the user has entered the code that it asks for. Nothing, where nothing is to change. */
export function findChange(present: TOVRA_MFA | null, entered: string, gathered: Gathered): FactorChange | undefined {
  const { newMFA, newCode, existingCode, seed } = gathered;
  // A phone or an authenticator is asked last; a code that was mailed has come first.
  const isPresentAskedLast = present === TOVRA_MFA.SMS || present === TOVRA_MFA.TOTP;
  const codes = isPresentAskedLast ? { code: newCode, existingCode: entered } : { code: entered, existingCode };
  if (newMFA === present) return undefined;
  if (newMFA === TOVRA_MFA.SMS) return { method: newMFA, ...codes };
  // With an empty key nobody could ever get in again.
  return newMFA === TOVRA_MFA.TOTP && seed ? { method: newMFA, ...codes, seed } : undefined;
}
