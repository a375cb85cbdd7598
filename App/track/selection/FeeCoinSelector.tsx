import { searchLocations } from '../../markets/coinSearch/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import { FiatCurrencySelector, type FiatCurrencySelectorProps } from './FiatCurrencySelector.tsx';

function Selector({ coin, onUpdateDefaultFiat }: Pick<FiatCurrencySelectorProps, 'coin' | 'onUpdateDefaultFiat'>) {
  const { t, tLegacy } = useLocale();
  return (
    <FiatCurrencySelector
      location={searchLocations.GENERIC}
      coin={coin}
      onUpdateDefaultFiat={onUpdateDefaultFiat}
      placeholder={tLegacy('coin_form_search_for_coin')}
      title={t('selectFeeCurrency')}
    />
  );
}

/** Any coin can pay a fee. */
export const FeeCoinSelector = withRouteParamsAsProps(Selector);
