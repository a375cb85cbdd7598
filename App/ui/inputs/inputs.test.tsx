/*
 * Checks the input fields of this folder and the plain functions behind them: passwords, dialling
 * codes, phone numbers and the digit limit of a keypad. The functions are called with tables of
 * cases; the components are rendered inside a redux Provider and driven by DOM events, and what
 * counts is what they show or what their callbacks receive.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { expect, it, vi } from 'vitest';
import { isAllowed } from './keypad.ts';
import { NumberKeypad } from './NumberKeypad.tsx';
import { PasswordInput } from './PasswordInput.tsx';
import { PhoneNumberInput } from './PhoneNumberInput.tsx';
import { examinePassword } from './password.ts';
import { getDialingCode, isValidCountryTelCode, readPhoneNumber } from './phoneNumber.ts';
import { SearchBar } from './SearchBar.tsx';
import { SlideToSubmit } from './SlideToSubmit.tsx';
import { VerificationInput } from './VerificationInput.tsx';
import { WellInput } from './WellInput.tsx';

// Lets components that ask for the navigation render without a navigator around them.
vi.mock('@react-navigation/native', () => ({ useNavigation: () => ({ setOptions: () => {} }) }));

const store = createStore(() => ({ settings: { theme: 'night' } }));

// Characters are counted by code point: "abcdef1😀" is 8 long, though its length is 9. The line
// break in "abcdefg1\n" and the lack of a letter from a to z in "пароль12" fail the second rule
// only.
it.each([
  ['abcdefg1', true, true],
  ['abcdefgh', true, false],
  ['1234567A', true, true],
  ['ab1', false, true],
  ['abcdef1😀', true, true],
  ['abcdefg1\n', true, false],
  ['пароль12', true, false],
])('the password %j', (password, hasMinLength, hasOneDigitAndOneChar) => {
  expect(examinePassword(password)).toEqual([
    hasMinLength && hasOneDigitAndOneChar,
    { hasMinLength, hasOneDigitAndOneChar },
  ]);
});

it('knows dialling codes, and what may be typed for one', () => {
  expect(['USA', 'ATG', 'DEU', 'XXX'].map(getDialingCode)).toEqual(['+1', '+1 268', '+49', undefined]);
  expect(['+1', '+1 268', '44', '', '+1  268', '+1-268', '٤٩'].map(isValidCountryTelCode)).toEqual([
    true,
    true,
    true,
    false,
    false,
    false,
    false,
  ]);
});

it('codes and phone numbers take the digits of every keyboard', () => {
  const read = vi.fn();
  render(
    <Provider store={store}>
      <VerificationInput aria-label="code" length={6} value="" onChangeText={read} />
      <PhoneNumberInput placeholder="phone" countryCode="USA" onChangeText={read} />
      <WellInput placeholder="card" keyboardType="number-pad" onChangeText={read} />
      <WellInput placeholder="name" onChangeText={read} />
    </Provider>,
  );
  for (const typed of ['١٢٣٤٥٦٧', '۱۲۳۴۵۶۷', '१२३४५६७']) {
    read.mockClear();
    for (const label of ['code', 'phone', 'card', 'name'])
      fireEvent.change(screen.getByLabelText(label), { target: { value: typed } });
    // The calls come in the order of the labels: the code is cut to its six digits, phone and card
    // keep all seven, and the name stays as typed.
    expect(read.mock.calls.flat()).toEqual(['123456', '1234567', '1234567', typed]);
  }
});

// With a limit of 9, "123456789," still passes, since a separator is no digit; "12,5," fails for
// its second separator. The last row has no limit, so even that passes.
it.each<[string, string, boolean, number?]>([
  ['1234', '12345', false, 4],
  ['1234', '123', true, 4],
  ['12,5', '12,5,', false, 9],
  ['12', '12,', true, 9],
  ['123456789', '123456789,', true, 9],
  ['١٢٣٤', '١٢٣٤5', false, 4],
  ['12,5', '12,5,', true],
])('a keypad with "%s" lets "%s" pass: %s', (value, next, passes, maxDigits) => {
  expect(isAllowed(value, next, ',', maxDigits)).toBe(passes);
});

function Pad() {
  const [value, setValue] = useState('');
  return (
    <Provider store={store}>
      <output>{value}</output>
      <NumberKeypad value={value} onChangeText={setValue} maxDigits={3} />
    </Provider>
  );
}

// With three digits at most, the 7 after "1.50" is refused. Delete then takes the 0 and the 2
// makes "1.52"; had the 7 got in, the end would be "1.502".
it('an amount is typed and corrected', () => {
  render(<Pad />);
  for (const key of ['1', '.', '5', '0', '7', 'Delete', '2']) {
    fireEvent.click(screen.getByRole('button', { name: key }));
  }
  expect(screen.getByRole('status').textContent).toBe('1.52');
});

it('what a password lacks turns red only after the first try', () => {
  const draw = (nextPressed: boolean) => (
    <Provider store={store}>
      <PasswordInput password="abc" setPassword={() => {}} nextPressed={nextPressed} />
    </Provider>
  );
  const { rerender } = render(draw(false));
  const line = () => getComputedStyle(screen.getByText(/8 characters/)).color;
  const before = line();
  rerender(draw(true));
  expect(line()).not.toBe(before);
});

it('a search asks the keyboard for no capital: the Turkish "İ" finds no coin', () => {
  render(
    <Provider store={store}>
      <SearchBar placeholder="Search" />
    </Provider>,
  );
  expect(screen.getByRole('searchbox').getAttribute('autocapitalize')).toBe('none');
  cleanup();
});

it('a cancelled search is cleared, unless it is to be kept', () => {
  const onChangeText = vi.fn();
  const onCancel = vi.fn();
  const draw = (keepSearchOnCancel: boolean) => (
    <Provider store={store}>
      <SearchBar placeholder="Search" showCancel {...{ onChangeText, onCancel, keepSearchOnCancel }} />
    </Provider>
  );
  const { rerender } = render(draw(true));
  const cancel = () => {
    // Cancel is gone after a cancelled search, so the second round needs the focus again to bring
    // it back.
    act(() => screen.getByRole('searchbox').focus());
    fireEvent.click(screen.getByText('Cancel'));
  };
  cancel();
  expect(onChangeText).not.toHaveBeenCalled();
  rerender(draw(false));
  cancel();
  expect(onChangeText).toHaveBeenCalledWith('');
  expect(onCancel).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('Cancel')).toBeNull();
});

it('a slide can be confirmed without a pointer, again after a failure, and never again after a success', async () => {
  const onSubmit = vi.fn().mockRejectedValueOnce(new Error('Refused')).mockResolvedValue(true);
  render(
    <Provider store={store}>
      <SlideToSubmit onSubmit={onSubmit} />
    </Provider>,
  );
  // Browsers give a click from a pointer a detail of 1 or more, and one from the keyboard 0. The
  // async act lets the promise of onSubmit settle before the next click.
  const click = (detail = 0) =>
    act(async () => void fireEvent.click(screen.getByRole('button', { name: 'Slide To Submit' }), { detail }));
  await click(1);
  expect(onSubmit).not.toHaveBeenCalled();
  await click();
  await click();
  await click();
  // Three clicks without a pointer: the first is refused, the second succeeds, the third is
  // ignored.
  expect(onSubmit).toHaveBeenCalledTimes(2);
});

// At most 10 digits are kept. "+49 (0)170 123456" loses the 49 for its plus sign and then the 0;
// "06 6982" keeps its 0, as 39 is among the codes that need it.
it.each([
  ['(617) 555-0100', '+1', '6175550100'],
  ['+1 (617) 555-0100', '+1', '6175550100'],
  ['+12684601234', '+1 268', '4601234'],
  // It may begin with the digits of its code.
  ['4915112345', '+49', '4915112345'],
  ['61755501001', '', '6175550100'],
  ['0170 123456', '+49', '170123456'],
  ['+49 (0)170 123456', '+49', '170123456'],
  ['06 6982', '+39', '066982'],
])('the phone number "%s" beside "%s" is read as %s', (text, code, number) =>
  expect(readPhoneNumber(text, code, 10)).toBe(number),
);
