/*
 * Lets the user type a fee and choose the coin it is paid in. The amount and the coin travel
 * separately: text goes out through onChangeFee, while the coin is picked from a strip that this
 * row places above the keyboard.
 */
import { use } from 'react';
import type { Coin } from '../../markets/coins/types.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { safelyGetCurrencySign } from '../../ui/price/currencySign.ts';
import { AddTransactionRow } from '../transactionInputs/AddTransactionRow.tsx';
import { FeeCoinAccessory } from '../transactionInputs/FeeCoinAccessory.tsx';
import { FormInputRow } from '../transactionInputs/FormInputRow.tsx';
import { KeyboardAccessoryContext } from '../transactionInputs/KeyboardAccessoryContext.ts';

interface Props {
  /** The coin that the fee is paid in. */
  displayCoin?: Coin;
  fee: string;
  /** The coins offered above the keyboard. */
  feeCarouselData: string[];
  onChangeFee: (fee: string) => void;
  onChangeFeeCoin: (coin: Coin) => void;
}

export function SelectFee({ displayCoin, fee, feeCarouselData, onChangeFee, onChangeFeeCoin }: Props) {
  const { normalizeOSKeyboardDecimalInput, tLegacy } = useLocale();
  // Focus fills the shared place above the keyboard and blur empties it by calling update with
  // nothing, so the coins don't linger for the next field.
  const { update } = use(KeyboardAccessoryContext);
  // Stands before the amount when there is one; otherwise the symbol follows the amount, so the
  // two don't appear together.
  const sign = safelyGetCurrencySign(displayCoin);
  return (
    <AddTransactionRow label={tLegacy('fee')} bottomBorder>
      <FormInputRow
        value={fee}
        placeholder="0"
        shouldRightAlign
        prependToTextInput={sign}
        appendToTextInput={sign ? undefined : getCoinDisplaySymbol(displayCoin)}
        onChangeText={(text) => onChangeFee(normalizeOSKeyboardDecimalInput(text))}
        onFocus={() => update(<FeeCoinAccessory data={feeCarouselData} onPress={onChangeFeeCoin} />)}
        onBlur={() => update()}
      />
    </AddTransactionRow>
  );
}
