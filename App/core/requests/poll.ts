import type { ResultAction } from './types.ts';

/** Milliseconds, however long the server has been down. */
const LONGEST_PAUSE = 30_000;
const MOST_OPEN = 3;
/** Periods after which a read may have died with its line, as when the app was left. */
const LOST = 5;

/**
 * Reads once a period, the first time after one, until the result is called; then nothing is handed over any more. It does
 * not wait for slow answers, but never for more than three at once: Android sends five to a server, and everything else
 * would wait behind them. So the latest makes room for a new one when it seems lost. The others stay: the line may only be
 * slow.
 * It pauses longer after each failure, until a read goes well.
 */
export function poll<Answer>(
  period: number,
  read: (signal: AbortSignal) => Promise<ResultAction<Answer>>,
  take: (result: ResultAction<Answer>) => void,
): () => void {
  let isOver = false;
  let open: { age: number; controller: AbortController }[] = [];
  let failures = 0;
  /** Periods to let pass. */
  let rest = 0;
  const timer = setInterval(async () => {
    for (const one of open) one.age += 1;
    rest -= 1;
    if (rest > 0) return;
    if (open.length === MOST_OPEN) {
      const lost = open.at(-1);
      if (!lost || lost.age < LOST) return;
      open = open.filter((one) => one !== lost);
      lost.controller.abort();
    }
    const own = { age: 0, controller: new AbortController() };
    open.push(own);
    const result = await read(own.controller.signal);
    open = open.filter((one) => one !== own);
    if (isOver || own.controller.signal.aborted) return;
    failures = result.error ? failures + 1 : 0;
    rest = failures && Math.min(2 ** failures, Math.floor(LONGEST_PAUSE / period));
    take(result);
  }, period);
  return () => {
    isOver = true;
    clearInterval(timer);
  };
}
