/*
 * Draws the deposit and withdraw buttons of one asset and leads a press to the door that the
 * selectors in doors.ts name for the state at that moment. A press on Deposit may first load the
 * coins or the accepted currencies, with the button shown as loading, and then asks for the door
 * again. A press on Withdraw decides at once from what the store holds. A door ends in a screen, a
 * prompt or a dialog; two of the prompts are drawn here, the third is opened through the caller's
 * callback.
 */
import { useNavigation } from '@react-navigation/native';
import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuthModalContext } from '../../account/AuthModalContext.ts';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useNavToDeposit } from '../../account/useNavToDeposit.ts';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import type { RequestAction } from '../../core/requests/types.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { getWireSupportedDepositFiat } from '../../deposit/wire/actions.ts';
import { selectWireSupportedDepositFiats } from '../../deposit/wire/selectors.ts';
import { getCoinsAndStonks } from '../../invest/coins/actions.ts';
import { useEnableMFAModal } from '../../shell/open/enableMFAModal.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { Portal } from '../../ui/utils/Portal.tsx';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { selectBalancesByIdThunk } from '../wallets/selectors.ts';
import { selectDepositDoor, selectWithdrawDoor } from './doors.ts';

interface Props {
  symbol: string;
  /**
   * Puts a line about coming withdrawals in place of the button. Having nothing of the asset hides
   * the button too, but without that line.
   */
  hideWithdrawButton: boolean;
  /**
   * Opens a modal that the caller owns and renders.
   */
  showAdditionalInfo: () => void;
}

