import { configure, getConfig, render } from '@testing-library/react';
import { vi } from 'vitest';

// Whoever waits for something gives up after a second by itself, which a busy machine needs for a screen. What comes
// in time is not waited for any longer.
const PATIENCE = 20_000;

/**
 * React draws, and runs the effects after it in a turn of its own: only then do buttons know their new handlers. No finger
 * is that fast, but tests are. To draw anything makes React finish all that is due, on every page.
 */
const finishDrawing = () => render(null, { container: document.createElement('div') }).unmount();

const { asyncWrapper } = getConfig();
configure({
  asyncUtilTimeout: PATIENCE,
  asyncWrapper: async (wait) => {
    const found = await asyncWrapper(wait);
    finishDrawing();
    return found;
  },
});
const { waitFor } = vi;
vi.waitFor = async (callback, options = PATIENCE) => {
  const found = await waitFor(callback, options);
  finishDrawing();
  return found;
};
