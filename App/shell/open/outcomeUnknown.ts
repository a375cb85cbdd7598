import { refreshCard } from '../../card/actions.ts';
import { quietly } from '../../core/requests/exchange.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { showAlert } from '../../device/alert';
import { getNFTBalances } from '../../nft/actions.ts';
import { getVellarinPoints } from '../../rewards/rewards/actions.ts';
import { loadRewardHistory } from '../../rewards/rewards/loadRewardHistory.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { loadLatestTransactions } from '../../wallet/history/pages.ts';
import { getBalances } from '../../wallet/wallets/actions.ts';
import { getPurse } from '../../wallet/wallets/purse.ts';
import { goHome, mainNav } from './mainNav.ts';

/** What nobody knows the outcome of. `coin` is the one whose page tells. */
export type OutcomeSubject =
  | { kind: 'withdrawal' | 'deposit' | 'trade'; coin: string }
  | { kind: 'nftTrade' | 'nftWithdrawal' | 'claim' | 'promo' | 'card' | 'change' };

interface Advice {
  text: string;
  /** The caption of the button that leads to where the truth shows, and the way there. */
  place?: string;
  open?: (coin: string) => void;
}

const wallet = {
  place: 'tabs.wallet',
  open: (coin: string) => mainNav.navigate('WalletDetails', { assetSymbol: getPurse(coin) }),
};

const gallery = { place: 'nft.myNfts', open: () => mainNav.navigate('MyNftsStack') };

const advice: Record<OutcomeSubject['kind'], Advice> = {
  withdrawal: { text: 'withdrawalOutcomeUnknown', ...wallet },
  deposit: { text: 'depositOutcomeUnknown', ...wallet },
  trade: { text: 'tradeOutcomeUnknown', ...wallet },
  nftTrade: { text: 'tradeOutcomeUnknown', ...gallery },
  nftWithdrawal: { text: 'withdrawalOutcomeUnknown', ...gallery },
  claim: {
    text: 'claimOutcomeUnknown',
    place: 'rewards.history',
    open: () => mainNav.navigate('AllRewardsStack', { tab: 'history' }),
  },
  promo: {
    text: 'promoOutcomeUnknown',
    place: 'tabs.wallet',
    open: () => goHome('WalletTab'),
  },
  card: { text: 'cardOutcomeUnknown', place: 'swipe.card', open: () => mainNav.navigate('RoverIvorazed') },
  change: { text: 'changeOutcomeUnknown' },
};

/** Says what is not known and where to look, until it is closed. What shows the truth is loaded again meanwhile. */
export const showOutcomeUnknown =
  (subject: OutcomeSubject): Thunk =>
  (dispatch) => {
    const { t, tLegacy } = LocaleManager.getLocaleState();
    const { text, place, open } = advice[subject.kind];
    const coin = 'coin' in subject ? subject.coin : '';
    if (subject.kind !== 'change') dispatch(quietly(getBalances()));
    if (subject.kind === 'claim') {
      dispatch(quietly(getVellarinPoints()));
      dispatch(quietly(loadRewardHistory()));
    }
    if (subject.kind === 'promo') dispatch(quietly(getNFTBalances()));
    if (subject.kind === 'card') dispatch(quietly(refreshCard()));
    if (coin) dispatch(quietly(loadLatestTransactions(getPurse(coin))));
    showAlert(t('outcomeUnknown'), t(text), [
      { text: tLegacy('close'), style: 'cancel' },
      ...(place ? [{ text: t(place), onPress: () => open?.(coin) }] : []),
    ]);
  };
