import { createContext, use, useEffect, useState } from 'react';
import { environment } from '../../core/environment.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { generateReferralDeepLink } from '../../shell/open/linkFormats.ts';
import { appsFlyer } from '../../vendors/appsflyer.ts';
import { selectOwnReferralCode } from './selectors.ts';

export const ReferralLinkContext = createContext<string | undefined>(undefined);

/** The attribution service's link for the user's code; nothing until it has answered for that code. */
export const useReferralLink = () => use(ReferralLinkContext);

/** What friends are sent. */
export function useInviteLink() {
  const code = useAppSelector(selectOwnReferralCode);
  return useReferralLink() ?? generateReferralDeepLink(code);
}

const askForLink = (code: string) =>
  appsFlyer.generateInviteLink({
    brandDomain: environment.appsFlyerBrandedLink,
    channel: 'app',
    customerID: code,
    deep_link_sub1: 'referral',
    deep_link_value: code,
    userParams: { deep_link_sub1: 'referral', deep_link_value: code },
  });

/** For the root alone. A link belongs to the code that it was made for: with another's, another is rewarded. */
export function useGetReferralLink(): string | undefined {
  const code = useAppSelector(selectOwnReferralCode);
  const [made, setMade] = useState<{ code: string; link: string }>();
  useEffect(() => {
    if (!code) return;
    let isCurrent = true;
    askForLink(code).then(
      (link) => {
        if (isCurrent && link) setMade({ code, link });
      },
      (error) => console.warn('No invite link', error),
    );
    return () => {
      isCurrent = false;
    };
  }, [code]);
  return made?.code === code ? made.link : undefined;
}
