/*
 * Lets the user type an amount of a coin, with its symbol behind the number. The text is held by
 * the caller and comes back through the quantity prop. When the caller can fill in the whole
 * holding, focusing the field also puts a button for that above the keyboard.
 */
import { use } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { AddTransactionRow } from '../transactionInputs/AddTransactionRow.tsx';
import { FormInputRow } from '../transactionInputs/FormInputRow.tsx';
import { KeyboardAccessoryContext } from '../transactionInputs/KeyboardAccessoryContext.ts';
import { useVLCoin } from '../transactionInputs/useVLCoin.ts';

interface Props {
  coinId: string;
  quantity: string;
  /**
   * Gets text, not a number, after the decimal input of the keyboard has been normalized for the
   * locale.
   */
  onChangeQuantity: (quantity: string) => void;
  /** Offers to fill in all that is held. */
  onSellAll?: () => void;
}

export function SelectQuantity({ coinId, quantity, onChangeQuantity, onSellAll }: Props) {
  const { normalizeOSKeyboardDecimalInput, tLegacy } = useLocale();
  // Without onSellAll, focus leaves the place above the keyboard as it is; blur empties it in both
  // cases.
  const { update } = use(KeyboardAccessoryContext);
  return (
    <AddTransactionRow label={tLegacy('quantity')} bottomBorder>
      <FormInputRow
        value={quantity}
        placeholder="0"
        shouldRightAlign
        appendToTextInput={getCoinDisplaySymbol(useVLCoin(coinId))}
        onChangeText={(text) => onChangeQuantity(normalizeOSKeyboardDecimalInput(text))}
        onFocus={() => onSellAll && update(<SellAll onPress={onSellAll} />)}
        onBlur={() => update()}
      />
    </AddTransactionRow>
  );
}

/**
 * Drawn by whoever shows the accessory, away from this row, so the handler has to come in as a
 * prop.
 */
function SellAll({ onPress }: { onPress: () => void }) {
  const { foreground } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <Touchable onPress={onPress} style={styles.all}>
      <VLText textStyle="small" color={foreground}>
        {tLegacy('sell_all_available')}
      </VLText>
    </Touchable>
  );
}

/**
 * Fills the room it is given, so a press beside the words counts too.
 */
const styles = StyleSheet.create({ all: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
