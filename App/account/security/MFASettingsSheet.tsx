import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { asyncTimeout } from '../../core/data.ts';
import { flushForm } from '../../core/persistedForms/actions.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { getLoginStatus, sendMFAEmail, setUpMFAEmail } from '../../core/tovraUser/actions.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { selectTovraMfa } from '../../core/tovraUser/selectors.ts';
import { RequestNewAuthenticatorDeepLink } from '../../shell/open/linkFormats.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { RowIcon } from '../../ui/rows/RowIcon.tsx';
import { SettingsCheckmarkRow } from '../../ui/rows/SettingsCheckmarkRow.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { Portal } from '../../ui/utils/Portal.tsx';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useIsInFront } from '../../ui/utils/useIsInFront.ts';
import { useMFAType } from '../useMFAType.ts';
import { checkFunds } from './checkFunds.ts';
import { CHOICE_KEY, useSecurityForm, useSecurityNavigation } from './pages.ts';
import { findFirstStep } from './roads.ts';
import { getSuccessText } from './useFactorChange.ts';

interface Props {
  visible: boolean;
  dismiss: () => void;
}

/** Offers the other methods of the second factor, and leads to the one that is chosen. */
export function MFASettingsSheet({ visible, dismiss }: Props) {
  const { t } = useLocale();
  const { foreground } = useThemeColors();
  const { dispatch, getState } = useAppStore();
  const { navigate } = useSecurityNavigation();
  const isInFront = useIsInFront();
  const [, replace] = useSecurityForm();
  const present = useMFAType();
  /** Until the user has read what it means. */
  const [chosen, setChosen] = useState<TOVRA_MFA>();

  const choose = (method: TOVRA_MFA) => {
    // Codes of a road that was left half-way prove nothing on this one.
    replace({ newMFA: method, newCode: '', existingCode: '', refusal: '' });
    dismiss();
    setChosen(method);
  };
  const begin = useAsyncCallbackWithLock(async (method: TOVRA_MFA) => {
    setChosen(undefined);
    // The warning has to be gone before another page comes.
    await asyncTimeout(50);
    // An earlier change may have been made though its answer was lost. Another key would end the one that works.
    if ((await dispatch(getLoginStatus())).error) return;
    const held = selectTovraMfa(getState());
    if (held === method) return showVLSuccessBanner(t(getSuccessText(method)));
    const hasFunds = !held && method === TOVRA_MFA.TOTP && (await dispatch(checkFunds()));
    const step = findFirstStep(method, held, hasFunds);
    if (!step) return;
    if (step.mail) {
      dispatch(flushForm(CHOICE_KEY, { newMFA: method }));
      const request = step.mail === 'change' ? sendMFAEmail(RequestNewAuthenticatorDeepLink) : setUpMFAEmail();
      if ((await dispatch(request)).error) return;
    }
    if (isInFront()) navigate(step.page);
  });
  return (
    <>
      <BottomModal show={visible} dismiss={dismiss} label={t('account.authenticateWith')}>
        <VLText role="heading" textStyle="H4" color={foreground} style={styles.heading}>
          {t('account.authenticateWith')}
        </VLText>
        {present !== TOVRA_MFA.SMS && (
          <SettingsCheckmarkRow
            iconDescriptor={<RowIcon name="Phone" size={24} />}
            text={t('account.sms')}
            subText={t('account.smsRec')}
            onPress={() => choose(TOVRA_MFA.SMS)}
          />
        )}
        {present !== TOVRA_MFA.TOTP && (
          <SettingsCheckmarkRow
            iconDescriptor={<RowIcon name="Authenticator" size={24} />}
            text={t('account.authenticatorApp')}
            onPress={() => choose(TOVRA_MFA.TOTP)}
          />
        )}
      </BottomModal>
      <Portal>
        <PromptModal
          visible={!!chosen}
          titleText={t('account.twoFactorAuthWarning')}
          subText={t('account.2faChangeWarning')}
          buttonText={t('disclaimer.understand')}
          onButtonPress={() => chosen && void begin(chosen)}
        />
      </Portal>
    </>
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: edge.text, marginBottom: space[16] },
});
