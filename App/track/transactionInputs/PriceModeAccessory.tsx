import { use } from 'react';
import { useLocale } from '../../ui/locale/context.ts';
import type { PRICE_MODES } from '../transactionForm/types.ts';
import { AccessoryChip, AccessoryChips } from './AccessoryChips.tsx';
import { KeyboardAccessoryContext } from './KeyboardAccessoryContext.ts';

interface Props {
  data: Record<string, PRICE_MODES>;
  onPress: (mode: PRICE_MODES) => void;
}

export function PriceModeAccessory({ data, onPress }: Props) {
  const { tLegacy } = useLocale();
  const { priceMode } = use(KeyboardAccessoryContext);
  return (
    <AccessoryChips>
      {Object.values(data).map((mode) => (
        <AccessoryChip key={mode} label={tLegacy(mode)} isSelected={mode === priceMode} onPress={() => onPress(mode)} />
      ))}
    </AccessoryChips>
  );
}
