/*
 * Checks the rules of the draft without rendering anything: which button a choice gets, how
 * removing shifts the others, and when a draft may be posted.
 */
import { expect, test } from 'vitest';
import { createDraft, getChoiceAction, isComplete, removeChoice } from './draft.ts';

/**
 * Fills up to four places, as in a real draft: a and b become a, b, '', ''.
 */
const draftOf = (choices: string[], shown: number, focused = -1) => ({
  ...createDraft(),
  pollEnabled: true,
  pollText: 'Which?',
  pollChoices: [...choices, '', '', '', ''].slice(0, 4),
  numberOfPollChoices: shown,
  pollChoiceFocused: focused,
});

// In the fifth case three are filled and shown: index 0 has focus and can be spared, so it gets
// 'remove', and the last gets 'add'. In the fourth only one is filled, too few to spare any.
test.each([
  { choices: [], shown: 2, buttons: [undefined, undefined] },
  { choices: ['a', 'b'], shown: 2, buttons: [undefined, 'add'] },
  { choices: ['a', 'b'], shown: 3, buttons: [undefined, undefined, 'remove'] },
  { choices: ['a'], shown: 3, buttons: [undefined, undefined, undefined] },
  { choices: ['a', 'b', 'c'], shown: 3, focused: 0, buttons: ['remove', undefined, 'add'] },
  { choices: ['a', 'b', 'c', 'd'], shown: 4, focused: 1, buttons: [undefined, 'remove', undefined, undefined] },
])('$shown choices, filled with $choices, have the buttons $buttons', ({ choices, shown, focused, buttons }) => {
  const draft = draftOf(choices, shown, focused);
  expect(buttons.map((_, index) => getChoiceAction(draft, index))).toEqual(buttons);
  // The same draft with a pollId is locked and loses its buttons.
  expect(getChoiceAction({ ...draft, pollId: '1' }, shown - 1)).toBeUndefined();
});

test('a removed choice leaves an empty place at the end', () =>
  expect(removeChoice(['a', 'b', 'c', 'd'], 1)).toEqual(['a', 'c', 'd', '']));

test('a poll is complete when every choice that is shown is filled', () => {
  // A single space is enough as text, since isComplete does not trim.
  const written = { selectedAuthorId: '1', selectedCategoryId: 'MARKETING', signalText: ' ' };
  expect(isComplete({ ...draftOf(['a', 'b'], 3), ...written })).toBe(false);
  expect(isComplete({ ...draftOf(['a', 'b'], 2), ...written })).toBe(true);
  expect(isComplete({ ...createDraft(), ...written })).toBe(true);
  expect(isComplete({ ...createDraft(), ...written, selectedAuthorId: '' })).toBe(false);
});
