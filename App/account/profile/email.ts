import type { KYCLevel } from '../../core/tovraUser/enums.ts';
import {
  generateVerifyEmailDeeplinkFromInvest,
  generateVerifyEmaildeeplink,
  INVEST_NO_KYC_VERIFY_EMAIL_DEEPLINK,
} from '../../shell/open/linkFormats.ts';

/** Why an address is asked for. "authMigration": the account can't be used without one. */
export type EmailAttribution = 'invest' | 'referral' | 'authMigration';

const canBeEmail = (text: string) => /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(text);

/** What the mailed link does besides confirming the address: whoever came to trade goes on with that. */
export function getConfirmationLink(attribution: EmailAttribution | undefined, level: KYCLevel) {
  if (attribution !== 'invest' && attribution !== 'referral') return generateVerifyEmaildeeplink('NewEmailStack');
  return level > 0
    ? INVEST_NO_KYC_VERIFY_EMAIL_DEEPLINK
    : generateVerifyEmailDeeplinkFromInvest('NewEmailStack', attribution === 'referral');
}

/**
 * The address that can be confirmed but not changed: any that an account has. Who can't go on without one may have mistyped
 * it, and waits for a mail that never comes.
 */
export const findFixedEmail = (
  user: { email?: string; emailConfirmed?: boolean } | null | undefined,
  attribution: string | undefined,
) => (attribution === 'authMigration' && !user?.emailConfirmed ? undefined : user?.email);

interface Typed {
  email: string;
  /** Of the account. */
  ownEmail?: string;
  fixedEmail?: string;
  wasTried: boolean;
}

export const isEmailRefused = ({ email, ownEmail, fixedEmail, wasTried }: Typed) =>
  (!!fixedEmail && email !== fixedEmail) || (wasTried && email !== ownEmail && !canBeEmail(email));
