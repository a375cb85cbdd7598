/*
 * Renders the kit's components with React Native's iOS and Android parts and checks what a screen
 * reader would stop at and say. The mocked native views are plain divs whose props are noted in
 * phone.views; read walks the DOM and turns those notes into strings such as 'button "Save"'.
 * Announcements gather in phone.said, and the label of the view that was sent focus in
 * phone.readFrom. The suite runs once per platform, so beforeEach has to set phone.os and empty
 * the notes before anything is rendered.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { type ComponentType, createElement, type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { rootReducer } from '../core/store/rootReducer.ts';
import { AmountBox } from '../invest/trade/AmountBox.tsx';
import { QuoteMessage } from '../invest/trade/QuoteMessage.tsx';
import { AgreeToTerms } from '../rewards/earning/AgreeToTerms.tsx';
import { PinEntry } from '../settings/appLock/PinEntry.tsx';
import { showVLErrorBanner } from './banners/banner.ts';
import { Button } from './buttons/Button.tsx';
import { Touchable } from './buttons/Touchable.tsx';
import { CheckBox } from './controls/CheckBox.tsx';
import { CopyContainer } from './controls/CopyContainer.tsx';
import { Switch } from './controls/Switch.tsx';
import { NumberKeypad } from './inputs/NumberKeypad.tsx';
import { SlideToSubmit } from './inputs/SlideToSubmit.tsx';
import { VerificationInput } from './inputs/VerificationInput.tsx';
import { WellInput } from './inputs/WellInput.tsx';
import { PromptModalContainer } from './modals/PromptModalContainer.tsx';
import { FormError } from './pages/FormPage.tsx';
import { VLErrorText } from './text/VLErrorText.tsx';
import { VLText } from './text/VLText.tsx';

// biome-ignore lint/suspicious/noExplicitAny: each native view has its own.
type Handed = Record<string, any>;
/**
 * Hoisted because vi.mock factories are lifted above the module's ordinary constants. The mocks
 * and the tests share this one object, so its fields are changed in place and the object itself is
 * never replaced.
 */
const phone = vi.hoisted(() => ({
  os: 'ios' as 'ios' | 'android',
  /** What React Native has handed to the phone for each view. */
  views: new WeakMap<object, Handed>(),
  said: [] as string[],
  /** The label of the view at which the reader goes on. */
  readFrom: undefined as string | undefined,
}));

/** The kit draws with React Native's own components. The phone's side of them only notes what it is handed. */
vi.mock('react-native', async (load) => {
  const size = { width: 390, height: 844, scale: 3, fontScale: 1 };
  const constants = { Dimensions: { window: size, screen: size } };
  // Answers for whichever native module is asked for: its methods return the same constants.
  // `then` has to be undefined, or an await would take the proxy for a promise and never settle.
  const module = new Proxy({}, { get: (_none, name) => (name === 'then' ? undefined : () => constants) });
  const component =
    (name: string) =>
    ({ ref, children, ...props }: Handed) =>
      createElement(
        'div',
        {
          'data-testid': props.testID,
          onClick: props.onClick,
          // The function is new on each render, so React calls it again and the notes follow the
          // latest props. The null of an unmount is not noted but is still passed on to the
          // component's own ref.
          ref(view: object | null) {
            if (view) phone.views.set(view, { name, ...props });
            if (typeof ref === 'function') ref(view);
            else if (ref) ref.current = view;
          },
        },
        children as ReactNode,
      );
  Object.assign(globalThis, { phone: { component, module: () => module } });
  const parts: Record<string, Record<string, ComponentType>> = {
    ios: await import('phone:ios' as string),
    android: await import('phone:android' as string),
  };
  // The names come from the iOS parts, but the component is looked up at render, so one mock
  // serves both platforms as phone.os changes.
  const own = Object.keys(parts.ios as object).map((name) => [
    name,
    (props: object) => createElement(parts[phone.os]?.[name] as ComponentType, props),
  ]);
  return {
    ...(await load<object>()),
    ...Object.fromEntries(own),
    Platform: {
      get OS() {
        return phone.os;
      },
      select: (choice: Handed) => choice[phone.os] ?? choice.native ?? choice.default,
    },
    AccessibilityInfo: {
      announceForAccessibility: (text: string) => phone.said.push(text),
      sendAccessibilityEvent(view: object) {
        phone.readFrom = phone.views.get(view)?.accessibilityLabel;
      },
    },
  };
});
vi.mock('./text/PlatformText', () => vi.importActual('./text/PlatformText.tsx'));
vi.mock('react-native-reanimated', async (load) => ({
  ...(await load<object>()),
  default: { View: (props: object) => createElement(View, props) },
}));
vi.mock('expo-clipboard', () => ({ setStringAsync: async (text: string) => text !== 'kept by the phone' }));

