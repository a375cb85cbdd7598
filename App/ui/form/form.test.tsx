/*
 * Checks the form code in three layers: the merge rule on plain values, then the provider and hook
 * over a real Redux store, then a whole form stack inside a real navigation container. Small page
 * components write what their hooks return into the module variables `form` and `by`, and the
 * tests call those functions from outside, inside `act`. Because `by` keeps its entries after a
 * page is covered or closed, a test can also replay a late tap or a late answer.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen } from '@testing-library/react';
import { type ReactNode, useEffect } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { combineReducers, createStore } from 'redux';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { reducer as persistedForms } from '../../core/persistedForms/reducer.ts';
import { reducer as settings } from '../../core/settings/reducer.ts';
import { createFormStackSequence } from './createFormStackSequence.tsx';
import { FormProvider } from './FormProvider.tsx';
import { useForm } from './useForm.ts';
import { useFormStackNavigation } from './useFormStackNavigation.ts';
import { updateValues } from './values.ts';

/**
 * By its prototype this is a plain record, so `updateValues` merges it like any other, unlike a
 * browser's File.
 */
const file = { name: 'a.jpg', type: 'image/jpeg', uri: 'file:///a.jpg' };

describe('an update', () => {
  // Each row gives a title, the old values, the update and the result. The two address rows differ
  // by the flag: `isHome: true` counts as empty, so the update is spread over the old values and
  // `state` is lost. Without it the records merge, the undefined `state` is passed over and "BE"
  // stays.
  it.each<[string, object, object, object]>([
    ['empties a text', { email: 'a@b.c' }, { email: '' }, { email: '' }],
    [
      'merges a record that stands alone',
      { address: { city: 'Bern', state: 'BE' } },
      { address: { city: 'Thun', state: undefined } },
      { address: { city: 'Thun', state: 'BE' } },
    ],
    [
      'replaces a record named beside a flag',
      { address: { city: 'Bern', state: 'BE' } },
      { address: { city: 'Thun' }, isHome: true },
      { address: { city: 'Thun' }, isHome: true },
    ],
    ['never shortens a list', { list: [1, 2, 3] }, { list: [9] }, { list: [9, 2, 3] }],
    ['clears a file', { photo: file }, { photo: null }, { photo: null }],
    ['replaces a number', { size: 1 }, { size: 2 }, { size: 2 }],
    ['puts a record in the place of a text', { photo: 'none' }, { photo: file }, { photo: file }],
  ])('%s', (_, values, update, result) => {
    // The copy is taken before the call, since comparing `values` with itself afterwards would not
    // show a change made in place.
    const before = structuredClone(values);
    expect(updateValues(values, update)).toEqual(result);
    expect(values).toEqual(before);
  });
});

/**
 * There is no sessions slice here, so `getState().sessions` is undefined both when a flush is
 * scheduled and when it runs. The two compare equal, and the provider's check lets the flush
 * through. `as never` lets the partial start state past the types.
 */
const createTestStore = (euKyc = {}) =>
  createStore(combineReducers({ persistedForms, settings }), { persistedForms: { euKyc } } as never);

/**
 * The newest triple from `useForm`: [0] holds the values, [1] merges an update, [2] replaces
 * fields whole. Read it again after each `act`, as a triple taken earlier keeps its old values.
 */
let form: ReturnType<typeof useForm>;
const Page = () => {
  const current = useForm();
  // Without a dependency list the effect runs after every commit, so `form` follows each change of
  // the context.
  useEffect(() => {
    form = current;
  });
  return null;
};

