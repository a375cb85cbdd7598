/*
 * Asks for the card's security code and opens the review once it has the right form. The code is
 * kept in the deposit's form, where the amount page looks to see whether this page is needed.
 */
import { useState } from 'react';
import { useHiddenScreen } from '../../device/secureScreen.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { isSecurityCode } from './cardRules.ts';
import { useCardDepositNavigation } from './pages.ts';

export function CardSecurityCode() {
  useHiddenScreen();
  const { t } = useLocale();
  const { navigate } = useCardDepositNavigation();
  // Bound to a single field of the form, so the setter takes the bare text.
  const [cvv, , setCvv] = useForm<string>('cvv');
  const [wasTried, setWasTried] = useState(false);
  const isWrong = wasTried && !isSecurityCode(cvv);
  return (
    <FormPage
      heading={t('cards.cardVerificationCode')}
      subtext={t('cards.enterTheCardCVC')}
      button={{
        children: t('form.review'),
        // Tests the code itself, because isWrong is still false before the first press.
        onPress: () => (isSecurityCode(cvv) ? navigate('CardDepositReview') : setWasTried(true)),
      }}
    >
      <WellInput
        autoFocus
        keyboardType="number-pad"
        maxLength={3}
        placeholder={t('cvc')}
        autoComplete="cc-csc"
        value={cvv}
        onChangeText={setCvv}
        highlightBorder={isWrong}
      />
      <FormError visible={isWrong}>{t('cards.invalidCVC')}</FormError>
    </FormPage>
  );
}
