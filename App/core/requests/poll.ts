import type { ResultAction } from './types.ts';

/** Milliseconds, however long the server has been down. */
const LONGEST_PAUSE = 30_000;
const MOST_OPEN = 3;

/**
 * Reads once a period, the first time after one, until the result is called; then nothing is handed over any more. It does
 * not wait for slow answers, but never for more than three at once. It pauses longer after each failure, until a read goes
 * well.
 */
export function poll<Answer>(
  period: number,
  read: () => Promise<ResultAction<Answer>>,
  take: (result: ResultAction<Answer>) => void,
): () => void {
  let isOver = false;
  let open = 0;
  let failures = 0;
  /** Periods to let pass. */
  let rest = 0;
  const timer = setInterval(async () => {
    rest -= 1;
    if (rest > 0 || open === MOST_OPEN) return;
    open += 1;
    const result = await read();
    open -= 1;
    if (isOver) return;
    failures = result.error ? failures + 1 : 0;
    rest = failures && Math.min(2 ** failures, Math.floor(LONGEST_PAUSE / period));
    take(result);
  }, period);
  return () => {
    isOver = true;
    clearInterval(timer);
  };
}
