import { type NavigationProp, type ParamListBase, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useRef, useState } from 'react';

/** For what must end on the page where it began: meanwhile the page cannot be left, and a second run does nothing. */
export function useStayingTask() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const isBusy = useRef(false);
  const [isRunning, setIsRunning] = useState(false);
  // Whoever leaves right after the end is faster than the next drawing.
  usePreventRemove(isRunning, ({ data: { action } }) => {
    if (isBusy.current) return;
    // To whom it was meant for: this page's own stack would only go one page back, where its whole flow is to close.
    let owner: NavigationProp<ParamListBase> | undefined = navigation;
    while (owner && !owner.getState()?.routes.some(({ key }) => key === action.source)) owner = owner.getParent();
    // What came from nowhere still does: this page is no place in the stacks around it.
    (owner ?? navigation).dispatch({ source: undefined, ...action });
  });

  /** Nothing comes back from a run that did not begin. */
  const run = async <Result>(task: () => Promise<Result>): Promise<Result | undefined> => {
    if (isBusy.current) return undefined;
    isBusy.current = true;
    setIsRunning(true);
    try {
      return await task();
    } finally {
      isBusy.current = false;
      setIsRunning(false);
    }
  };
  return { isRunning, run };
}
