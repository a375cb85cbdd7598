import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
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
import { updateValues } from './values.ts';

const file = { name: 'a.jpg', type: 'image/jpeg', uri: 'file:///a.jpg' };

describe('an update', () => {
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
    const before = structuredClone(values);
    expect(updateValues(values, update)).toEqual(result);
    expect(values).toEqual(before);
  });
});

const createTestStore = (euKyc = {}) =>
  createStore(combineReducers({ persistedForms, settings }), { persistedForms: { euKyc } } as never);

let form: ReturnType<typeof useForm>;
const Page = () => {
  const current = useForm();
  useEffect(() => {
    form = current;
  });
  return null;
};

describe('a form', () => {
  const open = (store: ReturnType<typeof createTestStore>, provider: (page: ReactNode) => ReactNode) =>
    render(<Provider store={store}>{provider(<Page />)}</Provider>);

  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  it('counts both updates of one handler, and can take a record whole', () => {
    open(createTestStore(), (page) => <FormProvider initialState={{ a: 1, nested: { x: 1 } }}>{page}</FormProvider>);
    act(() => {
      form[1]({ a: 2 });
      form[1]({ nested: { y: 2 } });
    });
    expect(form[0]).toEqual({ a: 2, nested: { x: 1, y: 2 } });
    act(() => form[2]({ nested: { z: 3 } }));
    expect(form[0]).toEqual({ a: 2, nested: { z: 3 } });
  });

  it('starts from what was kept, and keeps the last values, also when the flow closes at once', () => {
    const store = createTestStore({ nationality: 'CHE' });
    const dispatch = vi.spyOn(store, 'dispatch');
    const { unmount } = open(store, (page) => (
      <FormProvider persistKey="euKyc" initialState={{ nationality: '', marketing: false }}>
        {page}
      </FormProvider>
    ));
    expect(form[0]).toEqual({ nationality: 'CHE', marketing: false });
    for (const city of ['B', 'Be', 'Bern']) {
      act(() => form[1]({ city }));
      vi.advanceTimersByTime(100);
    }
    unmount();
    expect(dispatch).not.toHaveBeenCalled();
    vi.advanceTimersByTime(60);
    expect(dispatch).toHaveBeenCalledTimes(1);
    expect(store.getState().persistedForms.euKyc).toEqual({ nationality: 'CHE', marketing: false, city: 'Bern' });
  });
});

const Root = createNativeStackNavigator<Record<string, object | undefined>>();
const ref = createNavigationContainerRef<Record<string, object | undefined>>();
const Home = () => <Text>Home</Text>;

const order = ['A', 'B', 'C', 'D'];
const navigations: Record<string, ReturnType<typeof useStackNavigation>> = {};
const createPage = (name: string) => () => {
  const [note] = useForm<string>('note');
  const navigation = useStackNavigation();
  useEffect(() => {
    navigations[name] = navigation;
  });
  return <Text>{`${name} ${note}`}</Text>;
};
const [Stack, useStackNavigation] = createFormStackSequence(
  'Stack',
  Object.fromEntries(order.map((name) => [name, createPage(name)])),
  ({ note = 'new' }) => ({ note }),
  ({ first = 'A' }) => first,
);

it('a sequence goes forward in the declared order, from wherever it is', async () => {
  const page = () => ref.getCurrentRoute()?.name ?? '';
  const move = (how: (navigation: ReturnType<typeof useStackNavigation>) => void) =>
    act(async () => how(navigations[page()] as ReturnType<typeof useStackNavigation>));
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
  await act(async () => ref.navigate('Stack', { note: 'given' }));
  await screen.findByText('A given');
  await move(({ goForward }) => goForward());
  expect(page()).toBe('B');
  await move(({ navigate }) => navigate('D'));
  await move(({ goForward }) => goForward());
  expect(page()).toBe('D');
  await move(({ dismiss }) => dismiss());
  expect(page()).toBe('Home');

  await act(async () => ref.navigate('Stack', { first: 'C' }));
  await screen.findByText('C new');
  await move(({ goForward }) => goForward());
  expect(page()).toBe('D');
});
