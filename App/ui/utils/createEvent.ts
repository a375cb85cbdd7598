/** One thing that can happen, for those who must not know who listens. */
export function createEvent<Detail>() {
  const listeners = new Set<(detail: Detail) => void>();
  return {
    emit(detail: Detail) {
      for (const listener of [...listeners]) listener(detail);
    },
    /** Gives the function that stops listening. */
    on(listener: (detail: Detail) => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}
