/*
 * Holds the way to the phone number page until the box about the terms is ticked; pressing on
 * without the tick shows the error under the box instead. Both flags are local state, so a freshly
 * mounted page starts unticked.
 */
import { useState } from 'react';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { QuestionCheckRow } from '../eu/QuestionCheckRow.tsx';
import { useIntlKycNavigation } from './pages.ts';

/** Australians deal with a partner of the exchange. Nothing of this is sent: who goes on has agreed. */
export function DozeDiTerms() {
  const { t } = useLocale();
  const { navigate } = useIntlKycNavigation();
  const [isAccepted, setIsAccepted] = useState(false);
  const [isMissing, setIsMissing] = useState(false);
  return (
    <FormPage
      heading={t('terms')}
      subtext={t('kyc.ausTerms')}
      button={{
        children: t('form.next'),
        onPress: () => (isAccepted ? navigate('IntlKycPhoneNumber') : setIsMissing(true)),
      }}
    >
      <QuestionCheckRow
        text={t('kyc.ackTerms')}
        optionSelected={isAccepted}
        onPress={() => {
          setIsAccepted(!isAccepted);
          // Both setters read the value from before the tap: ticking (false before) clears the
          // error, unticking (true before) shows it at once.
          setIsMissing(isAccepted);
        }}
      />
      <FormError isUnderBox visible={isMissing}>
        {t('form.legal.pleaseConfirm')}
      </FormError>
    </FormPage>
  );
}
