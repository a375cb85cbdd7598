/*
 * Takes a new email address, or has the present one confirmed again, and leads on to the
 * confirmation page. The address lives in the flow's form, which other pages share, while the
 * local state holds only whether a submit was tried and whether one is running. Both the button
 * and the keyboard's key go through the same locked `submit`, which validates, sends one request
 * and navigates if there was no error.
 */
import { useState } from 'react';
import { patchUser, sendConfirmationEmail } from '../../core/auth/actions.ts';
import { selectAccessTokenUser } from '../../core/auth/selectors.ts';
import { lookUp } from '../../core/data.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { takeBackBanner } from '../../ui/banners/banner.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { type EmailAttribution, getConfirmationLink, isEmailRefused } from './email.ts';
import { useProfileNavigation } from './pages.ts';

export interface EmailForm {
  attribution?: EmailAttribution;
  email: string;
  /** Where it is the only one that may be entered. */
  fixedEmail?: string;
}

/**
 * Reasons without an entry, and a missing one, fall back to `enterYourNewEmail`.
 */
const headings: Partial<Record<EmailAttribution, string>> = {
  invest: 'enableInvestingOnYourAccount',
  authMigration: 'account.youMustVerifyYourEmailToContinue',
};

export function ChangeEmailScreen() {
  const { t } = useLocale();
  const { dispatch, getState } = useAppStore();
  const { navigate } = useProfileNavigation();
  const ownEmail = useAppSelector((state) => selectAccessTokenUser(state)?.email);
  const [{ attribution, email, fixedEmail }, , replace] = useForm<EmailForm & Record<string, unknown>>();
  const [wasTried, setWasTried] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const isRefused = isEmailRefused({ email, ownEmail, fixedEmail, wasTried });

  const submit = useAsyncCallbackWithLock(async () => {
    setWasTried(true);
    // `wasTried` is passed as true because the state set above reaches only the next render; the
    // constant here may still be false. The empty case needs its own check, as the keyboard can
    // submit while the button is disabled.
    if (!email || isEmailRefused({ email, ownEmail, fixedEmail, wasTried: true })) return;
    setIsBusy(true);
    takeBackBanner();
    const deeplink = getConfirmationLink(attribution, selectTovraUser(getState())?.kycLevel ?? KYCLevel.ZERO);
    // An unchanged address needs no patch of the user, just another confirmation mail. Both
    // requests carry the same link.
    const request = email === ownEmail ? sendConfirmationEmail(deeplink) : patchUser({ deeplink, email });
    const { error } = await dispatch(request);
    // Cleared before the error is looked at, so that a failed request leaves the form usable.
    setIsBusy(false);
    if (!error) navigate('Confirm New Email');
  });
  // With `authMigration` the header offers neither back nor dismiss, with `invest` only dismiss.
  // Without an email of one's own there is no back arrow either.
  return (
    <FormPage
      header={{
        showBackArrow: !!ownEmail && attribution !== 'invest' && attribution !== 'authMigration',
        showDismiss: attribution !== 'authMigration',
      }}
      heading={t(lookUp(headings, attribution) ?? 'enterYourNewEmail')}
      subtext={t('account.yourVellarinAccountEmailGoingForward')}
      button={{ children: t('form.next'), disabled: !email, loading: isBusy, onPress: () => void submit() }}
    >
      <WellInput
        variant={WellVariants.SingleField}
        autoFocus
        autoCapitalize="none"
        autoComplete="email"
        keyboardType="email-address"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => void submit()}
        placeholder={t('form.placeholder.email')}
        value={email}
        onChangeText={(text) => {
          // Keyboards and password managers add a space after an address.
          const address = text.trim();
          if (!/\s/.test(address)) replace({ email: address });
        }}
        highlightBorder={isRefused}
      />
      <FormError visible={isRefused}>{t('form.invalid.email')}</FormError>
    </FormPage>
  );
}
