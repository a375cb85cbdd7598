import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { sendConfirmationEmail } from '../../core/auth/actions.ts';
import { selectAuthenticatedUser } from '../../core/auth/selectors.ts';
import { environment } from '../../core/environment.ts';
import { useYieldEnabledJurisdiction } from '../../core/region/gates.ts';
import { quietly } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import {
  selectHasTrackerPassword,
  selectIsUserStillVellarinTenant,
  selectIsUserTovraAuthenticated,
  selectIsUserTradingEnabled,
  selectTovraRegion,
  selectTovraUser,
} from '../../core/tovraUser/selectors.ts';
import { StopEarningPrompt } from '../../rewards/earning/StopEarningPrompt.tsx';
import { getUserYieldSettings } from '../../rewards/yield/actions.ts';
import { selectIsYieldSettingKnown, selectUserYieldEnabled, useHighestYield } from '../../rewards/yield/selectors.ts';
import { generateVerifyEmaildeeplink } from '../../shell/open/linkFormats.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useSettingsNavigation } from '../../shell/open/settingsPages.ts';
import { useContactSupport } from '../../shell/open/useContactSupport.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { useTovraUserFiatCoin } from '../../ui/price/useTovraUserFiatCoin.ts';
import { SettingsRow } from '../../ui/rows/SettingsRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { Portal } from '../../ui/utils/Portal.tsx';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { useIsSignedIn } from '../accountSettings/useIsSignedIn.ts';
import { DeleteAccountButton } from './DeleteAccount.tsx';
import { DeviceToken } from './DeviceToken.tsx';
import { EmailRow } from './EmailRow.tsx';

export function ProfileSettings() {
  const { t } = useLocale();
  const isSignedIn = useIsSignedIn();
  const isOnExchange = useAppSelector(selectIsUserTovraAuthenticated);
  const isTrading = useAppSelector(selectIsUserTradingEnabled);
  const hasTrackerPassword = useAppSelector(selectHasTrackerPassword);
  const canEarn = useYieldEnabledJurisdiction();
  const isToMerge = useAppSelector(selectIsUserStillVellarinTenant);
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('profile.profile')} />
      <ScrollView showsVerticalScrollIndicator={false}>
        {isSignedIn && (
          <>
            <Email />
            {hasTrackerPassword && <PasswordRow />}
            {isTrading && <CurrencyRow />}
            {isTrading && canEarn && <EarningRow />}
            {isToMerge && <MergeRow />}
          </>
        )}
        <DeviceToken />
        {isOnExchange && <DeleteAccountButton />}
      </ScrollView>
    </SafeAreaScreen>
  );
}

function Email() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { navigate } = useSettingsNavigation();
  const user = useAppSelector(selectAuthenticatedUser);
  const known = useAppSelector((state) => selectTovraUser(state) ?? selectAuthenticatedUser(state));
  const hasEmail = !!(known?.email || user?.email);
  const [isTold, tell, closeTold] = useModalState();
  const [isPending, showPending, closePending] = useModalState();
  const contactSupport = useContactSupport('Change Email Requested', { category: 'CHANGE_EMAIL' });
  const sendMail = useAsyncCallbackWithLock(async () => {
    const answer = await dispatch(sendConfirmationEmail(generateVerifyEmaildeeplink('NewEmailStack')));
    if (!answer.error) closePending();
  });

  const open = () => {
    // Nobody has told yet who this is.
    if (!known) return;
    if (!hasEmail) navigate('NewEmailStack');
    else if (user?.emailConfirmed === false) showPending();
    else tell();
  };
  return (
    <>
      <EmailRow onPress={open} />
      <Portal>
        <PromptModal
          visible={isTold}
          titleText={t('currentlyUnavailable')}
          subText={t('emailChangeWillBeAvailableSoon')}
          buttonText={t('form.ok')}
          onButtonPress={closeTold}
          textOptionText={t('contactSupport')}
          onTextOptionPress={() => {
            closeTold();
            contactSupport();
          }}
        />
        <PromptModal
          visible={isPending}
          titleText={t('verificationPending')}
          subText={t('wellSendEmailToVerifyCurrentEmail', { email: user?.email ?? '' })}
          buttonText={t('sendEmail')}
          onButtonPress={() => void sendMail()}
          textOptionText={t('changeEmail')}
          onTextOptionPress={() => {
            navigate('NewEmailStack');
            closePending();
          }}
        />
      </Portal>
    </>
  );
}

function PasswordRow() {
  const { tLegacy } = useLocale();
  const { navigate } = useSettingsNavigation();
  return (
    <SettingsRow
      border={false}
      iconDescriptor="Password"
      text={tLegacy('change_password')}
      onPress={() => navigate('ChangePasswordStack')}
    />
  );
}

function CurrencyRow() {
  const { t } = useLocale();
  const { navigate } = useSettingsNavigation();
  const [currency, symbol] = useTovraUserFiatCoin();
  return (
    <SettingsRow
      border={false}
      iconDescriptor="Currency"
      text={t('tradeDefaultCurrency')}
      subText={currency?.name ?? symbol}
      onPress={() => navigate('ChooseCurrency')}
    />
  );
}

function EarningRow() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const isEarning = useAppSelector(selectUserYieldEnabled);
  const isKnown = useAppSelector(selectIsYieldSettingKnown);
  useEffect(() => {
    if (!isKnown) void dispatch(quietly(getUserYieldSettings()));
  }, [dispatch, isKnown]);
  const rate = useHighestYield() ?? PRICE_FALLBACK_SYMBOL;
  const [isAsked, ask, close] = useModalState();
  return (
    <>
      <SettingsRow
        border={false}
        iconDescriptor="BankAcc"
        text={t('yield.earnOnAssets')}
        subText={isKnown ? t(isEarning ? 'security.enabled' : 'security.disabled') : undefined}
        onPress={isEarning ? ask : () => mainNav.navigate('EnableYieldStack')}
      />
      <StopEarningPrompt visible={isAsked} rate={rate} close={close} />
    </>
  );
}

function MergeRow() {
  const { t } = useLocale();
  const website = environment.tovraSites[useAppSelector(selectTovraRegion)].name;
  return (
    <SettingsRow
      border={false}
      iconDescriptor="Inheritance"
      text={t('Merge with {{ website }}', { website })}
      subText={t('Share authentication with {{ website }}', { website })}
      onPress={() => mainNav.navigate('AccountMergeStack')}
    />
  );
}
