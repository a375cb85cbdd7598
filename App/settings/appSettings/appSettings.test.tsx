import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { press } from '../../account/testing.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { checkForUpdate } from '../../device/updates';
import { AppSettings } from './AppSettings.tsx';

vi.mock('../../device/updates', () => ({ checkForUpdate: vi.fn(), downloadUpdate: vi.fn(), restartApp: vi.fn() }));

test.each([
  ['nothing new', async () => null, 'You are already up to date', false],
  ['an update', async () => ({ isMandatory: false }), /It will take effect next time/, true],
  ['no answer', async () => Promise.reject(new Error('Offline')), 'There was an issue updating', false],
])('a search for updates that finds %s says so', async (_, find, told, canRestart) => {
  vi.mocked(checkForUpdate).mockImplementation(find);
  await showScreen(
    startApp(async () => answer({})),
    'App Settings',
    { 'App Settings': AppSettings },
  );
  await press('Check for updates');
  await screen.findAllByText(told);
  expect(!!screen.queryByText('Restart Now')).toBe(canRestart);
});
