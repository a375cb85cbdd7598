import { act } from '@testing-library/react';
import { AppState, type AppStateStatus } from 'react-native';
import { onTestFinished, vi } from 'vitest';

// For tests only.

/** Called before anything listens. What it gives back sends the app away, and fetches it back. */
export function holdAppState() {
  const listen = vi.spyOn(AppState, 'addEventListener');
  const current = vi.spyOn(AppState, 'currentState', 'get');
  onTestFinished(() => {
    listen.mockRestore();
    current.mockRestore();
  });
  return (state: AppStateStatus) =>
    act(async () => {
      current.mockReturnValue(state);
      for (const [, listener] of listen.mock.calls) listener(state as never);
      await new Promise((resolve) => setTimeout(resolve, 20));
    });
}
