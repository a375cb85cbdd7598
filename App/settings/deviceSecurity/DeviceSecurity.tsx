import { useEffect, useRef } from 'react';
import { ScrollView } from 'react-native';
import {
  selectLocalAuthentication,
  selectPasscodeEnabled,
  selectPasscodeOnAppOpen,
} from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SettingsRow } from '../../ui/rows/SettingsRow.tsx';
import { SettingsToggleRow } from '../../ui/rows/SettingsToggleRow.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { useBiometricKinds } from '../appLock/useBiometricKinds.ts';
import { describeBiometrics } from './biometricTexts.ts';
import { LocalAuthEnableModal } from './LocalAuthEnableModal.tsx';
import { DisableAuthAction, useDeviceSecurityNavigation } from './pages.ts';

export function DeviceSecurity() {
  const { t } = useLocale();
  const { navigate } = useDeviceSecurityNavigation();
  const hasPin = useAppSelector(selectPasscodeEnabled) ?? false;
  const hasBiometrics = useAppSelector(selectLocalAuthentication);
  const isAskedAtStart = useAppSelector(selectPasscodeOnAppOpen);
  const kinds = useBiometricKinds();
  const [isOffered, offer, closeOffer] = useModalState();

  const hadPin = useRef(hasPin);
  useEffect(() => {
    if (hasPin && !hadPin.current) offer();
    hadPin.current = hasPin;
  }, [hasPin, offer]);

  const switchPin = (on: boolean) =>
    on ? navigate('Pinvault') : navigate('Disable Passcode', { action: DisableAuthAction.DISABLE_PIN });
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={t('security.deviceSecurity')} />
      <ScrollView showsVerticalScrollIndicator={false}>
        <SettingsToggleRow text={t('security.deviceSecurity')} value={hasPin} onValueChange={switchPin} />
        {hasPin && (
          <>
            <SettingsRow
              border={false}
              text={t(describeBiometrics(kinds).name)}
              subText={t(hasBiometrics ? 'security.enabled' : 'security.disabled')}
              onPress={() =>
                hasBiometrics ? navigate('Disable Passcode', { action: DisableAuthAction.DISABLE_LOCAL_AUTH }) : offer()
              }
            />
            <SettingsRow
              border={false}
              text={t('security.requireOn')}
              subText={isAskedAtStart ? t('security.appOpen') : undefined}
              onPress={() => navigate('LocalAuthRequireOn')}
            />
          </>
        )}
      </ScrollView>
      <LocalAuthEnableModal localAuthTypes={kinds} visible={isOffered} onClose={closeOffer} />
    </SafeAreaScreen>
  );
}
