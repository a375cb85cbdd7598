/*
 * Fills the general fiat currency selector with the texts and search location of the portfolio's
 * default currency; the current coin and the callback for a new one come from the route.
 */
import { searchLocations } from '../../markets/coinSearch/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import { FiatCurrencySelector } from '../selection/FiatCurrencySelector.tsx';
import type { DefaultFiatParams } from './routes.ts';

function Setting({ coin, onUpdateDefaultFiat }: DefaultFiatParams) {
  const { tLegacy } = useLocale();
  return (
    <FiatCurrencySelector
      location={searchLocations.DEFAULT_FIAT_SETTINGS}
      coin={coin}
      onUpdateDefaultFiat={onUpdateDefaultFiat}
      placeholder={tLegacy('settings_search')}
      title={tLegacy('settings_set_default_fiat')}
    />
  );
}

/**
 * Turns the route's params into props, so Setting needs no navigation code.
 */
export const DefaultFiatCurrencySetting = withRouteParamsAsProps(Setting);
