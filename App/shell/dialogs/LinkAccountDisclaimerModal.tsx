import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { hideGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { selectGlobalDialogsVisibilityMap } from '../../core/globalDialogs/selectors.ts';
import { setOnboardingKey } from '../../core/onboarding/actions.ts';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModalContainer } from '../../ui/modals/PromptModalContainer.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { CardButton } from '../open/CardButton.tsx';
import { CheckBoxRow } from '../open/CheckBoxRow.tsx';

/** Warns of swindlers who have others link their bank account. It closes only for who agrees. */
export function LinkAccountDisclaimerModal({ visible }: { visible: boolean }) {
  const dispatch = useAppDispatch();
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const isWanted = useAppSelector((state) => selectGlobalDialogsVisibilityMap(state).linkedAccountDialog);
  const hasAgreed = useOnboardingValue('dismissedBankLinkedAccount');
  const region = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US ? 'US' : '';
  const [isChecked, setIsChecked] = useState(false);
  const [isMissing, setIsMissing] = useState(false);

  const close = () => {
    if (!isChecked) return setIsMissing(true);
    dispatch(setOnboardingKey('dismissedBankLinkedAccount', true));
    dispatch(hideGlobalDialog('linkedAccountDialog'));
  };
  const title = t(`account.iAmLinkingMyAccountBecauseIWantToTradeCryptoTovra${region}`);
  return (
    <PromptModalContainer label={title} visible={visible && isWanted && !hasAgreed}>
      <VLText role="heading" textStyle="pBold" color={foreground} textAlign="center" style={styles.title}>
        {title}
      </VLText>
      <VLText textStyle="p" color={text2} textAlign="center">
        {t('account.ifSomeoneIsInstructingYouToDepositWithPromisesOfFreeMoney')}
      </VLText>
      <CheckBoxRow
        text={t('account.iAgree')}
        checked={isChecked}
        onChange={setIsChecked}
        error={isMissing && !isChecked}
      />
      <CardButton onPress={close}>{t('form.ok')}</CardButton>
    </PromptModalContainer>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: 16 } });
