import { useEffect, useEffectEvent, useState } from 'react';
import type { ResultAction } from '../core/requests/types.ts';
import { selectSignedInExchangeSession } from '../core/sessions/sessions.ts';
import { useAppSelector } from '../core/store/hooks.ts';

/** What a page alone reads: asked for when it opens, by whoever signs in, and once more when the user wants it. */
export function useLoad<Answer>(load: (isPressed: boolean) => Promise<ResultAction<Answer>>) {
  const session = useAppSelector(selectSignedInExchangeSession);
  const [round, setRound] = useState(0);
  const [ended, setEnded] = useState<{ visit: string; result: ResultAction<Answer> }>();
  const start = useEffectEvent(() => load(round > 0));
  const visit = `${session} ${round}`;
  useEffect(() => {
    let isOver = false;
    start().then((result) => {
      if (!isOver) setEnded({ visit, result });
    });
    return () => {
      isOver = true;
    };
  }, [visit]);
  const result = ended?.visit === visit ? ended.result : undefined;
  return {
    answer: result?.error ? undefined : result?.payload,
    isLoading: !result,
    hasFailed: !!result?.error,
    retry: () => setRound(round + 1),
  };
}
