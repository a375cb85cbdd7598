import { useRoute } from '@react-navigation/native';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { PrizePage } from './PrizePage.tsx';
import type { QuickTradePages } from './pages.ts';

export function BuySellCompletePage() {
  const { prize, recurringBuyFlow } = (useRoute().params ?? {}) as QuickTradePages['Buy Sell Complete'];
  return <PrizePage prize={prize} recurringBuyFlow={recurringBuyFlow} />;
}

export const RecurringOrderCompletePage = () => <ConfirmationPage textTranslationKey="recurring.recurringBuySet" />;
