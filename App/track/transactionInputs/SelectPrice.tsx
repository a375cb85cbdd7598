import { use } from 'react';
import type { Coin } from '../../markets/coins/types.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { safelyGetCurrencySign } from '../../ui/price/currencySign.ts';
import { PRICE_MODES } from '../transactionForm/types.ts';
import { AddTransactionRow } from './AddTransactionRow.tsx';
import { FormInputRow } from './FormInputRow.tsx';
import { KeyboardAccessoryContext } from './KeyboardAccessoryContext.ts';
import { PriceModeAccessory } from './PriceModeAccessory.tsx';

interface Props {
  /** The coin that the price is in. */
  displayCoin?: Coin;
  price: string;
  selectedPriceMode: PRICE_MODES;
  onChangePrice: (price: string) => void;
  onChangePriceMode: (mode: PRICE_MODES) => void;
}

export function SelectPrice({ displayCoin, price, selectedPriceMode, onChangePrice, onChangePriceMode }: Props) {
  const { normalizeOSKeyboardDecimalInput, tLegacy } = useLocale();
  const { update } = use(KeyboardAccessoryContext);
  const sign = safelyGetCurrencySign(displayCoin);
  return (
    <AddTransactionRow label={tLegacy(selectedPriceMode)} bottomBorder>
      <FormInputRow
        value={price}
        placeholder="0"
        shouldRightAlign
        prependToTextInput={sign}
        appendToTextInput={sign ? undefined : getCoinDisplaySymbol(displayCoin)}
        onChangeText={(text) => onChangePrice(normalizeOSKeyboardDecimalInput(text))}
        onFocus={() => update(<PriceModeAccessory data={PRICE_MODES} onPress={onChangePriceMode} />)}
        onBlur={() => update()}
      />
    </AddTransactionRow>
  );
}
