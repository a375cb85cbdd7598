import { Children, isValidElement, type ReactNode } from 'react';
import { selectHideBalancesMode } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { VLText, type VLTextProps } from '../text/VLText.tsx';
import { PRICE_FALLBACK_SYMBOL } from './currencySign.ts';

/** Shows its amounts, or, while balances are hidden, the `VLText` labels written beside them. */
export function Balance({ children, ...rest }: VLTextProps) {
  const isHidden = useAppSelector(selectHideBalancesMode);
  const isLabel = (child: ReactNode) => isValidElement(child) && child.type === VLText;
  const parts = Children.toArray(children);
  const shown =
    isHidden && parts.length === 1
      ? PRICE_FALLBACK_SYMBOL
      : parts.filter((part) => isLabel(part) === Boolean(isHidden));
  return <VLText {...rest}>{shown}</VLText>;
}