/** Android ends the app at any other. */
const knownToAndroid = /^(none|button|link|header|image|alert|checkbox|menuitem|radio|switch|tab|text)$/;

const textOf = (node: Node): string => {
  const view = phone.views.get(node);
  if (view?.accessibilityElementsHidden) return '';
  return view?.accessibilityLabel ?? (node.nodeValue || [...node.childNodes].map(textOf).join(''));
};

/** What a reader stops at, one after the other, and what it says there. */
function read(node: Node): string[] {
  const view = phone.views.get(node);
  if (view?.accessibilityElementsHidden || StyleSheet.flatten(view?.style)?.opacity === 0) return [];
  // A container that is no stop is searched further. A stop is not, so a link inside a text is no
  // entry of its own.
  if (!view || !(view.accessible || /Text|Switch/.test(view.name))) return [...node.childNodes].flatMap(read);
  if (phone.os === 'android' && view.accessibilityRole) expect(view.accessibilityRole).toMatch(knownToAndroid);
  // Without a checked state the view's value or on is taken. Only true and false count below, so a
  // text such as "12" tells neither checked nor unchecked.
  const { checked = view.value ?? view.on, selected, disabled, busy } = view.accessibilityState ?? {};
  const states = {
    checked: checked === true,
    unchecked: checked === false,
    selected,
    off: disabled,
    busy,
  };
  const told = Object.entries(states).flatMap(([state, isSo]) => (isSo ? state : []));
  // An absent role is dropped: with a role this gives 'button "Fee" selected', without one just
  // '"City"'.
  return [[view.role ?? view.accessibilityRole, `"${textOf(node)}"`, ...told].filter(Boolean).join(' ')];
}

const nothing = () => undefined;
const store = legacy_createStore(rootReducer);
/**
 * Given at the start, since SafeAreaProvider draws no children until it knows the insets.
 */
const metrics = { frame: { x: 0, y: 0, width: 390, height: 844 }, insets: { top: 0, bottom: 0, left: 0, right: 0 } };
const page = { setOptions: nothing, isFocused: () => true, addListener: () => nothing };
const show = (part: ReactElement) =>
  render(part, {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <SafeAreaProvider initialMetrics={metrics}>
          <NavigationContext value={page as never}>{children}</NavigationContext>
        </SafeAreaProvider>
      </Provider>
    ),
  });

/** As long as somebody types. */
function Typing({ children }: { children: (value: string, setValue: (value: string) => void) => ReactNode }) {
  // The keypads get their value from outside: without kept state, the second press would start
  // from the empty string again and say 5 instead of 25.
  const [value, setValue] = useState('');
  return children(value, setValue);
}
/** The key around the text: a phone tells of touches where they are heard. */
const press = (key: string) =>
  act(async () => void fireEvent.click(screen.getByText(key).parentElement as HTMLElement));

