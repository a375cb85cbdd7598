/*
 * Tests how windows, banners, the app lock, page navigation and keyboard focus act on each other.
 * The first tests draw `App`, where a sheet stands outside the app's view and a dialog and the
 * banner inside it, and change its props by `rerender`. The later ones use a real navigator with
 * `Page`, and `Payment` for focus in a browser. The platform and the lock are shared by the whole
 * module, so they are set back after each test.
 */
import { StackActions, useIsFocused } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Platform, Pressable, Text } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { rootReducer } from '../../core/store/rootReducer.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { appLock } from '../../shell/open/appLock.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { showVLSuccessBanner } from '../banners/banner.ts';
import { VLBanner } from '../banners/VLBanner.tsx';
import { useModalState } from '../utils/useModalState.ts';
import { AboveSheetsContext } from './aboveSheets.ts';
import { BottomModal } from './BottomModal.tsx';
import { ModalWindow } from './ModalWindow.tsx';
import { PromptModalContainer } from './PromptModalContainer.tsx';

// Fills in `showModal` only where the test's DOM lacks it. The stub does nothing, so a test can
// rely on a `dialog` being in the document, but not on the browser's top layer.
HTMLDialogElement.prototype.showModal ??= () => undefined;
const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, bottom: 0, left: 0, right: 0 } };
/**
 * Read before the first `beforeEach` overwrites it, so that `afterEach` can put it back.
 */
const { OS } = Platform;
// `void` makes the hook return nothing, as the result of `Object.assign` is of no use to the test
// runner.
beforeEach(() => void Object.assign(Platform, { OS: 'ios' }));
// Unlocking here matters when a test fails between `lock` and `unlock`: the next one would
// otherwise start locked. It comes after `cleanup`, when no component is left to react.
afterEach(() => {
  cleanup();
  appLock.unlock();
  Object.assign(Platform, { OS });
});

interface Shown {
  sheet?: boolean;
  dialog?: boolean;
}
/**
 * Each render makes a new store, so nothing kept in Redux outlives a `rerender`.
 * `AboveSheetsContext` is true only for what stands inside the app's view; the sheet lies outside
 * that provider.
 */
const App = ({ sheet = false, dialog = false }: Shown) => (
  <Provider store={legacy_createStore(rootReducer)}>
    <SafeAreaProvider initialMetrics={metrics}>
      <ModalWindow visible={sheet}>
        <Text>A sheet</Text>
      </ModalWindow>
      <AboveSheetsContext value>
        <GestureHandlerRootView testID="app">
          <PromptModalContainer visible={dialog}>
            <Text>A question</Text>
          </PromptModalContainer>
          <VLBanner />
        </GestureHandlerRootView>
      </AboveSheetsContext>
    </SafeAreaProvider>
  </Provider>
);
/**
 * False for an element that is drawn in a window of its own, even when its component stands inside
 * the app.
 */
const isInApp = (element: HTMLElement) => screen.getByTestId('app').contains(element);

test('on a phone, a banner shows in the topmost window, and stays when that closes', () => {
  const { rerender } = render(<App />);
  rerender(<App sheet />);
  act(() => showVLSuccessBanner('Saved'));
  expect(isInApp(screen.getByRole('status'))).toBe(false);
  // The sheet closes while the banner is showing: the same message must move back into the app and
  // not vanish with the window.
  rerender(<App />);
  expect(isInApp(screen.getByRole('status'))).toBe(true);
  // The dialog's component stands inside the app, so `isInApp` would not tell enough. The check is
  // that the banner shares a `dialog` element with the question.
  rerender(<App dialog />);
  expect(screen.getByRole('status').closest('dialog')?.textContent).toContain('A question');
});

// Both sides of the rule in `useOpening`: with the lock on, a window that was open stays open
// (`wasOpen` is true), and one first wanted now has to wait.
test('no sheet and no dialog opens above the lock; what was open stays', () => {
  const { rerender } = render(<App sheet />);
  act(() => appLock.lock());
  rerender(<App sheet dialog />);
  expect(screen.queryByText('A sheet')).not.toBeNull();
  expect(screen.queryByText('A question')).toBeNull();
  // No `rerender` follows. `visible` is still true for the dialog, so the unlocking alone must
  // bring it out.
  act(() => appLock.unlock());
  expect(screen.queryByText('A question')).not.toBeNull();
});

/**
 * Two sheets that differ in one point. The menu's `show` depends on its own state alone, so once
 * dismissed it stays closed. The secret's `show` also needs the page to be focused: on leaving, it
 * turns false while `isKept` stays true, which brings the sheet back on return.
 */
function Page() {
  const [isOpen, , close] = useModalState(true);
  const [isKept, , drop] = useModalState(true);
  const isInFront = useIsFocused();
  return (
    <>
      <BottomModal label="Menu" show={isOpen} dismiss={close}>
        <Text>A menu</Text>
      </BottomModal>
      <BottomModal label="Secret" show={isKept && isInFront} dismiss={drop}>
        <Text>A secret</Text>
      </BottomModal>
    </>
  );
}

test('a sheet closes when a link opens a page over its own, unless it wants to be there again afterwards', async () => {
  const seen = () => ['A menu', 'A secret'].filter((text) => screen.queryByText(text));
  await showScreen(
    startApp(async () => answer({})),
    'Page',
    { Page, Linked: () => null },
  );
  expect(seen()).toEqual(['A menu', 'A secret']);
  // `push` leaves `Page` mounted underneath, so the state of both sheets lives on until the `pop`.
  await act(async () => mainNavRef.dispatch(StackActions.push('Linked')));
  // Waits, because a sheet may stay in the document until its closing animation is over.
  await vi.waitFor(() => expect(seen()).toEqual([]));
  await act(async () => mainNavRef.dispatch(StackActions.pop()));
  expect(seen()).toEqual(['A secret']);
});

/**
 * The Pay button belongs to the page below, the Close button to the window over it.
 */
const Payment = ({ isAsking }: { isAsking: boolean }) => (
  <>
    <Pressable role="button" aria-label="Pay" />
    <ModalWindow visible={isAsking} animationType="slide">
      <Pressable role="button" aria-label="Close" />
    </ModalWindow>
  </>
);

test('in a browser, a window that slides away leaves the keyboard to the page below', () => {
  Object.assign(Platform, { OS: 'web' });
  const { rerender } = render(<Payment isAsking />);
  const [pay, close] = [screen.getByLabelText('Pay'), screen.getByLabelText('Close')];
  // It has slid in.
  for (let element = close.parentElement; element; element = element.parentElement) fireEvent.animationEnd(element);
  // While the window is open, it must not let the focus go to the page below.
  act(() => pay.focus());
  expect(document.activeElement).not.toBe(pay);
  // No `animationEnd` is fired after this, so the window counts as still sliding away when Pay
  // takes the focus.
  rerender(<Payment isAsking={false} />);
  act(() => pay.focus());
  expect(document.activeElement).toBe(pay);
  // Opened again before the slide has ended: the window must take the focus once more, so whatever
  // shut it out while closing has to be undone. `close` is still the element found at the start.
  rerender(<Payment isAsking />);
  act(() => close.focus());
  expect(document.activeElement).toBe(close);
});
