import { type ComponentType, useState } from 'react';

/** [the step that is shown, what goes on to the next one, whether all were shown] */
export function useStepState(steps: readonly ComponentType[]) {
  const [index, setIndex] = useState(0);
  const advance = () => setIndex((last) => Math.min(last + 1, steps.length));
  return [steps[index], advance, index >= steps.length] as const;
}
