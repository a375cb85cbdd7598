import { renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { useHiddenScreen } from './secureScreen.ts';

const calls = vi.hoisted(() => [] as string[]);
vi.mock('expo-screen-capture', () => ({
  enableAppSwitcherProtectionAsync: async () => calls.push('hide'),
  disableAppSwitcherProtectionAsync: async () => calls.push('show'),
}));

it('hides the screen until the last one who asked for it is gone', () => {
  const lock = renderHook(({ isOn }) => useHiddenScreen(isOn), { initialProps: { isOn: false } });
  const card = renderHook(() => useHiddenScreen());
  expect(calls).toEqual(['show', 'hide']);
  lock.rerender({ isOn: true });
  card.unmount();
  expect(calls).toEqual(['show', 'hide']);
  lock.rerender({ isOn: false });
  expect(calls).toEqual(['show', 'hide', 'show']);
});
