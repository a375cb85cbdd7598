import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';
import type { Prize } from '../quotes/types.ts';

/** The pages of a trade, and what each asks for. */
export interface QuickTradePages {
  'Buy Sell Entry': undefined;
  'Buy With Screen': undefined;
  'Sell For Screen': undefined;
  'Select Frequency Screen': undefined;
  'Buy Sell Review': undefined;
  'Buy Sell Complete': { prize?: Prize | null; recurringBuyFlow?: boolean };
  'Recurring Order Complete': undefined;
  SelectAsset: undefined;
  SelectHeldAsset: undefined;
}
export const useQuickTradeNavigation = useFormStackNavigation<QuickTradePages>;
