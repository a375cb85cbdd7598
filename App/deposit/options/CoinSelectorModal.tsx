import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraCoinsMapBySymbol } from '../../invest/coins/selectors.ts';
import { SIDES } from '../../invest/enums.ts';
import { selectIsOfferKnown } from '../../invest/markets/selectors.ts';
import { NoCoinsFound } from '../../invest/NoCoinsFound.tsx';
import { useWhitelistedMarkets } from '../../invest/useInvestWalletsAndCoins.ts';
import { useTovraFiatCoins } from '../../invest/useTovraFiatCoins.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { SearchBar } from '../../ui/inputs/SearchBar.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { SheetTitle } from '../../ui/modals/SheetTitle.tsx';
import { CoinRow } from '../../ui/rows/CoinRow.tsx';
import { PickerRow } from '../../ui/rows/PickerRow.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { type CoinFilter, listCoins } from './pickerLists.ts';

interface Choice extends CoinFilter {
  dismiss: () => void;
  /** Before the sheet closes. */
  onUpdate: (symbol: string) => void;
  /** Also lists the `assetSymbol` of the form around it, which is left out otherwise. */
  excludeFilterByAssetSymbol?: boolean;
}

interface Props extends Choice {
  show: boolean;
  title: string;
  onModalHide?: () => void;
}

/** A coin to choose, with a search. In a form it marks the `quoteSymbol`. */
export function CoinSelectorModal({ show, title, onModalHide, ...choice }: Props) {
  const { t } = useLocale();
  const { background: backgroundColor } = useThemeColors();
  const [text, setText] = useState('');
  return (
    <BottomModal
      maxHeight
      show={show}
      dismiss={choice.dismiss}
      onModalHide={onModalHide}
      label={title}
      // On the ground of other sheets nobody would see the search field.
      style={{ backgroundColor }}
    >
      <SheetTitle>{title}</SheetTitle>
      <SearchBar
        showCancel
        placeholder={t('search.allCoins')}
        value={text}
        onChangeText={setText}
        style={styles.search}
      />
      <CoinList {...choice} text={text} />
    </BottomModal>
  );
}

/** Follows the markets, so it is there only while it is seen. */
function CoinList({
  text,
  dismiss,
  onUpdate,
  excludeFilterByAssetSymbol = false,
  ...filter
}: Choice & { text: string }) {
  const [{ assetSymbol, quoteSymbol, side }] = useForm();
  const coins = useAppSelector(selectTovraCoinsMapBySymbol);
  const traded = useWhitelistedMarkets()
    .map(({ baseCurrency }) => baseCurrency)
    .filter((symbol) => excludeFilterByAssetSymbol || symbol !== assetSymbol);
  const depositable = useTovraFiatCoins(true).map(({ id }) => id);
  const isKnown = useAppSelector(selectIsOfferKnown);
  return (
    <FlatList
      data={isKnown ? listCoins(traded, depositable, coins, filter, text) : []}
      keyExtractor={(symbol) => symbol}
      keyboardShouldPersistTaps="handled"
      ListEmptyComponent={NoCoinsFound}
      renderItem={({ item: symbol }) => (
        <PickerRow
          selected={symbol === quoteSymbol && (side === SIDES.SELL ? 'down' : 'up')}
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

const styles = StyleSheet.create({ search: { marginHorizontal: edge.box, marginBottom: space[8] } });
