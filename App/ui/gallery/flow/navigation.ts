import { useFormStackNavigation } from '../../form/useFormStackNavigation.ts';

/** The pages of the example, and what each asks for. */
export interface ExampleFlowPages {
  Amount: undefined;
  Name: undefined;
  Address: undefined;
  Code: undefined;
  Review: undefined;
  Done: { size: string };
}
export const useExampleFlowNavigation = useFormStackNavigation<ExampleFlowPages>;
