import { ScrollView, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { selectCircleAchAccountsList } from '../../wallet/wallets/selectors.ts';
import { SourceOption, sourceStyles } from '../amount/SourceOption.tsx';
import { SheetTitle } from '../options/SheetTitle.tsx';
import { nameAccount } from './pages.ts';
import { useOpenPlaid } from './useOpenPlaid.ts';

interface Props {
  visible: boolean;
  dismiss: () => void;
  onSelect: (id: string) => void;
}

/** Another bank account to pay with. */
export function ChangeACHSource({ visible, dismiss, onSelect }: Props) {
  const { t } = useLocale();
  const accounts = useAppSelector(selectCircleAchAccountsList);
  const link = useOpenPlaid(dismiss, dismiss);
  return (
    <BottomModal show={visible} dismiss={dismiss} label={t('changeSource')}>
      <SheetTitle>{t('changeSource')}</SheetTitle>
      <ScrollView alwaysBounceVertical={false} style={sourceStyles.list}>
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
      </ScrollView>
      <View style={sourceStyles.add}>
        <GhostButton onPress={link}>{t('bankAccounts.addAccount')}</GhostButton>
      </View>
    </BottomModal>
  );
}
