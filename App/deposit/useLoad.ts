import { useEffect, useEffectEvent, useState } from 'react';
import type { ResultAction } from '../core/requests/types.ts';

/** What a page alone reads: asked for when it opens, and once more when the user wants it. */
export function useLoad<Answer>(load: () => Promise<ResultAction<Answer>>) {
  const [round, setRound] = useState(0);
  const [ended, setEnded] = useState<{ round: number; result: ResultAction<Answer> }>();
  const start = useEffectEvent(load);
  useEffect(() => {
    let isOver = false;
    start().then((result) => {
      if (!isOver) setEnded({ round, result });
    });
    return () => {
      isOver = true;
    };
  }, [round]);
  const result = ended?.round === round ? ended.result : undefined;
  return {
    answer: result?.error ? undefined : result?.payload,
    isLoading: !result,
    hasFailed: !!result?.error,
    retry: () => setRound(round + 1),
  };
}
