import { useRef } from 'react';

/** Calls while a run is under way start nothing and get its answer, so that a list never asks twice for one page. */
export function useSharedRun<Result>(run: () => Promise<Result>): () => Promise<Result> {
  const running = useRef<Promise<Result>>(undefined);
  return () => {
    running.current ??= run().finally(() => {
      running.current = undefined;
    });
    return running.current;
  };
}
