/*
 * Tests the prompt as a user meets it: requests go in through `PromptOverlay.alert`, presses
 * through the button's role and name, and the checks read the text on the screen. The overlay has
 * to be mounted before the first request, as it listens from an effect.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { rootReducer } from '../../core/store/rootReducer.ts';
import { PromptOverlay } from './PromptOverlay.tsx';

beforeEach(() => {
  render(
    <Provider store={legacy_createStore(rootReducer)}>
      <PromptOverlay />
    </Provider>,
  );
});
afterEach(cleanup);
/**
 * The request sets state from outside React's own events, so `act` lets the overlay draw it before
 * the next line looks.
 */
const ask = (request: Parameters<typeof PromptOverlay.alert>[0]) => act(() => PromptOverlay.alert(request));

test('the newest prompt is the one shown, with a paragraph for each text', () => {
  ask({ title: 'First' });
  ask({ title: 'Second', message: ['One', 'Two'] });
  expect(screen.queryByText('First')).toBeNull();
  expect([screen.getByText('One'), screen.getByText('Two')]).toHaveLength(2);
});

test('a button acts once, however often it is pressed while the prompt fades; then the prompt is gone', async () => {
  const sell = vi.fn();
  ask({ title: 'Sell all?', buttons: [{ text: 'Sell', style: 'fill', onPress: sell }] });
  const button = screen.getByRole('button', { name: 'Sell' });
  fireEvent.click(button);
  // The button is still mounted here, since the prompt goes only after its fade.
  fireEvent.click(button);
  expect(sell).toHaveBeenCalledOnce();
  await vi.waitFor(() => expect(screen.queryByText('Sell all?')).toBeNull());
});

test('a prompt that is asked for while another fades stays', async () => {
  ask({ title: 'First', buttons: [{ text: 'OK', onPress: () => PromptOverlay.alert({ title: 'Second' }) }] });
  fireEvent.click(screen.getByRole('button', { name: 'OK' }));
  // Longer than the 300 ms fade, so a late removal by the first prompt would have happened by now.
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(screen.getByText('Second')).toBeDefined();
});
