/*
 * Checks who has the focus after a page or a sheet has come or gone: the new field or the old one,
 * unless somebody has moved on to a third. Form shows what is open, slide ends its animations by
 * hand and the fake clock runs the delayed focus.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { TextInput } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { rootReducer } from '../../core/store/rootReducer.ts';
import { ModalWindow } from '../modals/ModalWindow.tsx';
import { WellInput } from './WellInput.tsx';

const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, bottom: 0, left: 0, right: 0 } };
beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

type Opened = 'page' | 'sheet';

const Form = ({ opened }: { opened?: Opened }) => (
  <Provider store={legacy_createStore(rootReducer)}>
    <SafeAreaProvider initialMetrics={metrics}>
      <TextInput aria-label="Street" />
      <TextInput aria-label="City" />
      {opened === 'page' && <WellInput autoFocus placeholder="Code" />}
      <ModalWindow visible={opened === 'sheet'} animationType="slide">
        <TextInput aria-label="Search" />
      </ModalWindow>
    </SafeAreaProvider>
  </Provider>
);
const focus = (label: string) => act(() => screen.getByLabelText(label).focus());
/**
 * Fires the end of the animation on every ancestor of the search field, whichever of them listens;
 * without an open sheet it does nothing.
 */
const slide = () => {
  const search = screen.queryByLabelText('Search');
  for (let part = search?.parentElement; part; part = part.parentElement) fireEvent.animationEnd(part);
};

it.each<[Opened, string, string?]>([
  ['page', 'Code'],
  ['page', 'City', 'City'],
  ['sheet', 'Street'],
  ['sheet', 'City', 'City'],
])('from "Street" to a %s: letters land in "%s" if somebody has gone on to %s', (opened, expected, touched) => {
  const { rerender } = render(<Form />);
  focus('Street');
  rerender(<Form opened={opened} />);
  slide();
  // The sheet is closed only after it has slid in; the second slide ends its way out.
  if (opened === 'sheet') rerender(<Form />);
  if (touched) focus(touched);
  slide();
  // Runs the timer of useAutoFocus, which waits even with a delay of 0.
  act(() => void vi.runAllTimers());
  expect(document.activeElement?.getAttribute('aria-label')).toBe(expected);
  // Whoever comes back to a field later gets it.
  focus('Street');
  expect(document.activeElement).toBe(screen.getByLabelText('Street'));
});
