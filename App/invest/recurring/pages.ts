import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';

/** The pages on which a plan is made. */
export interface RecurringBuyPages {
  'Recurring Buy Entry': undefined;
  'Buy With Screen': undefined;
  'Select Frequency Screen': undefined;
  'Review Recurring Order': undefined;
  'Recurring Order Complete': undefined;
}
export const useRecurringBuyNavigation = useFormStackNavigation<RecurringBuyPages>;
