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

interface Typed {
  email: string;
  /** Of the account now, and when the user came here. Once an address is there, it can be confirmed but not changed. */
  ownEmail?: string;
  firstEmail?: string;
  wasTried: boolean;
}

export const isEmailRefused = ({ email, ownEmail, firstEmail, wasTried }: Typed) =>
  (!!firstEmail && email !== firstEmail) || (wasTried && email !== ownEmail && !canBeEmail(email));
