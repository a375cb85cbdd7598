import { useState } from 'react';
import { usePlatforms } from '../../account/platform/usePlatforms.ts';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { selectFirstOpenReferralCode, selectLocalReferralCode } from '../../core/onboarding/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion, selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { enterReferralCode } from '../../rewards/referral/enterReferralCode.ts';
import { showVLErrorBanner } from '../banners/banner.ts';
import { WellVariants } from '../inputs/useWellVariantStyles.ts';
import { WellInput } from '../inputs/WellInput.tsx';
import { useLocale } from '../locale/context.ts';
import { useAsyncCallbackWithLock } from '../utils/useAsyncCallbackWithLock.ts';
import { FormError, FormPage } from './FormPage.tsx';

interface Props {
  onSubmit: (success: boolean, messageKey?: string) => void;
  /** An empty code is a way on, too. */
  skipOnNoCode?: boolean;
}

export function ReferralUpdateForm({ onSubmit, skipOnNoCode = false }: Props) {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const region = useAppSelector(selectTovraRegion);
  const { name } = usePlatforms()[region];
  const isReferred = useAppSelector((state) => selectTovraUser(state)?.referred);
  const firstOpenCode = useAppSelector(selectFirstOpenReferralCode);
  const localCode = useAppSelector(selectLocalReferralCode);
  const [typed, setTyped] = useState(() => (isReferred ? '' : firstOpenCode || localCode || ''));
  // Whoever copies a code often copies a blank with it.
  const code = typed.trim();
  const [isSubmitting, setIsSubmitting] = useState(false);
  const [isUnknown, setIsUnknown] = useState(false);

  const submit = useAsyncCallbackWithLock(async () => {
    if (skipOnNoCode && !code) return onSubmit(false);
    if (code.toLowerCase() === 'baseball' && region === TOVRA_REGIONS.TOVRA_COM) {
      return showVLErrorBanner({ message: t('baseballIsValidForTovraUS') });
    }
    setIsSubmitting(true);
    const outcome = await dispatch(enterReferralCode(code));
    setIsSubmitting(false);
    if (outcome === 'unknownCode') setIsUnknown(true);
    if (outcome !== 'applied') return;
    AnalyticsLegacy.setUserProperties({ 'Invest_Referral Code': code.toUpperCase() });
    onSubmit(true, 'rewards.getAFreeCoin');
  });

  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('rewards.enterReferralCode')}
      subtext={t('rewards.onlyCodesWarning', { region: name })}
      button={{ loading: isSubmitting, onPress: () => void submit(), children: t('submit') }}
    >
      <WellInput
        autoFocus
        variant={WellVariants.SingleField}
        autoCapitalize="none"
        placeholder={t('rewards.referralCode')}
        value={typed}
        onChangeText={setTyped}
        returnKeyType="done"
        onSubmitEditing={() => void submit()}
        highlightBorder={isUnknown}
      />
      <FormError visible={isUnknown}>{t('rewards.invalidReferralCode')}</FormError>
    </FormPage>
  );
}
