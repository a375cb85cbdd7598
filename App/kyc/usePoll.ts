import { useEffect, useEffectEvent } from 'react';
import { poll } from '../core/requests/poll.ts';
import type { ResultAction } from '../core/requests/types.ts';

/** Reads again and again while it is on. Failed reads, and what is answered after it was turned off, count for nothing. */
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
    return poll<Answer>(
      period,
      () => readOnce(),
      (result) => result.error || takeLatest(result.payload),
    );
  }, [isOn, period]);
}
