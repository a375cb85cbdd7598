import { useState } from 'react';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { PasswordInput } from '../../ui/inputs/PasswordInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { removeWithdrawalPassword, setWithdrawalPassword } from '../actions.ts';
import { useChangePassword } from './useChangePassword.ts';

// The exchange alone judges a password: what the app's own rule misses only colours the border.

export function CreateWithdrawalPassword() {
  const { t } = useLocale();
  const isOnExchange = useAppSelector(selectIsUserTovraAuthenticated);
  const becomeTrader = useInvestGate(() => undefined);
  const { change, isChanging } = useChangePassword();
  const [newPassword, setNewPassword] = useState('');
  const [wasTried, setWasTried] = useState(false);
  const [isRefused, setIsRefused] = useState(false);

  const submit = async () => {
    if (!isOnExchange) return becomeTrader();
    setWasTried(true);
    if (!newPassword) return;
    const request = setWithdrawalPassword({ newPassword });
    setIsRefused(await change(request, { isSetAfter: true, doneText: 'form.passwordCreated' }));
  };
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('withdrawalPassword')}
      subtext={t('setASeparatePasswordForWithdrawals')}
      button={{ children: t('form.setPassword'), loading: isChanging, onPress: () => void submit() }}
    >
      <PasswordInput
        newPassword
        showRequirements={false}
        nextPressed={wasTried}
        placeholder={t('withdrawalPassword')}
        password={newPassword}
        setPassword={setNewPassword}
        returnKeyType="done"
        onSubmitEditing={() => void submit()}
      />
      <FormError visible={isRefused}>{t('form.passwordCreationFailed')}</FormError>
    </FormPage>
  );
}

export function ChangeWithdrawalPassword() {
  const { t } = useLocale();
  const { change, isChanging } = useChangePassword();
  const [password, setPassword] = useState('');
  const [newPassword, setNewPassword] = useState('');
  const [wasTried, setWasTried] = useState(false);
  const [isRefused, setIsRefused] = useState(false);

  const submit = async () => {
    setWasTried(true);
    if (!newPassword) return;
    const request = setWithdrawalPassword({ newPassword, password });
    setIsRefused(await change(request, { doneText: 'form.passwordChanged' }));
  };
  return (
    <FormPage
      heading={t('withdrawalPasswords.changePassword')}
      subtext={t('changeYourWithdrawalPassword')}
      button={{ children: t('withdrawalPasswords.changePassword'), loading: isChanging, onPress: () => void submit() }}
    >
      <PasswordInput
        autoFocus
        showRequirements={false}
        nextPressed={wasTried}
        placeholder={t('form.placeholder.currentWithdrawalPassword')}
        password={password}
        setPassword={setPassword}
      />
      <PasswordInput
        newPassword
        showRequirements={false}
        nextPressed={wasTried}
        placeholder={t('newWithdrawalPassword')}
        password={newPassword}
        setPassword={setNewPassword}
        returnKeyType="done"
        onSubmitEditing={() => void submit()}
      />
      <FormError visible={isRefused}>{t('form.passwordCreationFailed')}</FormError>
    </FormPage>
  );
}

export function WithdrawalPasswordDisable() {
  const { t } = useLocale();
  const { change, isChanging } = useChangePassword();
  const [password, setPassword] = useState('');
  const [wasTried, setWasTried] = useState(false);
  const [wasRefused, setWasRefused] = useState(false);

  const submit = async () => {
    setWasTried(true);
    if (!password) return;
    const request = removeWithdrawalPassword({ password });
    if (await change(request, { isSetAfter: false, doneText: 'successfullyDisabled' })) setWasRefused(true);
  };
  return (
    <FormPage
      heading={t('form.disablePassword')}
      button={{ children: t('form.disablePassword'), loading: isChanging, onPress: () => void submit() }}
    >
      <PasswordInput
        autoFocus
        showRequirements={false}
        nextPressed={wasTried}
        placeholder={t('form.placeholder.currentWithdrawalPassword')}
        password={password}
        setPassword={setPassword}
        returnKeyType="done"
        onSubmitEditing={() => void submit()}
      />
      <FormError visible={wasRefused}>{t('issueDisablingWithdrawalPassword')}</FormError>
    </FormPage>
  );
}
