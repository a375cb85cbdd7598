import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent } from 'react';
import { useInvestGate } from '../account/useInvestGate.ts';
import { useAppSelector, useAppStore } from '../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated, selectTovraUser } from '../core/tovraUser/selectors.ts';
import { appEvents } from '../shell/open/events.ts';
import { mainNav } from '../shell/open/mainNav.ts';
import { showVLBanner } from '../ui/banners/banner.ts';
import { LocaleManager } from '../ui/locale/LocaleManager.ts';

const openDeposits = () =>
  mainNav.navigate('DepositStack', { subtext: LocaleManager.singleton.t('deposit.pleaseDepositToGetStarted') });

/** The Invest and the Wallet tab both listen while they are mounted, and tell here whether they are in front: one answers. */
const listeners: (() => boolean)[] = [];

/**
 * For the tabs of the exchange: opens the deposits when another part of the app asks for money in the account, by the
 * event `showDepositFundsModal` or by the tab's parameter `showFundAccount`, which waits for a sign-in. Whoever may not
 * deposit yet is led to what is missing, as by every button.
 */
export function useFundAccountPrompt() {
  const { getState } = useAppStore();
  const navigation = useNavigation();
  const { key, params } = useRoute();
  const isAsked = !!(params as { showFundAccount?: boolean } | undefined)?.showFundAccount;
  // Who has just signed in is known a moment later: until then they would pass for unverified.
  const isKnown = useAppSelector((state) => selectIsUserTovraAuthenticated(state) && !!selectTovraUser(state));
  const offer = useEffectEvent(useInvestGate(openDeposits));

  useFocusEffect(
    useCallback(() => {
      if (!isAsked || !isKnown) return;
      navigation.setParams({ showFundAccount: false });
      offer();
    }, [isAsked, isKnown, navigation]),
  );

  useEffect(() => {
    const isChosen = () => {
      const state = navigation.getState();
      return state?.routes[state.index]?.key === key;
    };
    listeners.push(isChosen);
    const stop = appEvents.on('showDepositFundsModal', () => {
      const answering = listeners.find((isInFront) => isInFront()) ?? listeners[0];
      if (answering !== isChosen) return;
      const state = getState();
      if (!selectIsUserTovraAuthenticated(state))
        showVLBanner({ message: LocaleManager.singleton.t('account.pleaseLoginAgain'), iconName: 'Error' });
      else if (selectTovraUser(state)) offer();
      // Unknown, they would pass for unverified.
      else navigation.setParams({ showFundAccount: true });
    });
    return () => {
      stop();
      listeners.splice(listeners.indexOf(isChosen), 1);
    };
  }, [getState, navigation, key]);
}
