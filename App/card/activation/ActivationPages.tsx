import { useState } from 'react';
import { quietly } from '../../core/requests/exchange.ts';
import { compare } from '../../core/requests/outcome.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { useHiddenScreen } from '../../device/secureScreen.ts';
import { ErrorIcon } from '../../images/ErrorIcon.tsx';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { activateSwipeCard, getSwipeCardDetails, isWrongCvv } from '../actions.ts';
import { isCvv } from '../details.ts';
import { PinPage } from './PinPage.tsx';
import { type ActivationForm, useActivationNavigation } from './pages.ts';

export function ActivateCardCVV() {
  const { t } = useLocale();
  const { navigate } = useActivationNavigation();
  const [cvv, , setCvv] = useForm<string>('cvv');
  /** Once said, it stays: the next press tells whether it still holds. */
  const [hasError, setHasError] = useState(false);
  useHiddenScreen();
  const next = () => (isCvv(cvv) ? navigate('ActivateCardPin') : setHasError(true));
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('swipe.enterCVV')}
      subtext={t('swipe.pleaseEnterCVVNumberOnCard')}
      button={{ children: t('form.next'), onPress: next }}
    >
      <WellInput
        autoFocus
        variant={WellVariants.SingleField}
        keyboardType="number-pad"
        maxLength={3}
        placeholder={t('swipe.cvv')}
        autoComplete="cc-csc"
        returnKeyType="done"
        value={cvv}
        onChangeText={setCvv}
        onSubmitEditing={next}
        highlightBorder={hasError}
      />
      <FormError visible={hasError}>{t('cards.invalidCVC')}</FormError>
    </FormPage>
  );
}

export function ActivateCardPin() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { finish } = useActivationNavigation();
  const [form] = useForm<ActivationForm>();
  const { send, isSending } = useDecisiveRequest();
  const [isWrong, showWrong, hideWrong] = useModalState();
  const isActive = async () => {
    const answer = await dispatch(quietly(getSwipeCardDetails()));
    return answer.error ? answer : answer.payload.result.physical === true;
  };
  const activate = async () => {
    const { outcome, result } = await send(activateSwipeCard(form), {
      subject: { kind: 'card' },
      // Of a card that was active before, nothing tells.
      watch: compare(isActive, (isNow, wasBefore) => isNow && !wasBefore),
    });
    if (outcome === 'refused' && result?.error && isWrongCvv(result)) return showWrong();
    if (outcome === 'refused' && result?.error) showVLErrorBanner({ action: result });
    // The card's page lies beneath, and would offer to activate it for ever: also if the card was active already.
    if (outcome === 'accepted' || outcome === 'refused') dispatch(quietly(getSwipeCardDetails()));
    if (outcome !== 'accepted') return;
    finish('ActivateCardConfirmation');
  };
  return (
    <PinPage
      buttonText={t('swipe.activateCard')}
      loading={isSending}
      onSubmit={activate}
      overlay={
        <PromptModal
          visible={isWrong}
          svg={<ErrorIcon />}
          titleText={t('swipe.cvvDoesntMatch')}
          subText={t('swipe.pleaseEnterCVVAgain')}
          buttonText={t('form.ok')}
          onButtonPress={hideWrong}
        />
      }
    />
  );
}

export const ActivateCardConfirmation = () => <ConfirmationPage textTranslationKey="swipe.yourCardIsNowActivated" />;
