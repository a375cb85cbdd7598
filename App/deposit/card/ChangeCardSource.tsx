/*
 * Lists the linked cards in a sheet, where a tap on a usable one reports its id and closes the
 * sheet. One function supplies both the note beside a card and the decision whether it can be
 * chosen, so the two cannot disagree.
 */
import { useAppSelector } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import type { CircleCardRecord } from '../../wallet/wallets/records.ts';
import { selectCircleCards } from '../../wallet/wallets/selectors.ts';
import { SourceOption, SourceSheet } from '../amount/SourceOption.tsx';

interface Props {
  visible: boolean;
  selectedId: string | undefined;
  onSelect: (id: string) => void;
  dismiss: () => void;
}

/**
 * A card in needsDepositVerification stays pending even after a failed attempt; only "successful"
 * ends that.
 */
const isPending = ({ status, depositVerificationStatus }: CircleCardRecord) =>
  (status === 'pending' || status === 'needsDepositVerification') && depositVerificationStatus !== 'successful';

/** Another card to pay with. Those that cannot pay are listed all the same. */
export function ChangeCardSource({ visible, selectedId, onSelect, dismiss }: Props) {
  const { t } = useLocale();
  const cards = Object.values(useAppSelector(selectCircleCards));
  // Undefined means that the card can be chosen; a note of either kind disables its row.
  const noteOf = (card: CircleCardRecord) => {
    if (card.status === 'rejected') return t('cards.rejected');
    return isPending(card) ? t('cards.pending') : undefined;
  };
  const link = () => {
    dismiss();
    mainNav.navigate('Modal_CreditDebitCardStack');
  };
  // Ids are compared as strings, so that 7 and "7" are the same card.
  return (
    <SourceSheet visible={visible} dismiss={dismiss} onAdd={link}>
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
    </SourceSheet>
  );
}
