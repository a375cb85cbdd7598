import { act, render, waitFor } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { VRKeyboardAvoidingView } from './VRKeyboardAvoidingView.tsx';

const keyboard = vi.hoisted(() => ({ move: (_top?: number) => {} }));
vi.mock('../../device/keyboard', () => ({
  getKeyboardTop: () => undefined,
  onKeyboardMove: (listener: typeof keyboard.move) => {
    keyboard.move = listener;
    return () => {};
  },
}));

it('a page ends above the keyboard, wherever the page begins and whether or not the window shrinks', async () => {
  const place = vi.spyOn(HTMLElement.prototype, 'getBoundingClientRect');
  const { container } = render(
    <VRKeyboardAvoidingView>
      <Text>Next</Text>
    </VRKeyboardAvoidingView>,
  );
  const page = container.firstElementChild as HTMLElement;
  const expectPadding = (padding: string) => waitFor(() => expect(page.style.paddingBottom).toBe(padding));

  place.mockReturnValue(new DOMRect(0, 100, 390, 744));
  act(() => keyboard.move(500));
  await expectPadding('344px');
  act(() => keyboard.move());
  await expectPadding('0px');
  act(() => keyboard.move(450));
  await expectPadding('394px');
  place.mockReturnValue(new DOMRect(0, 100, 390, 350));
  act(() => keyboard.move(450));
  await expectPadding('0px');
});
