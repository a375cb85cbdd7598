import { useAppSelector } from '../../core/store/hooks.ts';
import { selectUserDefaultFiat } from '../../core/tovraUser/selectors.ts';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import type { WalletBalance } from '../../wallet/wallets/records.ts';
import { selectFiat } from '../../wallet/wallets/selectors.ts';
import { BuyWithPicker } from '../trade/BuyWithPicker.tsx';
import { FrequencyPicker } from '../trade/FrequencyPicker.tsx';
import { RecurringOrderCompletePage } from '../trade/ResultPages.tsx';
import type { RecurringBuyPages } from './pages.ts';
import { startPlanForm } from './plan.ts';
import { RecurringBuyEntry } from './RecurringBuyEntry.tsx';
import { RecurringReview } from './RecurringReview.tsx';

interface Context {
  ownCurrency: string;
  money: WalletBalance[];
  nameWallet: (coin: string) => string;
}

const Stack = createFormStackSequence(
  'Modal_RecurringBuysStack',
  {
    'Recurring Buy Entry': RecurringBuyEntry,
    'Buy With Screen': BuyWithPicker,
    'Select Frequency Screen': FrequencyPicker,
    'Review Recurring Order': RecurringReview,
    'Recurring Order Complete': RecurringOrderCompletePage,
  } satisfies FormStackScreens<RecurringBuyPages>,
  ({ assetSymbol = '' }, { ownCurrency, money, nameWallet }: Context) => ({
    ...startPlanForm(assetSymbol, ownCurrency, money, nameWallet),
  }),
  undefined,
  ['Buy With Screen', 'Select Frequency Screen'],
);

/** Sets up a plan: the exchange buys an asset regularly. */
export function Modal_RecurringBuysStack() {
  const { t } = useLocale();
  const context: Context = {
    ownCurrency: useAppSelector(selectUserDefaultFiat),
    money: useAppSelector(selectFiat),
    nameWallet: (asset) => t('trading.assetWallet', { asset }),
  };
  return <Stack additionalFormInitialStateContext={{ ...context }} />;
}
