import type { Coin } from '../../markets/coins/types.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { Switch } from '../../ui/controls/Switch';
import { useLocale } from '../../ui/locale/context.ts';
import { AddTransactionRow } from './AddTransactionRow.tsx';

interface Props {
  deductFromBase: boolean;
  displayCoin?: Coin;
  feeCoin?: Coin;
  onChangeDeductFromBase: (deductFromBase: boolean) => void;
}

/** Whether a trade also changes what is held of the coin that paid for it. */
export function DeductFromBaseSwitchRow({ deductFromBase, displayCoin, feeCoin, onChangeDeductFromBase }: Props) {
  const { tLegacy } = useLocale();
  const base = getCoinDisplaySymbol(displayCoin);
  const fee = getCoinDisplaySymbol(feeCoin);
  const label =
    fee && fee !== base
      ? tLegacy('update_base_and_fee_holdings', { base, fee })
      : tLegacy('update_base_holdings', { base });
  return (
    <AddTransactionRow label={label} bottomBorder>
      <Switch
        aria-label={label}
        value={deductFromBase}
        onValueChange={onChangeDeductFromBase}
        style={{ transform: [{ scale: 0.7 }], transformOrigin: 'right' }}
      />
    </AddTransactionRow>
  );
}
