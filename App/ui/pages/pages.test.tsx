import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { FormProvider } from '../form/FormProvider.tsx';
import { useForm } from '../form/useForm.ts';
import { DismissContext } from '../utils/DismissContext.ts';
import { AddressFormPage } from './AddressFormPage.tsx';
import { type Address, findInvalidFields, findSettledFields, keepsState } from './address.ts';
import { findAgeProblem } from './age.ts';
import { EnterAuthCode } from './EnterAuthCode.tsx';
import { toFileRecord } from './fileRecords.ts';
import { usStates } from './regions.ts';
import { findOptions } from './selectorOptions.ts';
import { UserAttestationFormPage } from './UserAttestationFormPage.tsx';

vi.mock('@react-navigation/native', async (load) => ({
  ...(await load<object>()),
  useNavigation: () => ({ goBack: () => {} }),
}));

const bern: Address = { addressLine1: 'Gasse 1', city: 'Bern', countryCode: 'CHE', postalCode: '3011', state: 'BE' };

describe('an address', () => {
  it.each<[Address, string[]]>([
    [{ postalCode: '' }, []],
    [{ countryCode: 'USA', postalCode: '' }, ['postalCode']],
    [{ countryCode: 'USA', postalCode: '10001-1234' }, []],
    [{ postalCode: 'SW1A 1AA' }, []],
    [{ postalCode: 'SW1A  1AA' }, ['postalCode']],
    [{ postalCode: '3011!' }, ['postalCode']],
    [{ city: '', state: null }, ['city', 'state']],
    [{ countryCode: undefined }, ['countryCode']],
  ])('with %j lacks %j', (change, fields) => {
    expect([...findInvalidFields({ ...bern, ...change })]).toEqual(fields);
  });

  it('keeps its state only in a country that has it', () => {
    expect(keepsState('USA', 'ny')).toBe(true);
    expect(keepsState('USA', 'Bayern')).toBe(false);
    expect(keepsState('CAN', 'ON')).toBe(true);
    expect(keepsState('CAN', 'Ontario')).toBe(false);
    expect(keepsState('DEU', 'anything')).toBe(true);
  });

  it('given beforehand is settled where it is right', () => {
    const settled = findSettledFields({ ...bern, city: '', countryCode: 'USA', state: 'Bayern', postalCode: '1  2' });
    expect([...settled]).toEqual(['addressLine1', 'countryCode']);
  });
});

it('a search finds names and codes, the selected one first', () => {
  const find = (text: string, value?: string) =>
    findOptions(Object.entries(usStates), { text, value, searchKeys: true, language: 'en' }).map(([key]) => key);
  expect(find('new', 'NY')).toEqual(['NY', 'NH', 'NJ', 'NM']);
  expect(find('wy')).toEqual(['WY']);
  expect(find('', 'TX')).toHaveLength(53);
  for (const [name, text, language] of [
    ['Österreich', 'osterr', 'de'],
    ['İsviçre', 'Isvicre', 'tr'],
    ['Irak', 'irak', 'tr'],
  ] as const)
    expect(findOptions([['', name]], { text, language })).toHaveLength(1);
});

it.each([
  [new Date(2008, 5, 15, 13), 'tooYoung'],
  [new Date(2008, 5, 15, 11), undefined],
  [new Date(1927, 5, 15, 13), undefined],
  [new Date(1926, 5, 15), 'tooOld'],
  [undefined, undefined],
])('born on %s', (birth, problem) => {
  expect(findAgeProblem(birth, new Date(2026, 5, 15, 12))).toBe(problem);
});

it.each([
  [{ uri: 'file:///a/b.c/photo.png?x=1' }, 'id.png'],
  [{ uri: 'blob:https://app.example/1234', type: 'video/mp4' }, 'id.mp4'],
  [{ uri: 'content://media/7', type: 'image/jpeg', name: 'IMG 7.JPG' }, 'IMG 7.JPG'],
])('a picked file %j is called %s', (file, name) => {
  expect(toFileRecord(file, 'id').name).toBe(name);
});

