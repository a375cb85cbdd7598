/** Runs once the screen's transition and touches leave time for it. Gives what calls it off. */
export function whenIdle(run: () => void): () => void {
  if (typeof requestIdleCallback === 'undefined') {
    const timer = setTimeout(run);
    return () => clearTimeout(timer);
  }
  const id = requestIdleCallback(() => run(), { timeout: 500 });
  return () => cancelIdleCallback(id);
}
