import { type ComponentProps, useState } from 'react';
import { useInvestGate } from '../../account/useInvestGate.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { PasswordInput } from '../../ui/inputs/PasswordInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { removeWithdrawalPassword, setWithdrawalPassword } from '../actions.ts';
import { useChangePassword } from './useChangePassword.ts';

interface Props {
  header?: ComponentProps<typeof FormPage>['header'];
  heading: string;
  subtext?: string;
  buttonText: string;
  /** The last one is the one that nothing can be sent without. */
  fields: Pick<ComponentProps<typeof PasswordInput>, 'placeholder' | 'password' | 'setPassword' | 'newPassword'>[];
  /** Shown once the exchange has said no. */
  refusal: string;
  isChanging: boolean;
  /** True when the exchange says no. */
  onSubmit: () => Promise<boolean>;
  /** Takes the button over from the form. */
  onPress?: () => void;
}

/** The exchange alone judges a password: what the app's own rule misses only colours the border. */
function PasswordPage({ fields, buttonText, refusal, isChanging, onSubmit, onPress, ...head }: Props) {
  const [wasTried, setWasTried] = useState(false);
  const [wasRefused, setWasRefused] = useState(false);
  const last = fields.length - 1;
  const submit = async () => {
    if (onPress) return onPress();
    setWasTried(true);
    if (fields[last]?.password && (await onSubmit())) setWasRefused(true);
  };
  return (
    <FormPage {...head} button={{ children: buttonText, loading: isChanging, onPress: () => void submit() }}>
      {fields.map((field, index) => (
        <PasswordInput
          key={field.placeholder}
          // Who sets the first password reads first what it is for.
          autoFocus={index === 0 && !field.newPassword}
          showRequirements={false}
          nextPressed={wasTried}
          {...(index === last && { returnKeyType: 'done', onSubmitEditing: () => void submit() })}
          {...field}
        />
      ))}
      <FormError visible={wasRefused}>{refusal}</FormError>
    </FormPage>
  );
}

export function CreateWithdrawalPassword() {
  const { t } = useLocale();
  const isOnExchange = useAppSelector(selectIsUserTovraAuthenticated);
  const becomeTrader = useInvestGate(() => undefined);
  const { change, isChanging } = useChangePassword();
  const [newPassword, setPassword] = useState('');
  return (
    <PasswordPage
      header={{ showBackArrow: false }}
      heading={t('withdrawalPassword')}
      subtext={t('setASeparatePasswordForWithdrawals')}
      buttonText={t('form.setPassword')}
      fields={[{ placeholder: t('withdrawalPassword'), password: newPassword, setPassword, newPassword: true }]}
      refusal={t('form.passwordCreationFailed')}
      isChanging={isChanging}
      onPress={isOnExchange ? undefined : becomeTrader}
      onSubmit={() =>
        change(setWithdrawalPassword({ newPassword }), { isSetAfter: true, doneText: 'form.passwordCreated' })
      }
    />
  );
}

export function ChangeWithdrawalPassword() {
  const { t } = useLocale();
  const { change, isChanging } = useChangePassword();
  const [password, setPassword] = useState('');
  const [newPassword, setNewPassword] = useState('');
  return (
    <PasswordPage
      heading={t('withdrawalPasswords.changePassword')}
      subtext={t('changeYourWithdrawalPassword')}
      buttonText={t('withdrawalPasswords.changePassword')}
      fields={[
        { placeholder: t('form.placeholder.currentWithdrawalPassword'), password, setPassword },
        {
          placeholder: t('newWithdrawalPassword'),
          password: newPassword,
          setPassword: setNewPassword,
          newPassword: true,
        },
      ]}
      refusal={t('form.passwordCreationFailed')}
      isChanging={isChanging}
      onSubmit={() => change(setWithdrawalPassword({ newPassword, password }), { doneText: 'form.passwordChanged' })}
    />
  );
}

export function WithdrawalPasswordDisable() {
  const { t } = useLocale();
  const { change, isChanging } = useChangePassword();
  const [password, setPassword] = useState('');
  return (
    <PasswordPage
      heading={t('form.disablePassword')}
      buttonText={t('form.disablePassword')}
      fields={[{ placeholder: t('form.placeholder.currentWithdrawalPassword'), password, setPassword }]}
      refusal={t('issueDisablingWithdrawalPassword')}
      isChanging={isChanging}
      onSubmit={() =>
        change(removeWithdrawalPassword({ password }), { isSetAfter: false, doneText: 'successfullyDisabled' })
      }
    />
  );
}
