import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { selectAccessTokenUser } from '../../core/auth/selectors.ts';
import { lookUp } from '../../core/data.ts';
import { selectPasscodeEnabled } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import {
  selectIsUserStillVellarinTenant,
  selectIsUserTovraAuthenticated,
  selectIsUserTradingEnabled,
  selectTovraUser,
  selectTovraUserWhitelistEnabled,
  selectTovraUserWithdrawalPasswordEnabled,
} from '../../core/tovraUser/selectors.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SettingsRow } from '../../ui/rows/SettingsRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { useInvestGate } from '../useInvestGate.ts';
import { useMFAType } from '../useMFAType.ts';
import { MFASettingsSheet } from './MFASettingsSheet.tsx';
import { type SecurityPages, useSecurityNavigation } from './pages.ts';

const methodNames: Partial<Record<TOVRA_MFA, string>> = {
  [TOVRA_MFA.TOTP]: 'account.authenticatorApp',
  [TOVRA_MFA.EMAIL]: 'email',
  [TOVRA_MFA.SMS]: 'account.sms',
};

export function SecurityScreen() {
  const { t } = useLocale();
  const { navigate } = useSecurityNavigation();
  const { params } = useRoute<RouteProp<Pick<SecurityPages, 'Security'>>>();
  const [isSheetOpen, openSheet, closeSheet] = useModalState();
  const mfa = useMFAType();
  const isLocked = useAppSelector(selectPasscodeEnabled);
  const isOnExchange = useAppSelector(selectIsUserTovraAuthenticated);
  const isSignedIn = useAppSelector((state) => !!selectAccessTokenUser(state)) || isOnExchange;
  const isTrading = useAppSelector(selectIsUserTradingEnabled);
  const isStillToMigrate = useAppSelector(selectIsUserStillVellarinTenant);
  const hasPassword = useAppSelector(selectTovraUserWithdrawalPasswordEnabled);
  const hasWhitelist = useAppSelector(selectTovraUserWhitelistEnabled);
  // Only the exchange has a second factor to offer.
  const becomeTrader = useInvestGate(openSheet);
  const tell = (isOn: boolean) => t(isOn ? 'security.enabled' : 'security.notEnabled');
  // What the exchange keeps is not "not enabled" before it has told.
  const isTold = useAppSelector((state) => !!selectTovraUser(state)) || !isTrading;

  // The page may be open already when somebody is sent here to choose a method.
  useEffect(() => {
    if (params?.mfaTypeVisible) openSheet();
  }, [params, openSheet]);

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('security.security')} />
      <ScrollView showsVerticalScrollIndicator={false}>
        <SettingsRow
          border={false}
          iconDescriptor="Locked"
          text={t('security.deviceSecurity')}
          subText={tell(isLocked)}
          onPress={() => navigate('DeviceSecurityStack')}
        />
        {isSignedIn && (
          <SettingsRow
            border={false}
            iconDescriptor="FA"
            text={t('account.twoFactorAuth')}
            subText={mfa ? t(lookUp(methodNames, mfa) ?? mfa) : undefined}
            // A key that lies on a device can't be replaced from here.
            onPress={mfa === TOVRA_MFA.WEBAUTHN ? undefined : isOnExchange ? openSheet : becomeTrader}
          />
        )}
        {isSignedIn && !isStillToMigrate && (
          <SettingsRow
            border={false}
            iconDescriptor="Password"
            text={t('security.withdrawalPassword')}
            subText={isTold ? tell(hasPassword) : undefined}
            onPress={() => navigate('WithdrawalPasswordStack')}
          />
        )}
        {isTrading && (
          <SettingsRow
            border={false}
            iconDescriptor="CheckShield"
            text={t('withdrawalAddresses')}
            subText={isTold ? tell(hasWhitelist) : undefined}
            onPress={() => navigate('WithdrawalAddressesStack')}
          />
        )}
        {isOnExchange && (
          <SettingsRow
            border={false}
            iconDescriptor="Password"
            text={t('security.apiKeys')}
            subText={t('security.apiKeysHint')}
            onPress={() => navigate('ApiKeys')}
          />
        )}
      </ScrollView>
      <MFASettingsSheet visible={isSheetOpen} dismiss={closeSheet} />
    </SafeAreaScreen>
  );
}
