/*
 * Tells the user where open orders and positions are managed, and offers the address of that site.
 * Region and margin setting from the store choose the text, and the region alone chooses the
 * address. The caller decides when the card is due, but a stored onboarding key overrules it and
 * keeps the card hidden.
 */
import { useState } from 'react';
import { environment } from '../../core/environment.ts';
import { setOnboardingKey } from '../../core/onboarding/actions.ts';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectAccount, selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModalContainer } from '../../ui/modals/PromptModalContainer.tsx';
import { PromptModalTextButton } from '../../ui/modals/PromptModalTextButton.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useOpenUrlInAppBrowser } from './browser.ts';
import { CardButton } from './CardButton.tsx';
import { CheckBoxRow } from './CheckBoxRow.tsx';

/** Open orders and positions are managed on the exchange's web site. */
export function NonSupportedPositionModal({ visible, dismiss }: { visible: boolean; dismiss: () => void }) {
  const dispatch = useAppDispatch();
  const { text2 } = useThemeColors();
  const { t } = useLocale();
  const isUs = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const hasMargin = useAppSelector((state) => !!selectAccount(state)?.spotMarginEnabled);
  const isSilenced = useOnboardingValue('dontShowNonSupportedPositionPrompt');
  const [isChecked, setIsChecked] = useState(false);
  const address = isUs ? environment.tovraUsUrl : environment.tovraComUrl;
  const openSite = useOpenUrlInAppBrowser(address);

  // The tick counts only once OK is pressed. Opening the site neither stores it nor dismisses the
  // card.
  const close = () => {
    if (isChecked) dispatch(setOnboardingKey('dontShowNonSupportedPositionPrompt', true));
    dismiss();
  };
  // The region goes before margin: a US user gets `account.nonSupportedPositionUS` even with
  // margin enabled, another user with margin gets `account.nonSupportedPositionSpotMargin`, and
  // everybody else the key without an ending.
  const text = t(`account.nonSupportedPosition${isUs ? 'US' : hasMargin ? 'SpotMargin' : ''}`);
  return (
    <PromptModalContainer label={text} visible={visible && !isSilenced}>
      <VLText textStyle="p" color={text2} textAlign="center">
        {text}
      </VLText>
      <CheckBoxRow text={t('dontShowMeThisAgain')} checked={isChecked} onChange={setIsChecked} />
      <CardButton onPress={close}>{t('form.ok')}</CardButton>
      <PromptModalTextButton text={address} onPress={openSite} />
    </PromptModalContainer>
  );
}
