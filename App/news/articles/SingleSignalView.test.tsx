import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp } from '../../core/store/startApp.ts';
import { SingleSignalView } from './SingleSignalView.tsx';

test.each([
  ['does not know', 404, 'Signal not found'],
  ['was too busy to look up', 429, 'Retry'],
])('a signal that the server %s', async (_name, status, expected) => {
  const app = startApp(async () => answer({}, status));
  await showScreen(app, 'Single Signal View', { 'Single Signal View': SingleSignalView }, { signalId: '1' });
  expect(await screen.findByText(expected)).toBeTruthy();
});
