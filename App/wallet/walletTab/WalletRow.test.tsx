/*
 * Presses the deposit button in the row of an empty currency and checks which screen comes next.
 * Only the KYC level differs between the two cases; token, user and region are set from the start.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startApp } from '../../core/store/startApp.ts';
import { KYCLevel } from '../../core/tovraUser/enums.ts';
import { tokenOf } from '../../core/tovraUser/testing.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { WalletRow } from './WalletRow.tsx';

const Nothing = () => null;
/**
 * No total is given: the button hangs on `defaultEmptyFiat` and the sign-in alone.
 */
const List = () => <WalletRow coin="USD" defaultEmptyFiat />;
const pages = { List, DepositStack: Nothing, Modal_IntlKycStack: Nothing };

test.each([
  ['unverified', KYCLevel.ZERO, 'Modal_IntlKycStack'],
  ['verified', KYCLevel.ONE, 'DepositStack'],
])('whoever is %s and has no money comes from its row to what is next', async (_, kycLevel, next) => {
  const user = { email: 'ada@example.com', kycLevel };
  const app = startApp(undefined, { tovraUser: { region: 'TOVRA_COM', tovraAccessToken: tokenOf({}), user } });
  await showScreen(app, 'List', pages);
  // The asynchronous `act` lets pending promises and updates settle before the route is read.
  await act(async () => fireEvent.click(screen.getByRole('button', { name: 'Deposit' })));
  expect(mainNavRef.getCurrentRoute()?.name).toBe(next);
});
