import { act, renderHook } from '@testing-library/react';
import { expect, it, test, vi } from 'vitest';
import type { Window } from '../actions.ts';
import { writeAddress } from '../redeem/address.ts';
import { fold } from './CollectionHeader.tsx';
import { findCollections, findCreators, groupTraits, titleOf, toggleAttribute } from './summaries.ts';
import { useWindows } from './useWindows.ts';

/** A server that answers when the test wants it to. `held` entries are known from an earlier visit. */
function openList(grows = false, held = 0) {
  let shown = held;
  const asked: {
    query: string;
    window: Window;
    isPressed: boolean;
    answer: (count: number, error?: boolean) => Promise<void>;
  }[] = [];
  const { result, rerender } = renderHook(
    ({ query, owner }) =>
      useWindows({
        owner,
        query,
        isEmpty: !shown,
        grows,
        load: (window, isPressed) =>
          new Promise((resolve) => {
            const answer = (count: number, error?: boolean) =>
              act(async () => {
                if (!error) shown = count;
                resolve({ count, error });
              });
            asked.push({ query, window, isPressed, answer });
          }),
      }),
    { initialProps: { query: 'a' } as { query: string; owner?: number } },
  );
  const last = () => asked.at(-1) as (typeof asked)[number];
  const scroll = () => act(async () => void result.current.paging.onEndReached());
  return { asked, last, scroll, type: (query: string) => rerender({ query }), rerender, result };
}

test('a list asks for one window at a time, and then for what was typed meanwhile', async () => {
  const { asked, last, type, result } = openList();
  type('ab');
  type('abc');
  expect(asked).toHaveLength(1);
  await last().answer(30);
  expect(asked.map(({ query }) => query)).toEqual(['a', 'abc']);
  expect(result.current.isLoading).toBe(true);
  await last().answer(30);
  expect(result.current.isLoading).toBe(false);
});

test('a list that failed says so, and waits anew for whoever signs in next', async () => {
  const { last, rerender, result } = openList();
  const shown = () => [result.current.isLoading, result.current.hasFailed];
  await last().answer(0, true);
  expect(shown()).toEqual([false, true]);
  await act(async () => result.current.retry());
  expect(shown()).toEqual([true, false]);
  await last().answer(0);
  expect(shown()).toEqual([false, false]);
  rerender({ query: 'a', owner: 1 });
  expect(shown()).toEqual([true, false]);
});

test('a list that failed is no longer called so when something else is typed, and what it shows stays till then', async () => {
  const { last, type, result } = openList();
  const shown = () => [result.current.isLoading, result.current.hasFailed];
  await last().answer(0, true);
  type('b');
  expect(shown()).toEqual([true, false]);
  await last().answer(30);
  type('bc');
  await last().answer(0, true);
  type('bcd');
  expect(result.current.isLoading).toBe(false);
});

test('that nothing was found is said of what was typed, and not of what is typed next', async () => {
  const { last, type, result } = openList();
  await last().answer(0);
  expect(result.current.isLoading).toBe(false);
  type('b');
  expect(result.current.isLoading).toBe(true);
  // The page around the list stays.
  expect(result.current.isFirst).toBe(false);
});

test('what is known from an earlier visit stays, too, when a list that failed is pulled', async () => {
  const { last, result } = openList(false, 30);
  await last().answer(0, true);
  await act(async () => void result.current.refresh());
  expect(result.current.isLoading).toBe(false);
});

test('a list begins by itself, also for the next user, and for a press when something else is typed meanwhile', async () => {
  const { asked, last, rerender } = openList();
  rerender({ query: 'ab' });
  await last().answer(30);
  await last().answer(30);
  rerender({ query: 'ab', owner: 1 });
  await last().answer(30);
  rerender({ query: 'abc', owner: 1 });
  expect(asked.map(({ query, isPressed }) => [query, isPressed])).toEqual([
    ['a', false],
    ['ab', true],
    ['ab', false],
    ['abc', true],
  ]);
});

test('another query shows the list from where that begins', async () => {
  const { last, type, result } = openList();
  const scrollToOffset = vi.fn();
  result.current.list.current = { scrollToOffset } as never;
  await last().answer(30);
  expect(scrollToOffset).not.toHaveBeenCalled();
  type('b');
  expect(scrollToOffset).toHaveBeenCalledExactlyOnceWith({ offset: 0, animated: false });
});

test.each([
  [false, [0, 30, 60], [30, 60, 90], [30, 4, 0]],
  // Each answer to a search takes the place of the list.
  [true, [0, 0, 0], [30, 60, 90], [30, 34, 34]],
])('a list goes on until nothing more comes (growing: %s)', async (grows, starts, ends, counts) => {
  const { asked, last, scroll } = openList(grows);
  for (const count of counts) {
    await last().answer(count);
    await scroll();
    await new Promise((resolve) => setTimeout(resolve, 300));
  }
  await scroll();
  expect(asked.map(({ window }) => window.startInclusive)).toEqual(starts);
  expect(asked.map(({ window }) => window.endExclusive)).toEqual(ends);
});

const summaries = [
  { collection: 'Cats', issuer: 'Kabuki' },
  { collection: null, issuer: null },
  { collection: 'apes', issuer: 'Abel' },
  { collection: 'Bees', issuer: 'Kabuki' },
];
it.each([
  [findCreators(summaries, '').map(({ issuer }) => issuer), ['Abel', 'Kabuki', null]],
  [findCreators(summaries, 'AB').map(({ collection }) => collection), ['apes', 'Cats']],
  [findCollections(summaries, '').map(({ collection }) => collection), ['apes', 'Bees', 'Cats', null]],
  [findCollections(summaries, 'e').map(({ collection }) => collection), ['apes', 'Bees']],
  [
    groupTraits([
      { trait_type: 'eye_color', value: 9 },
      { trait_type: 'generation', value: 1 },
      { trait_type: 'Hat', value: 'Top' },
      { trait_type: 'eye_color', value: 10 },
    ]),
    [
      ['Hat', ['Top']],
      ['eye_color', ['10', '9']],
    ],
  ],
  [['eye_color', 'hat type'].map(titleOf), ['Eye_color', 'Hat Type']],
  [toggleAttribute({ Hat: ['Top'], Mood: ['Calm'] }, 'Hat', 'Cap'), { Hat: ['Cap'], Mood: ['Calm'] }],
  [toggleAttribute({ Hat: ['Cap'] }, 'Hat', 'Cap'), {}],
  [fold('x'.repeat(280)), undefined],
  [fold('x'.repeat(281)), `${'x'.repeat(280)}...`],
  [fold(`${'x'.repeat(350)}\n${'x'.repeat(49)}`), 'x'.repeat(350)],
  [
    writeAddress({
      id: '1',
      addressLine1: 'A',
      addressLine2: '',
      city: 'B',
      state: 'C',
      postalCode: 'D',
      countryCode: 'USA',
      notes: '',
    }),
    'A \nB C D\n USA',
  ],
])('finds, groups and writes: %#', (got, expected) => expect(got).toEqual(expected));
