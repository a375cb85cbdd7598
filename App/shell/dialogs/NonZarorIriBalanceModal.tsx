/*
 * Asks the exchange whether the user holds balances outside the subaccount that the app shows, and
 * explains this in a prompt on the home screen. The answer arrives through the store, so the
 * request and the drawing are linked only by the selector. The prompt can be closed for now or,
 * with the box ticked, for good.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { environment } from '../../core/environment.ts';
import { setOnboardingKey } from '../../core/onboarding/actions.ts';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getHasNonZarorIriBalance } from '../../core/subaccounts/actions.ts';
import { selectHasNonZarorIriBalance } from '../../core/subaccounts/selectors.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModalContainer } from '../../ui/modals/PromptModalContainer.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { CardButton } from '../open/CardButton.tsx';
import { CheckBoxRow } from '../open/CheckBoxRow.tsx';
import { useIsAtHome } from '../open/useIsAtHome.ts';

/** Tells a user with balances elsewhere at the exchange why the app does not show them. */
export function NonZarorIriBalanceModal() {
  const dispatch = useAppDispatch();
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const session = useAppSelector(selectSignedInExchangeSession);
  const hasOther = useAppSelector(selectHasNonZarorIriBalance);
  const isUs = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const isSilenced = useOnboardingValue('dontShowNonZarorIriBalancePrompt');
  const isAtHome = useIsAtHome();
  // Local state, so a plain close lasts as long as this component stays mounted; after a new start
  // the prompt can come back.
  const [isRead, setIsRead] = useState(false);
  const [isChecked, setIsChecked] = useState(false);

  // Nothing is asked without a signed-in session. A change of session, as when another user signs
  // in, asks again.
  useEffect(() => {
    if (session !== null) dispatch(unasked(getHasNonZarorIriBalance()));
  }, [dispatch, session]);

  // The tick counts only at this moment: ticking the box alone stores nothing, and unticking it
  // before closing leaves no trace. The read mark is set either way and hides the prompt at once.
  const close = () => {
    if (isChecked) dispatch(setOnboardingKey('dontShowNonZarorIriBalancePrompt', true));
    setIsRead(true);
  };
  const url = (isUs ? environment.tovraUsUrl : environment.tovraComUrl).replace(/^\w+:\/\//, '');
  // Used twice, as the container's label and as the visible heading, so both say the same.
  const title = t('account.zaroririSubaccountActive');
  // All four conditions must hold together. Leaving the home screen hides the prompt without
  // marking it read, so it returns with the user.
  return (
    <PromptModalContainer label={title} visible={isAtHome && hasOther && !isSilenced && !isRead}>
      <VLText role="heading" textStyle="H4" color={foreground} textAlign="center" style={styles.title}>
        {title}
      </VLText>
      <VLText textStyle="p" color={text2} textAlign="center">
        {t('account.zaroririSubaccountDisclaimer', { url })}
      </VLText>
      <CheckBoxRow text={t('dontShowMeThisAgain')} checked={isChecked} onChange={setIsChecked} />
      <CardButton onPress={close}>{t('form.ok')}</CardButton>
    </PromptModalContainer>
  );
}

const styles = StyleSheet.create({ title: { marginBottom: 16 } });
