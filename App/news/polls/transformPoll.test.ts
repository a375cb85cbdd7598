import { expect, test } from 'vitest';
import { getNumVotesFloor, transformPoll } from './transformPoll.ts';

const pollOf = (votes: number[]) => ({
  id: '12',
  text: 'Which?',
  richText: { text: 'Which?' },
  choices: votes.map((_, index) => `Choice ${index}`),
  counts: { 'poll:12': 99, ...Object.fromEntries(votes.map((count, index) => [`poll:12:choice:${index}`, count])) },
});

test.each([
  { votes: [2, 1, 0], percentages: [67, 33, 0], winners: [0] },
  { votes: [1, 1, 1], percentages: [33, 33, 34], winners: [0, 1, 2] },
  { votes: [0, 0], percentages: [0, 0], winners: [0, 1] },
  { votes: [67, 67, 65, 1], percentages: [34, 34, 32, 0], winners: [0, 1] },
  { votes: [0, 5, 0, 0], percentages: [0, 100, 0, 0], winners: [1] },
])('votes $votes give $percentages percent', ({ votes, percentages, winners }) => {
  const { transformedChoices } = transformPoll(pollOf(votes));
  expect(transformedChoices.map(({ percentage }) => percentage)).toEqual(percentages);
  expect(transformedChoices.filter(({ winning }) => winning).map(({ choiceIndex }) => choiceIndex)).toEqual(winners);
});

test.each([
  [{}, [0, 0]],
  [{ 'poll:12:choice:1': 3 }, [0, 100]],
])('with the counters %j, every choice can be voted for', (counts, percentages) => {
  const { transformedChoices } = transformPoll({ ...pollOf([0, 0]), counts });
  expect(transformedChoices.map(({ text }) => text)).toEqual(['Choice 0', 'Choice 1']);
  expect(transformedChoices.map(({ percentage }) => percentage)).toEqual(percentages);
});

test.each([
  [9, '0'],
  [24, '10+'],
  [49, '25+'],
  [1234, '1,234'],
])('%d votes read %s', (votes, text) => expect(getNumVotesFloor(votes)).toBe(text));
