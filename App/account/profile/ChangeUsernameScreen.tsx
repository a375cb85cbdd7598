import { useState } from 'react';
import { Platform } from 'react-native';
import { patchUser } from '../../core/auth/actions.ts';
import { selectAccessTokenUser } from '../../core/auth/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useProfileNavigation } from './pages.ts';
import { useCheckAvailability } from './useCheckAvailability.ts';

export function ChangeUsernameScreen() {
  const { t, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const navigation = useProfileNavigation();
  const current = useAppSelector((state) => selectAccessTokenUser(state)?.username ?? '');
  const [username, setUsername] = useState(current);
  const [isBusy, setIsBusy] = useState(false);
  const hasRightLetters = /^[a-z\d_.]*$/i.test(username);
  const isNew = username !== current;
  const { completed, available } = useCheckAvailability(
    username,
    'username',
    username.length > 2 && isNew && hasRightLetters,
  );
  const isWrong = !hasRightLetters || (isNew && !available);

  const submit = useAsyncCallbackWithLock(async () => {
    if (isWrong) return;
    setIsBusy(true);
    const answer = await dispatch(patchUser({ username }));
    setIsBusy(false);
    if (!answer.error) navigation.replace('Change Username Confirmed');
  });
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('changeYourUsername')}
      button={{
        children: t('form.change'),
        disabled: !username || !completed,
        loading: isBusy,
        onPress: () => void submit(),
      }}
    >
      <WellInput
        variant={WellVariants.SingleField}
        autoFocus
        autoCapitalize="none"
        autoComplete="username"
        keyboardType={Platform.OS === 'ios' ? 'ascii-capable' : 'visible-password'}
        maxLength={15}
        placeholder={tLegacy('username')}
        value={username}
        onChangeText={setUsername}
        highlightBorder={isWrong}
      />
      <FormError visible={isWrong}>
        {hasRightLetters ? tLegacy('username_has_been_taken') : t('onlyAlphaNumericsPeriodUnderscoreAllowed')}
      </FormError>
    </FormPage>
  );
}

export function ChangeUsernameConfirmedScreen() {
  const navigation = useProfileNavigation();
  return (
    <ConfirmationPage
      textTranslationKey="yourUsernameHasBeenChanged"
      onDone={() => navigation.popTo('Profile Settings')}
    />
  );
}
