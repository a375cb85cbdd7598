import { ScrollView, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import type { CircleCardRecord } from '../../wallet/wallets/records.ts';
import { selectCircleCards } from '../../wallet/wallets/selectors.ts';
import { SourceOption, sourceStyles } from '../amount/SourceOption.tsx';
import { SheetTitle } from '../options/SheetTitle.tsx';

interface Props {
  visible: boolean;
  selectedId: string | undefined;
  onSelect: (id: string) => void;
  dismiss: () => void;
}

const isPending = ({ status, depositVerificationStatus }: CircleCardRecord) =>
  (status === 'pending' || status === 'needsDepositVerification') && depositVerificationStatus !== 'successful';

/** Another card to pay with. Those that cannot pay are listed all the same. */
export function ChangeCardSource({ visible, selectedId, onSelect, dismiss }: Props) {
  const { t } = useLocale();
  const cards = Object.values(useAppSelector(selectCircleCards));
  const noteOf = (card: CircleCardRecord) => {
    if (card.status === 'rejected') return t('cards.rejected');
    return isPending(card) ? t('cards.pending') : undefined;
  };
  const link = () => {
    dismiss();
    mainNav.navigate('Modal_CreditDebitCardStack');
  };
  return (
    <BottomModal show={visible} dismiss={dismiss} label={t('changeSource')}>
      <SheetTitle>{t('changeSource')}</SheetTitle>
      <ScrollView alwaysBounceVertical={false} style={sourceStyles.list}>
        {cards.map((card) => (
          <SourceOption
            key={card.id}
            iconName="Card"
            name={card.name}
            mask={card.data?.mask}
            note={noteOf(card)}
            isSelected={String(card.id) === String(selectedId)}
            disabled={noteOf(card) !== undefined}
            onPress={() => {
              onSelect(card.id);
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
