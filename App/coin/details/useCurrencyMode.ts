import { useState } from 'react';
import { toggleCoinViewCurrencyMode } from '../../core/settings/actions.ts';
import { type CoinViewCurrencyMode, coinViewCurrencyModes } from '../../core/settings/constants.ts';
import { selectCoinViewCurrencyMode } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';

const { BASE, DEFAULT_FIAT } = coinViewCurrencyModes;
const modeOf = (displayPriceInBase?: string) =>
  ({ true: BASE, false: DEFAULT_FIAT })[displayPriceInBase ?? ''] as CoinViewCurrencyMode | undefined;

/** The currency that prices are shown in, and its switch. What a link asks for counts until the user switches. */
export function useCurrencyMode(displayPriceInBase?: string) {
  const dispatch = useAppDispatch();
  const [asked, setAsked] = useState(() => modeOf(displayPriceInBase));
  const stored = useAppSelector(selectCoinViewCurrencyMode) ?? DEFAULT_FIAT;
  const mode = asked ?? stored;
  const toggle = () => {
    setAsked(undefined);
    if (stored === mode) dispatch(toggleCoinViewCurrencyMode());
  };
  return [mode, toggle] as const;
}