/** Money in, money out. Whoever may not do that yet is led to what is missing, or told why. */
export function WalletActionButtons({ symbol, hideWithdrawButton, showAdditionalInfo }: Props) {
  const [styles, { text2 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const coin = useTovraCoinBySymbol(symbol);
  // A balance that is not there counts as zero, so the button appears once a total above zero is
  // known. A negative total keeps it away as well.
  const hasSome = useAppSelector((state) => (selectBalancesByIdThunk(state)(symbol)?.total ?? 0) > 0);
  const [isDisabledShown, showDisabled, hideDisabled] = useModalState();
  const [isInProgressShown, showInProgress, hideInProgress] = useModalState();
  const prompts = { showAdditionalInfo, showDisabled, showInProgress };
  // `isAsking` is true while a request of the press is under way, and turns the button to its
  // loading state.
  const [deposit, isAsking] = useDeposit(symbol, prompts);
  const withdraw = useWithdraw(symbol, prompts);
  return (
    <View style={styles.bar}>
      <View style={styles.buttons}>
        <Button
          variant={ButtonVariant.foreground}
          size={ButtonSize.small}
          loading={isAsking}
          loadingText={t('wallet.deposit')}
          onPress={deposit}
        >
          {t('wallet.deposit')}
        </Button>
        {!hideWithdrawButton && hasSome && (
          <Button variant={ButtonVariant.foreground} size={ButtonSize.small} onPress={withdraw}>
            {t(coin?.fiat ? 'wallet.withdraw' : 'send')}
          </Button>
        )}
      </View>
      {hideWithdrawButton && (
        <VLText textStyle="small" color={text2} textAlign="center">
          {t('withdrawalsComingSoon')}
        </VLText>
      )}
      <Portal>
        <PromptModal
          visible={isDisabledShown}
          titleText={t('security.disabled')}
          subText={t('withdraw.assetDisabledWithdrawAndDeposits', { asset: symbol })}
          buttonText={t('form.ok')}
          onButtonPress={hideDisabled}
        />
        <PromptModal
          visible={isInProgressShown}
          titleText={t('verificationInProgress')}
          subText={t('kyc.depositsAndWithdrawalsAreDisabled')}
          buttonText={t('form.ok')}
          onButtonPress={hideInProgress}
        />
      </Portal>
    </View>
  );
}

type Prompts = Record<'showAdditionalInfo' | 'showDisabled' | 'showInProgress', () => void>;

/**
 * Both gated ways are prepared on every render, because hooks may not be called from within the
 * press; the `switch` then merely picks one. The hook returns the press handler and whether a
 * request is running.
 */
function useDeposit(symbol: string, { showAdditionalInfo, showDisabled, showInProgress }: Prompts) {
  const { dispatch, getState } = useAppStore();
  const navigation = useNavigation();
  const openAuthModal = useContext(AuthModalContext);
  const [isAsking, setIsAsking] = useState(false);
  const openCryptoDeposit = () => mainNav.navigate('Modal_DepositCryptoStack', { assetSymbol: symbol });
  const depositFiat = useInvestGate(useNavToDeposit({ assetSymbol: symbol }));
  const depositCrypto = useInvestGate(openCryptoDeposit);

  /** Only what is not known is asked for. A failure has shown its banner. */
  const findDoor = async () => {
    // Reads the store anew at each call. A door remembered from the last render would not yet know
    // what a request has just brought.
    const select = () => selectDepositDoor(getState(), symbol);
    // True if the request went well and this screen still has the focus. Without the second check,
    // somebody who has left the page while waiting would be thrown into a deposit screen from
    // elsewhere.
    const ask = async (request: RequestAction) => {
      setIsAsking(true);
      const { error } = await dispatch(request);
      setIsAsking(false);
      return !error && navigation.isFocused();
    };
    // For USD with an empty store and a verified user the path is "coins", request, "currencies",
    // request, "fiat". With everything loaded the first answer stands and nothing is requested.
    if (select() === 'coins' && !(await ask(getCoinsAndStonks()))) return undefined;
    if (select() !== 'currencies') return select();
    if (!(await ask(getWireSupportedDepositFiat()))) return undefined;
    // An empty list after a successful request means that no currency is accepted. `select()`
    // would answer "currencies" once more, for which the `switch` below has no case, so the press
    // would end in nothing.
    return selectWireSupportedDepositFiats(getState()).length ? select() : 'disabled';
  };
  // When `findDoor` gives undefined, no case matches and the press ends quietly.
  const enter = useAsyncCallbackWithLock(async () => {
    switch (await findDoor()) {
      case 'signIn':
        return openAuthModal();
      case 'verificationInProgress':
        return showInProgress();
      case 'disabled':
        return showDisabled();
      case 'additionalInfo':
        return showAdditionalInfo();
      case 'verification':
        return mainNav.navigate('Modal_IntlKycStack');
      case 'fiat':
        return depositFiat();
      // This door is for those not signed in to the exchange, so the gate has yet to check them.
      // For "crypto" the selector has already ruled out that verification is needed, and the
      // screen opens directly.
      case 'gatedCrypto':
        return depositCrypto();
      // Its page looks for the coin once more.
      case 'coins':
      // "coins" can still come out here if the request succeeded but left the map of coins empty.
      case 'crypto':
        return openCryptoDeposit();
    }
  });
  const deposit = () => {
    // Logged before the door is known, so the event counts taps and not deposits begun.
    AnalyticsLegacy.logEvent('Deposit Tapped', { Source: 'Wallet', Label: 'Deposit', 'Currency Symbol': symbol });
    void enter();
  };
  return [deposit, isAsking] as const;
}

/**
 * Needs no request and so no loading state: the state at the time of the press is enough. The
 * final `else` stands for "enableMFA", the one door not named in the chain, so a new door in
 * `selectWithdrawDoor` needs its own branch or it would end up there.
 */
function useWithdraw(symbol: string, { showAdditionalInfo, showInProgress }: Prompts) {
  const { dispatch, getState } = useAppStore();
  const [, showEnableMFA] = useEnableMFAModal();
  return () => {
    AnalyticsLegacy.logEvent('Withdraw Tapped', { Source: 'Wallet', 'Currency Symbol': symbol });
    const door = selectWithdrawDoor(getState(), symbol);
    if (door === 'verificationInProgress') showInProgress();
    else if (door === 'additionalInfo') showAdditionalInfo();
    else if (door === 'kycActionNeeded') dispatch(showGlobalDialog(door));
    else if (door === 'send') mainNav.navigate('SendAmount', { assetSymbol: symbol });
    else showEnableMFA(true);
  };
}

/**
 * The bottom padding is the larger of `bottom` and the regular space, not their sum, so the bar
 * keeps some room even where `bottom` is 0.
 */
const createStyles = (colors: ThemeColors, _small: boolean, { bottom }: { bottom: number }) =>
  StyleSheet.create({
    bar: {
      gap: space[8],
      paddingTop: space[12],
      paddingHorizontal: edge.exchange,
      paddingBottom: Math.max(bottom, space[12]),
      borderTopWidth: 1,
      borderTopColor: colors.rules,
    },
    buttons: { flexDirection: 'row', gap: 16 },
  });