describe('the page', () => {
  const state = { settings: { theme: 'night' }, tovraUser: { user: { mfa: 'email' } }, persistedForms: {} };
  const dismiss = vi.fn();
  let values: ReturnType<typeof useForm>[0];
  beforeEach(() => void dismiss.mockClear());
  afterEach(cleanup);

  const open = (page: ReactNode, initialState = {}) =>
    render(
      <Provider store={createStore(() => state)}>
        <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
          <DismissContext value={dismiss}>
            <FormProvider initialState={initialState}>
              {page}
              <Reader onValues={(read) => (values = read)} />
            </FormProvider>
          </DismissContext>
        </SafeAreaInsetsContext>
      </Provider>,
    );
  const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));
  const type = (name: string | RegExp, value: string) =>
    fireEvent.change(screen.getByLabelText(name), { target: { value } });

  it('for a code submits the sixth figure by itself, once, and clears a refused code', async () => {
    let answer: (isTaken: boolean) => void = () => {};
    const onSubmit = vi.fn(() => new Promise<boolean>((resolve) => (answer = resolve)));
    open(<EnterAuthCode onSubmit={onSubmit} />);
    type('Authentication Code', '123 456');
    type('Authentication Code', '1234567');
    expect(onSubmit.mock.calls).toEqual([['123456']]);
    await act(async () => answer(false));
    expect(screen.getByRole('alert').textContent).toBe('Invalid code');
    expect(screen.getByLabelText('Authentication Code')).toHaveProperty('value', '');

    type('Authentication Code', '654321');
    expect(screen.queryByRole('alert')).toBeNull();
    await act(async () => answer(true));
    expect(dismiss).toHaveBeenCalledTimes(1);
  });

  it('for a code keeps what was corrected before the first one was refused, and does not call it invalid', async () => {
    let answer: (isTaken: boolean) => void = () => {};
    const onSubmit = vi.fn(() => new Promise<boolean>((resolve) => (answer = resolve)));
    open(<EnterAuthCode onSubmit={onSubmit} />);
    type('Authentication Code', '123455');
    type('Authentication Code', '123456');
    await act(async () => answer(false));
    expect(screen.queryByRole('alert')).toBeNull();
    press('Continue');
    expect(onSubmit.mock.calls).toEqual([['123455'], ['123456']]);
  });

  it('for a code calls none invalid that nobody has judged', async () => {
    const onSubmit = vi.fn(async () => undefined);
    open(<EnterAuthCode onSubmit={onSubmit} />);
    for (const code of ['123456', '654321']) await act(async () => type('Authentication Code', code));
    expect(onSubmit).toHaveBeenCalledTimes(2);
    expect(screen.queryByRole('alert')).toBeNull();
    press('Continue');
    expect(onSubmit).toHaveBeenCalledTimes(2);
  });

  it('for an address changes one field of its record, and marks what is missing only after a try', () => {
    const onNext = vi.fn();
    open(<AddressFormPage nestedKey="bank" onNext={onNext} />, { bank: { ...bern, city: '' }, size: '5' });
    expect(screen.queryByRole('alert')).toBeNull();
    press('Next');
    expect(screen.getByRole('alert')).toBeTruthy();
    type('City', 'Thun');
    press('Next');
    expect(onNext).toHaveBeenCalledTimes(1);
    expect(values).toEqual({ bank: { ...bern, city: 'Thun' }, size: '5' });
  });

  it('for an address clears a state that the first chosen country does not have', async () => {
    open(<AddressFormPage onNext={() => {}} />, { state: 'Bayern' });
    press('Country');
    fireEvent.change(await screen.findByLabelText('Search'), { target: { value: 'usa' } });
    fireEvent.click(await screen.findByText('United States of America'));
    expect(values).toEqual({ countryCode: 'USA', state: '' });
  });

  it('of the attestation takes the sentence in any case, and no other', () => {
    const onNext = vi.fn();
    open(<UserAttestationFormPage onNext={onNext} />);
    const sentence =
      'i am submitting this information voluntarily. I am not being instructed to do so by anyone else. ';
    type('Type Here', sentence.replace('else.', 'else'));
    press('Submit');
    expect(onNext).not.toHaveBeenCalled();
    type('Type Here', sentence);
    press('Submit');
    expect(onNext).toHaveBeenCalledTimes(1);
    expect(values).toEqual({ signedAttestation: true });
  });
});

function Reader({ onValues }: { onValues: (values: object) => void }) {
  onValues(useForm()[0]);
  return null;
}
