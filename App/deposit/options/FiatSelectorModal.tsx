import { FlatList } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserPreferredDepositFiat } from '../../core/tovraUser/selectors.ts';
import { useTovraFiatCoins } from '../../invest/useTovraFiatCoins.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { SheetTitle } from '../../ui/modals/SheetTitle.tsx';
import { CoinRow } from '../../ui/rows/CoinRow.tsx';
import { PickerRow } from '../../ui/rows/PickerRow.tsx';
import { listFiats } from './pickerLists.ts';

interface Choice {
  dismiss: () => void;
  /** Before the sheet closes. */
  onUpdate: (symbol: string) => void;
}

interface Props extends Choice {
  show: boolean;
  title: string;
}

/** A currency to choose among those that the user's region can deposit. In a form it marks the `quoteSymbol`. */
export const FiatSelectorModal = ({ show, title, ...choice }: Props) => (
  <BottomModal show={show} dismiss={choice.dismiss} label={title}>
    <SheetTitle>{title}</SheetTitle>
    <FiatList {...choice} />
  </BottomModal>
);

function FiatList({ dismiss, onUpdate }: Choice) {
  const [quoteSymbol] = useForm<string | undefined>('quoteSymbol');
  const preferred = useAppSelector(selectTovraUserPreferredDepositFiat);
  const depositable = useTovraFiatCoins(true).map(({ id }) => id);
  return (
    <FlatList
      data={listFiats(depositable, preferred)}
      keyExtractor={(symbol) => symbol}
      renderItem={({ item: symbol }) => (
        <PickerRow
          selected={symbol === quoteSymbol && 'up'}
          onPress={() => {
            onUpdate(symbol);
            dismiss();
          }}
        >
          <CoinRow symbol={symbol} />
        </PickerRow>
      )}
    />
  );
}
