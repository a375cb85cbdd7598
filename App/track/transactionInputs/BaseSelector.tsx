import { AllBasesSelector, type AllBasesSelectorProps } from './AllBasesSelector.tsx';
import { ExchangePairBaseSelector, type ExchangePairBaseSelectorProps } from './ExchangePairBaseSelector.tsx';

interface Props extends AllBasesSelectorProps, ExchangePairBaseSelectorProps {
  /** Any coin, and not only those in which the exchange trades this one. */
  allowAllBases?: boolean;
}

/** Lets the user choose the other coin of a pair, in a control that the host draws. */
export function BaseSelector({ allowAllBases = false, ...props }: Props) {
  return allowAllBases ? <AllBasesSelector {...props} /> : <ExchangePairBaseSelector {...props} />;
}