describe('a form', () => {
  const open = (store: ReturnType<typeof createTestStore>, provider: (page: ReactNode) => ReactNode) =>
    render(<Provider store={store}>{provider(<Page />)}</Provider>);

  // The 150 ms wait of the provider's flush runs on this clock, so a test decides when it ends.
  // `void` keeps the hook from returning something to Vitest, which would treat a returned
  // function as a cleanup.
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  it('counts both updates of one handler, and can take a record whole', () => {
    open(createTestStore(), (page) => <FormProvider initialState={{ a: 1, nested: { x: 1 } }}>{page}</FormProvider>);
    // Both calls happen before the next render. The second still sees `a: 2` because the provider
    // passes a function to its state setter instead of using the values of the last render.
    act(() => {
      form[1]({ a: 2 });
      form[1]({ nested: { y: 2 } });
    });
    expect(form[0]).toEqual({ a: 2, nested: { x: 1, y: 2 } });
    // `replace` spreads the update over the values: `nested` loses `x` and `y`, while `a`, which
    // is not named, stays.
    act(() => form[2]({ nested: { z: 3 } }));
    expect(form[0]).toEqual({ a: 2, nested: { z: 3 } });
  });

  it('starts from what was kept, and keeps the last values, also when the flow closes at once', () => {
    const store = createTestStore({ nationality: 'CHE' });
    // The spy has to be in place before rendering, because the provider takes `dispatch` out of
    // the store while it renders.
    const dispatch = vi.spyOn(store, 'dispatch');
    const { unmount } = open(store, (page) => (
      <FormProvider persistKey="euKyc" initialState={{ nationality: '', marketing: false }}>
        {page}
      </FormProvider>
    ));
    // Kept values are spread after the initial ones, so "CHE" wins over the empty text, while
    // `marketing` has no kept value and comes from `initialState`.
    expect(form[0]).toEqual({ nationality: 'CHE', marketing: false });
    // The updates fall at 0, 100 and 200 ms, each restarting the wait of 150 ms. At 300 ms, when
    // the flow closes, nothing has been sent yet; the flush is due at 350 ms.
    for (const city of ['B', 'Be', 'Bern']) {
      act(() => form[1]({ city }));
      vi.advanceTimersByTime(100);
    }
    unmount();
    expect(dispatch).not.toHaveBeenCalled();
    // This brings the clock to 360 ms, past the due time. Unmounting must not cancel the wait, or
    // "Bern" would be lost.
    vi.advanceTimersByTime(60);
    expect(dispatch).toHaveBeenCalledTimes(1);
    expect(store.getState().persistedForms.euKyc).toEqual({ nationality: 'CHE', marketing: false, city: 'Bern' });
  });
});

type Navigation = ReturnType<typeof useFormStackNavigation<ParamListBase>>;

const Root = createNativeStackNavigator<Record<string, object | undefined>>();
const ref = createNavigationContainerRef<Record<string, object | undefined>>();
const Home = () => <Text>Home</Text>;

/** What each page was last given to move on with. */
const by: Record<string, Navigation> = {};
/**
 * Called once per page at module level, so that each component keeps its identity; a new one on
 * each render would remount the page. The text shows `note` from the shared form, not from the
 * route's parameters.
 */
const createPage = (name: string) => () => {
  const [note] = useForm<string>('note');
  const navigation = useFormStackNavigation();
  useEffect(() => {
    by[name] = navigation;
  });
  return <Text>{`${name} ${note}`}</Text>;
};

/**
 * A stack inside page C. Its pages get their own `navigation` from this stack, but the form
 * stack's page context from C, which is why `goForward` on C1 or C2 moves the outer stack.
 */
const Inner = createNativeStackNavigator<Record<string, undefined>>();
const [C1, C2] = [createPage('C1'), createPage('C2')];
const C = () => (
  <Inner.Navigator>
    <Inner.Screen name="C1" component={C1} />
    <Inner.Screen name="C2" component={C2} />
  </Inner.Navigator>
);

/**
 * The order of the keys, A to D, is the way through. Both functions read the route's parameters,
 * so a test picks the start value with `note` and the first page with `first`.
 */
const Stack = createFormStackSequence(
  'Stack',
  { A: createPage('A'), B: createPage('B'), C, D: createPage('D') },
  ({ note = 'new' }) => ({ note }),
  ({ first = 'A' }) => first,
);

