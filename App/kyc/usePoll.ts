import { useEffect, useEffectEvent } from 'react';
import type { ResultAction } from '../core/requests/types.ts';

/** Milliseconds, however long the server has been down. */
const LONGEST_PAUSE = 30_000;

/**
 * Reads again and again while it is on, the first time after one period. It does not wait for slow answers and passes over
 * failed reads, but pauses longer after each of both; what is answered after it was turned off counts no more.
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
    /** Since the last answer. */
    let reads = 0;
    const look = async () => {
      timer = setTimeout(look, Math.min(period * 2 ** reads, LONGEST_PAUSE));
      reads += 1;
      const result = await readOnce();
      if (isOver || result.error) return;
      reads = 0;
      takeLatest(result.payload);
    };
    let timer = setTimeout(look, period);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [isOn, period]);
}
