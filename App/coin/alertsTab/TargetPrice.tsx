import { OldPrice } from '../../ui/price/OldPrice.tsx';
import type { Alert } from '../alerts/types.ts';

/** All its digits: in yen or won, "₩1.35MM" would stand for many alerts. */
export const TargetPrice = ({ alert: { base, triggerCondition } }: { alert: Alert }) => (
  <OldPrice abbreviate={false} price={triggerCondition.thresholdPrice} displayCoin={base} allowFontScaling={false} />
);
