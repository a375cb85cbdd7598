/*
 * Checks that the provider redraws its consumers when a language's texts arrive, and dispatches
 * `updateLanguage` only when the language differs from the last one it saw.
 */
import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { expect, it, vi } from 'vitest';
import { updateLanguage } from '../../core/settings/actions.ts';
import { useLocale } from './context.ts';
import { LocaleManager } from './LocaleManager.ts';
import { LocaleProvider } from './LocaleProvider.tsx';

const Page = () => <p>{useLocale().t('form.cancel.button')}</p>;

it("draws the phone's language when its texts have come, and keeps only one that somebody chose", async () => {
  const store = createStore(() => ({}));
  const dispatch = vi.spyOn(store, 'dispatch');
  // Started before the render and awaited after it, so the provider is already listening when the
  // promise settles.
  const arrival = LocaleManager.setAppLanguage('de');
  render(
    <Provider store={store}>
      <LocaleProvider>
        <Page />
      </LocaleProvider>
    </Provider>,
  );
  await act(() => arrival);
  expect(screen.getByText('Abbrechen')).toBeTruthy();
  expect(dispatch).not.toHaveBeenCalled();

  await act(() => LocaleManager.setAppLanguage('en'));
  expect(screen.getByText('Cancel')).toBeTruthy();
  expect(dispatch.mock.calls).toEqual([[updateLanguage('en')]]);
});