describe.each(['ios', 'android'] as const)('on %s', (os) => {
  // Object.assign keeps the object that the mocks hold, and EXPO_OS has to agree with phone.os for
  // code that reads the one or the other.
  beforeEach(() => {
    Object.assign(phone, { os, said: [], readFrom: undefined });
    vi.stubEnv('EXPO_OS', os);
  });
  afterEach(() => {
    cleanup();
    vi.unstubAllEnvs();
  });

  const terms = (
    <VLText>
      I agree to the <VLText role="link">Terms</VLText>
    </VLText>
  );
  // Expected stops for each part, in reading order. An option is told as a menuitem, a pressed
  // button as selected, and with a role of none the off state is not told either, as "Fee: $1"
  // shows.
  test.each<[expected: string[], part: ReactElement]>([
    [['button "Save"'], <Button key="">Save</Button>],
    [['button "Close" off'], <Touchable key="" aria-label="Close" disabled />],
    [['tab "News" selected'], <Touchable key="" role="tab" aria-label="News" aria-selected />],
    [['menuitem "Red"'], <Touchable key="" role="option" aria-label="Red" />],
    [['button "Fee" selected'], <Touchable key="" aria-label="Fee" aria-pressed />],
    [['"Fee: $1"'], <Touchable key="" role="none" aria-label="Fee: $1" disabled />],
    [['checkbox "I agree" checked'], <CheckBox key="" aria-label="I agree" checked />],
    [
      ['checkbox "I agree to the Terms" unchecked', '"I agree to the Terms"'],
      <AgreeToTerms key="" agreed={false} setAgreed={nothing} showError={false} terms={terms} />,
    ],
    [['switch "Alerts" unchecked'], <Switch key="" aria-label="Alerts" value={false} />],
    [['"City"'], <WellInput key="" placeholder="City" />],
    [['"Code"'], <VerificationInput key="" aria-label="Code" length={6} value="12" onChangeText={nothing} />],
    [['button "Slide To Submit"'], <SlideToSubmit key="" onSubmit={nothing} />],
    [
      ['button "With 20 USD" selected'],
      <AmountBox key="" label="With" amount="20" symbol="USD" isActive onPress={nothing} />,
    ],
    [
      [],
      <FormError key="" visible={false}>
        Wrong
      </FormError>,
    ],
    [
      ['alert "Wrong"'],
      <FormError key="" visible>
        Wrong
      </FormError>,
    ],
  ])('a reader stops at %j', (expected, part) => {
    expect(read(show(part).container)).toEqual(expected);
  });

  test('a double tap submits in place of a slide', async () => {
    const submit = vi.fn(async () => true);
    const { container } = show(<SlideToSubmit onSubmit={submit} />);
    const views = [...container.querySelectorAll('*')].map((node) => phone.views.get(node));
    // iOS reports the double tap through onAccessibilityTap, Android as an action named activate.
    // Should no view have the button role, both handlers are undefined and the test fails.
    const { onAccessibilityTap, onAccessibilityAction } = views.find((view) => view?.role === 'button') ?? {};
    await act(
      os === 'ios' ? onAccessibilityTap : () => onAccessibilityAction({ nativeEvent: { actionName: 'activate' } }),
    );
    expect(submit).toHaveBeenCalledOnce();
  });

  test('errors are said when they appear, those of one moment together', async () => {
    const form = (isTried: boolean) => (
      <>
        <FormError visible={isTried}>No name</FormError>
        <VLErrorText error={isTried}>No city</VLErrorText>
        <QuoteMessage isExpired={isTried} refresh={nothing} />
      </>
    );
    const { rerender } = show(form(false));
    // All three errors appear in one render and are expected as a single announcement, joined by
    // line breaks; the banner comes in a later act and stands alone.
    await act(async () => rerender(form(true)));
    await act(async () => showVLErrorBanner({ message: 'No connection' }));
    expect(phone.said).toEqual(['No name\nNo city\nQuote expired', 'No connection']);
  });

  test('a typed amount is said, of a PIN only its length, and each time that it was wrong', async () => {
    show(<Typing>{(value, setValue) => <NumberKeypad isSpoken value={value} onChangeText={setValue} />}</Typing>);
    await press('2');
    await press('5');
    expect(phone.said.splice(0)).toEqual(['2', '25']);
    cleanup();
    // Plays an app that refuses each PIN: 778 is kept, but with 7789 the length reaches 4 and the
    // field goes back to empty.
    const refuse = (setPin: (pin: string) => void) => (pin: string) => setPin(pin.length < 4 ? pin : '');
    show(
      <Typing>{(pin, setPin) => <PinEntry heading="" pin={pin} onChange={refuse(setPin)} problem="Wrong" />}</Typing>,
    );
    // Lets pending announcements from the first drawing come out, so that the next line can
    // discard them and only the key presses count.
    await act(async () => undefined);
    phone.said = [];
    for (const key of ['7', '7', '8', '9']) await press(key);
    expect(phone.said).toEqual(['1 of 4 entered', '2 of 4 entered', '3 of 4 entered', 'Wrong']);
  });

  // The mocked clipboard answers false for the second text, and then nothing may be said.
  test.each([
    ['bc1q', ['Copied']],
    ['kept by the phone', []],
  ])('says of %j that it is copied once it is', async (text, said) => {
    show(<CopyContainer>{text}</CopyContainer>);
    await press(text);
    expect(phone.said).toEqual(said);
  });

  test('the reader goes on in a dialog, and leaves out what lies below', async () => {
    const { container } = show(
      <PromptModalContainer visible label="Delete it?">
        <Button>Delete</Button>
      </PromptModalContainer>,
    );
    await vi.waitFor(() => expect(phone.readFrom).toBe('Delete it?'));
    // The mocked views are divs, so the dialog element sought below is one around this view,
    // expected on Android alone.
    const dialog = [...container.querySelectorAll('*')].find((node) => phone.views.get(node)?.role === 'dialog');
    expect(phone.views.get(dialog as Element)?.accessibilityViewIsModal).toBe(true);
    // Android knows only windows.
    expect(!!dialog?.closest('dialog')).toBe(os === 'android');
  });
});
