import { act, screen } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { press, until } from '../../account/testing.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { DocumentsStack } from './DocumentsStack.tsx';
import { selectUserDocumentUrlById } from './selectors.ts';

test('a document opens once, and no more for whoever has gone on', async () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  onTestFinished(() => open.mockRestore());
  const app = await startWithSandbox({ person: 'mara' });
  const handedOut = () => app.sandbox.carriedOut('/api/users/user_documents/').length;
  await showScreen(app, 'DocumentsStack', { DocumentsStack });
  await press('Documents & Statements');
  // The exchange names no zone: it means UTC, wherever the phone is.
  const created = LocaleManager.singleton.formatDateTime(Date.UTC(2026, 0, 5, 18, 30), 'MMM DD, YYYY hh:mm a');
  expect(await screen.findByText(`Created: ${created}`)).toBeTruthy();
  await press('Document: Activity statement 2025', 2);
  await until(() => expect(open).toHaveBeenCalled());
  expect([open.mock.calls.length, handedOut()]).toEqual([1, 1]);
  expect(open.mock.calls[0]?.[0]).toBe(selectUserDocumentUrlById(app.getState())(11));

  await press('Document: Activity statement 2026');
  await act(async () => mainNavRef.goBack());
  await until(() => expect(selectUserDocumentUrlById(app.getState())(12)).toBeTruthy());
  expect(open).toHaveBeenCalledOnce();
});
