import { act } from '@testing-library/react';
import { AppState, type AppStateStatus } from 'react-native';
import { onTestFinished, vi } from 'vitest';

// For tests only.

/** What it gives back sends the app away, and fetches it back. */
export function holdAppState() {
  const current = vi.spyOn(AppState, 'currentState', 'get');
  onTestFinished(() => current.mockRestore());
  return (state: AppStateStatus) =>
    act(async () => {
      current.mockReturnValue(state);
      document.dispatchEvent(new Event('visibilitychange'));
      await new Promise((resolve) => setTimeout(resolve, 20));
    });
}
