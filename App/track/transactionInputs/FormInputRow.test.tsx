import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { expect, test, vi } from 'vitest';
import { LocaleContext } from '../../ui/locale/context.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { AddTransactionRow } from './AddTransactionRow.tsx';
import { FormInputRow } from './FormInputRow.tsx';

test.each([
  [',', undefined, '0,25'],
  [',', 'default', '0.25'],
  ['.', undefined, '0.25'],
] as const)('0.25 typed where the separator is "%s", on the keyboard %s', (decimalSeparator, keyboardType, text) => {
  const onChangeText = vi.fn();
  const { unmount } = render(
    <Provider store={createStore(() => ({ settings: {} }))}>
      <LocaleContext value={{ ...LocaleManager.getLocaleState(), decimalSeparator }}>
        <AddTransactionRow label="Quantity">
          <FormInputRow keyboardType={keyboardType} onChangeText={onChangeText} />
        </AddTransactionRow>
      </LocaleContext>
    </Provider>,
  );
  fireEvent.change(screen.getByRole('textbox', { name: 'Quantity' }), { target: { value: '0.25' } });
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith(text);
  unmount();
});
