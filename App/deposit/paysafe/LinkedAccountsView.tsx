import { ScrollView, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SheetTitle } from '../../ui/modals/SheetTitle.tsx';
import { RowTexts } from '../../ui/rows/RowTexts.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import type { PaySafeRealTimeAccount } from '../../wallet/wallets/records.ts';
import { createPaySafeStyles } from './styles.ts';

interface Props {
  accounts: PaySafeRealTimeAccount[];
  selectedPaysafeId: string;
  onSelect: (id: string) => void;
  dismiss: () => void;
}

/** The banks that are linked, in a sheet. One that cannot pay yet can be looked at, too. */
export function LinkedAccountsView({ accounts, selectedPaysafeId, onSelect, dismiss }: Props) {
  const [styles, { text2, up }] = useThemedStyles(createPaySafeStyles);
  const { t } = useLocale();
  const select = (id: string) => {
    onSelect(id);
    dismiss();
  };
  return (
    <>
      <SheetTitle>{t('paysafe.availableAccounts')}</SheetTitle>
      <VLText textStyle="p" color={text2} style={{ marginHorizontal: edge.text }}>
        {t('paysafe.selectAnAccountToDepositFrom')}
      </VLText>
      <ScrollView alwaysBounceVertical={false} style={styles.accounts}>
        {accounts.map(({ id, iban, status }) => {
          const isSelected = String(id) === selectedPaysafeId;
          return (
            <Touchable key={id} aria-selected={isSelected} onPress={() => select(String(id))} style={styles.accountRow}>
              <View style={styles.account}>
                <RowTexts text={`${t('account')} ${iban ?? ''}`} subText={t(status)} />
              </View>
              {isSelected && <Icon flush="right" name="Checkmark" size={24} color={up} />}
            </Touchable>
          );
        })}
      </ScrollView>
    </>
  );
}
