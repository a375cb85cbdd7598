import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { expect, test, vi } from 'vitest';
import { AddTransactionRow } from './AddTransactionRow.tsx';
import { FormInputRow } from './FormInputRow.tsx';

test('a field is named after the row in which it stands', () => {
  const onChangeText = vi.fn();
  render(
    <Provider store={createStore(() => ({ settings: {} }))}>
      <AddTransactionRow label="Quantity">
        <FormInputRow onChangeText={onChangeText} />
      </AddTransactionRow>
    </Provider>,
  );
  fireEvent.change(screen.getByRole('textbox', { name: 'Quantity' }), { target: { value: '0.25' } });
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith('0.25');
});
