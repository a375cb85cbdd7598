import { useAppSelector } from '../../core/store/hooks.ts';
import { selectCircleAchAccountsList } from '../../wallet/wallets/selectors.ts';
import { SourceOption, SourceSheet } from '../amount/SourceOption.tsx';
import { nameAccount } from './pages.ts';
import { useOpenPlaid } from './useOpenPlaid.ts';

interface Props {
  visible: boolean;
  dismiss: () => void;
  onSelect: (id: string) => void;
}

/** Another bank account to pay with. */
export function ChangeACHSource({ visible, dismiss, onSelect }: Props) {
  const accounts = useAppSelector(selectCircleAchAccountsList);
  const link = useOpenPlaid(dismiss, dismiss);
  return (
    <SourceSheet visible={visible} dismiss={dismiss} onAdd={link}>
      {accounts.map((account) => (
        <SourceOption
          key={account.id}
          iconName="Bank"
          name={nameAccount(account)}
          mask={account.data?.mask}
          onPress={() => {
            onSelect(account.id);
            dismiss();
          }}
        />
      ))}
    </SourceSheet>
  );
}
