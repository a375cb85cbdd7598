import { useNavigation } from '@react-navigation/native';
import { useHeaderOverrides } from '../ui/headers/headerOverrides.ts';
import { useDismiss } from '../ui/utils/DismissContext.ts';
import { useDisableDismiss } from '../ui/utils/useDisableDismiss.ts';

/**
 * For the first page of an identity stack: there the phone's back button would close the whole flow with all that was
 * typed, and not ask like the cross. In another flow it leads back to that one's page.
 */
export function useBackButtonAsCross() {
  const dismiss = useDismiss();
  const { hideDismiss } = useHeaderOverrides();
  const navigation = useNavigation();
  useDisableDismiss(true, () => {
    if (hideDismiss) return;
    const flow = navigation.getParent();
    const isPart = flow?.getParent() !== undefined && (flow.getState()?.index ?? 0) > 0;
    if (isPart) navigation.goBack();
    else dismiss?.();
  });
}