describe('a form stack', () => {
  // Gives the innermost focused route, so with C in front the answer is "C1" or "C2".
  const page = () => ref.getCurrentRoute()?.name;
  const open = async (params?: object) => {
    render(
      <Provider store={createTestStore()}>
        <NavigationContainer ref={ref}>
          <Root.Navigator>
            <Root.Screen name="Home" component={Home} />
            <Root.Screen name="Stack" component={Stack} />
          </Root.Navigator>
        </NavigationContainer>
      </Provider>,
    );
    // The ref can navigate only once the container is mounted. Home stays beneath the flow, so
    // "Home" as the current page means that the flow has closed.
    await act(async () => ref.navigate('Stack', params));
  };
  // Uses what the named page was last given, whether or not that page is still in front, and
  // returns the page in front afterwards.
  const move = async (name: string, how: (navigation: Navigation) => void) => {
    await act(async () => how(by[name] as Navigation));
    return page();
  };

  it('goes forward in the declared order, from wherever it is, and closes whole', async () => {
    await open({ note: 'given' });
    await screen.findByText('A given');
    expect(await move('A', ({ goForward }) => goForward())).toBe('B');
    expect(await move('B', ({ navigate }) => navigate('D'))).toBe('D');
    // D is the last in the order, so there is no next name and the call does nothing.
    expect(await move('D', ({ goForward }) => goForward())).toBe('D');
    expect(await move('D', ({ dismiss }) => dismiss())).toBe('Home');

    await act(async () => ref.navigate('Stack', { first: 'B' }));
    await screen.findByText('B new');
    expect(await move('B', ({ goForward }) => goForward())).toBe('C1');
  });

  it('skips no page after a double tap', async () => {
    await open();
    // After the first call A's key is no longer the one in front, so the second returns early
    // instead of moving on to C.
    const twice = ({ goForward }: Navigation) => {
      goForward();
      goForward();
    };
    expect(await move('A', twice)).toBe('B');
    // A tap that is only noticed once the next page has come.
    expect(await move('A', ({ goForward }) => goForward())).toBe('B');
  });

  it('lets a page in a stack within move in its own stack, and go forward in the one around it', async () => {
    await open({ first: 'C' });
    expect(await move('C1', ({ navigate }) => navigate('C2'))).toBe('C2');
    // C is still in front in the outer stack, but C2 covers C1 in the inner one. `goForward` needs
    // both to be in front, so nothing moves.
    expect(await move('C1', ({ goForward }) => goForward())).toBe('C2');
    expect(await move('C2', ({ goBack }) => goBack())).toBe('C1');
    expect(await move('C1', ({ goForward }) => goForward())).toBe('D');
  });

  it('goes back to the copy of a page that is open, with what that was given', async () => {
    await open();
    await move('A', ({ navigate }) => navigate('B', { note: 'kept' }));
    await move('B', ({ navigate }) => navigate('D'));
    // The name alone leads back to the open B and drops D. As no parameters are given, the old
    // ones are merged in and "kept" survives.
    expect(await move('D', ({ navigate }) => navigate('B'))).toBe('B');
    expect(ref.getCurrentRoute()?.params).toEqual({ note: 'kept' });
    expect(await move('B', ({ goBack }) => goBack())).toBe('A');
  });

  it('leaves the result as the only page, also when the answer came late, and nothing once it is closed', async () => {
    await open();
    await move('A', ({ navigate }) => navigate('D'));
    await move('D', ({ goBack }) => goBack());
    // D has already been popped here, yet `finish` still works: it aims its reset at the stack by
    // key, not at the page.
    expect(await move('D', ({ finish }) => finish('B', { note: 'sent' }))).toBe('B');
    expect(ref.getCurrentRoute()?.params).toEqual({ note: 'sent' });
    expect(await move('B', ({ goBack }) => goBack())).toBe('Home');
    // The reset names the closed stack as its target, so the root keeps Home.
    expect(await move('B', ({ finish }) => finish('B'))).toBe('Home');
  });
});
