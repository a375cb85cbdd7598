import { quietly } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectIsTovraJp } from '../../core/tovraUser/selectors.ts';
import { loadNft } from '../../nft/loadNft.ts';
import { showVLErrorBanner, showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { getBalances, getWhitelistedAddresses, withdrawCryptoTovra } from '../../wallet/wallets/actions.ts';
import { selectSavedAddresses } from '../../wallet/wallets/selectors.ts';
import type { Proof, Submission } from '../proof.ts';
import { usePayOut } from '../usePayOut.ts';
import { describeWithdrawal } from './form.ts';
import { useWithdrawCryptoForm } from './navigation.ts';
import { findMissingAnswer } from './travelRule.ts';

export function useSubmitCryptoWithdrawal(): Submission {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const [form] = useWithdrawCryptoForm();
  const book = useAppSelector(selectSavedAddresses);
  const isJapanese = useAppSelector(selectIsTovraJp);
  const [payOut, isSending] = usePayOut();

  const submit = async ({ code, password }: Proof) => {
    const { nftId, size, travelRuleInfo } = form;
    if (!nftId && !(size > 0)) return { outcome: 'unsent' } as const;
    const missing = isJapanese && findMissingAnswer(travelRuleInfo ?? {});
    if (missing) {
      showVLErrorBanner({ message: t('issueWithWithdrawalLackingInfo', { error: t(missing) }) });
      return { outcome: 'unsent' } as const;
    }
    const withdrawal = describeWithdrawal(form, book);
    const request = withdrawCryptoTovra({
      ...withdrawal,
      code,
      password: password || undefined,
      ...(!nftId && { travelRuleInfo: travelRuleInfo && { ...travelRuleInfo } }),
    });
    const settled = await payOut(request, { coin: withdrawal.coin, size, nftId });
    if (settled.outcome === 'accepted') {
      showVLSuccessBanner(t('withdrawInitiated'));
      dispatch(quietly(getBalances()));
      // Its own page lies below, and would offer what has gone.
      if (nftId) void dispatch(quietly(loadNft(String(nftId))));
      if ('saveAddress' in withdrawal) dispatch(quietly(getWhitelistedAddresses()));
    }
    return settled;
  };
  return [submit, isSending];
}
