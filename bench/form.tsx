// What a keystroke redraws in a form of 20 fields: each reader of the form once, and nothing else.
import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { expect, test } from 'vitest';
import { FormProvider } from '../App/ui/form/FormProvider.tsx';
import { useForm } from '../App/ui/form/useForm.ts';
import { WellInput } from '../App/ui/inputs/WellInput.tsx';

const fields = Array.from({ length: 20 }, (_, index) => `field${index}`);
const redraws: Record<string, number> = {};
const count = (name: string) => {
  redraws[name] = (redraws[name] ?? 0) + 1;
};

function Field({ name }: { name: string }) {
  count(name);
  const [value, setValue] = useForm<string>(name);
  return <WellInput placeholder={name} value={value} onChangeText={setValue} />;
}

function Bystander() {
  count('bystander');
  return null;
}

function Page() {
  count('page');
  return (
    <FormProvider initialState={Object.fromEntries(fields.map((name) => [name, '']))}>
      {fields.map((name) => (
        <Field key={name} name={name} />
      ))}
      <Bystander />
    </FormProvider>
  );
}

test('a keystroke in a form', () => {
  const store = legacy_createStore(() => ({ settings: { theme: 'night' }, persistedForms: {} }));
  render(
    <Provider store={store}>
      <Page />
    </Provider>,
  );
  for (const name of Object.keys(redraws)) redraws[name] = 0;
  fireEvent.change(screen.getByLabelText('field7'), { target: { value: 'a' } });
  const readers = fields.map((name) => redraws[name]);
  console.log(
    `a keystroke in a form of 20 fields: each reader ${Math.max(...(readers as number[]))} time(s), others ${redraws.page}, ${redraws.bystander}`,
  );
  expect(redraws).toEqual({ ...Object.fromEntries(fields.map((name) => [name, 1])), page: 0, bystander: 0 });
});
