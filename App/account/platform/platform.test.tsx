import { act } from '@testing-library/react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { type Changes, stateOf, tokenOf } from '../../core/tovraUser/testing.ts';
import { goHome } from '../../shell/open/mainNav.ts';
import { selectTradingRegion } from '../readiness.ts';
import { LoginStack } from '../signIn/LoginStack.tsx';
import { press, waitForPage } from '../testing.ts';

test.each([
  ['mara', 'gets back her own', 'TOVRA_COM'],
  [undefined, 'keeps the new one', 'TOVRA_US'],
])('%s, who looks at another platform before a sign-in and leaves, %s', async (person, _, region) => {
  const { getState, ...app } = await startWithSandbox({ person, changes: { tovraUser: { region: 'TOVRA_COM' } } });
  await showScreen({ getState, ...app }, 'LoginStack', { LoginStack });
  await press('Tovra International');
  await press('Tovra US');
  // Names the platform as well.
  await press('Forgot password?');
  await waitForPage('Forgot Password');
  expect(selectTovraRegion(getState())).toBe('TOVRA_US');
  await act(async () => goHome());
  expect(selectTovraRegion(getState())).toBe(region);
});

test.each<[string, Changes, string]>([
  ['on the exchange', { tovraUser: { region: 'TOVRA_COM', tovraAccessToken: tokenOf({}) } }, 'TOVRA_COM'],
  ['to the tracker alone', { tovraUser: { region: 'TOVRA_COM' } }, 'TOVRA_US'],
])('who is signed in %s trades on the platform that knows them', (_, changes, region) => {
  const auth = { accessToken: tokenOf({ roles: ['USER'] }), user: { tovraRegion: 'TOVRA_US' } } as const;
  expect(selectTradingRegion(stateOf({ auth, ...changes }))).toBe(region);
});
