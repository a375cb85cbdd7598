import { useAppSelector } from '../../core/store/hooks.ts';
import { selectUserDefaultFiat } from '../../core/tovraUser/selectors.ts';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SIDES } from '../enums.ts';
import { BuySellEntry } from './BuySellEntry.tsx';
import { BuySellReview } from './BuySellReview.tsx';
import { BuyWithPicker } from './BuyWithPicker.tsx';
import { FrequencyPicker } from './FrequencyPicker.tsx';
import { otherThan, startForm } from './form.ts';
import type { QuickTradePages } from './pages.ts';
import { BuySellCompletePage, RecurringOrderCompletePage } from './ResultPages.tsx';
import { SelectAsset } from './SelectAsset.tsx';
import { SelectHeldAsset } from './SelectHeldAsset.tsx';
import { SellForPicker } from './SellForPicker.tsx';

interface Context {
  ownCurrency: string;
  nameWallet: (coin: string) => string;
}

const Stack = createFormStackSequence(
  'Modal_QuickTradeStack',
  {
    SelectAsset,
    SelectHeldAsset,
    'Buy Sell Entry': BuySellEntry,
    'Buy With Screen': BuyWithPicker,
    'Sell For Screen': SellForPicker,
    'Select Frequency Screen': FrequencyPicker,
    'Buy Sell Review': BuySellReview,
    'Buy Sell Complete': BuySellCompletePage,
    'Recurring Order Complete': RecurringOrderCompletePage,
  } satisfies FormStackScreens<QuickTradePages>,
  (params, { ownCurrency, nameWallet }: Context) => ({
    ...startForm(params, otherThan(params.assetSymbol ?? '', ownCurrency), nameWallet),
  }),
  ({ assetSymbol, side }) => {
    if (assetSymbol) return 'Buy Sell Entry';
    return side === SIDES.SELL ? 'SelectHeldAsset' : 'SelectAsset';
  },
  ['Buy With Screen', 'Sell For Screen', 'Select Frequency Screen'],
);

/** Buys an asset, or sells it, at a price that is shown first. */
export function Modal_QuickTradeStack() {
  const { t } = useLocale();
  const ownCurrency = useAppSelector(selectUserDefaultFiat);
  const context: Context = { ownCurrency, nameWallet: (asset) => t('trading.assetWallet', { asset }) };
  return <Stack additionalFormInitialStateContext={{ ...context }} />;
}
