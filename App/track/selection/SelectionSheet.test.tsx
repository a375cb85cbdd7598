import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SelectionSheet } from './SelectionSheet.tsx';
import type { SelectionSheetParams } from './types.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a double tap chooses once and closes once; a typed word is searched for once', async () => {
  const initial = { settings: {}, found: ['Bitcoin', 'Ether'] };
  const store = createStore((state: typeof initial = initial, action: { type: string; found?: string[] }) => ({
    ...state,
    found: action.found ?? state.found,
  }));
  const pop = vi.fn();
  const onSelect = vi.fn();
  const onSearchChangeText = vi.fn((text: string) => void store.dispatch({ type: 'found', found: [text] }));
  const params: SelectionSheetParams<string> = {
    title: 'Coins',
    dataSelector: () => store.getState().found,
    getItemText: (item) => item,
    getIsItemSelected: (item) => item === 'Ether',
    keyExtractor: (item) => item,
    onSelect,
    onSearchChangeText,
  };
  render(
    <Provider store={store}>
      <NavigationContext value={{ pop } as never}>
        <SelectionSheet route={{ params }} />
      </NavigationContext>
    </Provider>,
  );
  expect(screen.getByRole('option', { selected: true }).textContent).toContain('Ether');

  const field = screen.getByRole('searchbox');
  for (const value of ['S', 'So', 'Sol']) fireEvent.change(field, { target: { value } });
  await act(() => vi.advanceTimersByTimeAsync(300));
  expect(onSearchChangeText.mock.calls).toEqual([['Sol', false]]);

  const row = screen.getByRole('option', { name: 'Sol' });
  fireEvent.click(row);
  fireEvent.click(row);
  expect(onSelect.mock.calls).toEqual([['Sol']]);
  expect(pop).toHaveBeenCalledOnce();
});

test('a list that did not come is no empty one, and can be asked for again', async () => {
  const store = createStore((state: object = { settings: {} }) => state);
  const onSearchChangeText = vi.fn();
  const params: SelectionSheetParams<string> = {
    title: 'Pairs',
    dataSelector: () => [],
    emptyItemsText: 'No pair',
    getItemText: String,
    getIsItemSelected: () => false,
    keyExtractor: String,
    onSelect: () => undefined,
    onSearchChangeText,
    selectLoad: () => 'idle',
  };
  render(
    <Provider store={store}>
      <NavigationContext value={{} as never}>
        <SelectionSheet route={{ params }} />
      </NavigationContext>
    </Provider>,
  );
  expect(screen.queryByText('Retry')).toBeNull();
  await act(() => vi.advanceTimersByTimeAsync(1000));
  expect(screen.queryByText('No pair')).toBeNull();
  fireEvent.click(screen.getByText('Retry'));
  expect(onSearchChangeText.mock.calls).toEqual([['', true]]);
});
