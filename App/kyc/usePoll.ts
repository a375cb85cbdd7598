import { useEffect, useEffectEvent } from 'react';
import type { ResultAction } from '../core/requests/types.ts';

/**
 * Reads again and again while it is on, the first time after one period. It does not wait for slow answers and passes over
 * failed reads; what is answered after it was turned off counts no more.
 */
export function usePoll<Answer>(
  isOn: boolean,
  period: number,
  read: () => Promise<ResultAction<Answer>>,
  take: (answer: Answer) => void,
) {
  const readOnce = useEffectEvent(read);
  const takeLatest = useEffectEvent(take);
  useEffect(() => {
    if (!isOn) return;
    let isOver = false;
    const timer = setInterval(async () => {
      const result = await readOnce();
      if (!isOver && !result.error) takeLatest(result.payload);
    }, period);
    return () => {
      isOver = true;
      clearInterval(timer);
    };
  }, [isOn, period]);
}
