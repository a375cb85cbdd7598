import { useEffect, useState } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { openUrl } from '../../device/links';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useLoad } from '../useLoad.ts';
import { getEurLimits } from './actions.ts';
import { fetchBanks, getInstantPaymentRedirectUrl } from './gateway.ts';
import type { BillingAddress, NuveiBank, NuveiEurLimits } from './types.ts';

/** Null until they are known, and after a failure. */
export function useNuveiEurLimits(): NuveiEurLimits | null {
  const dispatch = useAppDispatch();
  return useLoad(() => dispatch(getEurLimits())).answer?.result ?? null;
}

export function useNuveiBanks(country: string, currency: string, sessionToken: string) {
  const [round, setRound] = useState(0);
  const [ended, setEnded] = useState<{ round: number; sessionToken: string; banks?: NuveiBank[] }>();
  useEffect(() => {
    if (!country || !currency || !sessionToken) return;
    let isOver = false;
    fetchBanks(country, currency, sessionToken).then((banks) => {
      if (!isOver) setEnded({ round, sessionToken, banks });
    });
    return () => {
      isOver = true;
    };
  }, [country, currency, sessionToken, round]);
  const latest = ended?.sessionToken === sessionToken && ended.round === round ? ended : undefined;
  return {
    banks: latest?.banks ?? [],
    isLoading: !latest,
    hasFailed: !!latest && !latest.banks,
    retry: () => setRound(round + 1),
  };
}

/** Leads to the bank's page outside of the app. How it ends there comes back as a link. */
export function useNuveiRedirectUrl() {
  const { t } = useLocale();
  return async (bank: NuveiBank, iban: string | null, sessionToken: string, billingAddress: BillingAddress) => {
    const { error, errorReason, url } = await getInstantPaymentRedirectUrl({
      bankId: bank.id,
      iban,
      sessionToken,
      billingAddress,
    });
    if (error) return showVLErrorBanner({ message: errorReason || t('somethingWentWrong') });
    if (url) await openUrl(url);
  };
}
