import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { selectAllApiKeys, selectNewApiKey } from '../../core/tovraUser/selectors.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { press, until } from '../testing.ts';
import { ApiKeysScreen } from './ApiKeysScreen.tsx';
import { getAllApiKeys } from './actions.ts';

test('a key whose answer is lost is made once and can be deleted, but its secret is gone', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  await showScreen(app, 'ApiKeys', { ApiKeys: ApiKeysScreen });
  app.sandbox.faults.push({ match: 'POST /com/api/api_keys', kind: 'lose' });
  await press('Create Read Only API Key', 2);
  await until(() => expect(selectAllApiKeys(app.getState())).toHaveLength(1));
  expect(screen.queryByText('New API Key')).toBeNull();
  (await screen.findByLabelText('Delete')).click();
  await until(() => expect(selectAllApiKeys(app.getState())).toHaveLength(0));
});

test('a key says when it was made, wherever the phone is', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  const made = { key: 'abc', createdAt: '2027-01-01T18:21:00', readOnly: true };
  app.sandbox.setAccount('mara@example.com', { data: { '/api/api_keys': [made] } });
  await showScreen(app, 'ApiKeys', { ApiKeys: ApiKeysScreen });
  // The exchange names no zone: it means UTC.
  const time = LocaleManager.singleton.formatDateTime(Date.UTC(2027, 0, 1, 18, 21), 'MMM DD, YYYY hh:mm a');
  expect(await screen.findByText(time)).toBeTruthy();
});

test('who had no keys is not told so again before the exchange has', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  await app.dispatch(getAllApiKeys());
  app.sandbox.faults.push({ match: 'GET /com/api/api_keys', kind: 'fail' });
  await showScreen(app, 'ApiKeys', { ApiKeys: ApiKeysScreen });
  await screen.findByText('Retry');
  expect(screen.queryByText(/no API keys/)).toBeNull();
});

test('who leaves the page with a new key open takes no secret along', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  const { unmount } = await showScreen(app, 'ApiKeys', { ApiKeys: ApiKeysScreen });
  await press('Create Read Only API Key');
  await screen.findByText(selectNewApiKey(app.getState())?.secret ?? /^[a-f\d]{32,}$/);
  unmount();
  expect(selectNewApiKey(app.getState())).toBeNull();
});
