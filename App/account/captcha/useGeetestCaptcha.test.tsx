import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { captchaTypes } from '../../core/tovraUser/types.ts';
import { getBanner } from '../../ui/banners/banner.ts';
import { LoginStack } from '../signIn/LoginStack.tsx';

test('a sign-in that opens in an outage says nothing of its captcha before anybody has pressed', async () => {
  const app = await startWithSandbox();
  app.sandbox.faults.push({ match: ' /', kind: 'fail' });
  await showScreen(app, 'LoginStack', { LoginStack });
  await waitFor(() => expect(app.actions.at(-1)?.type).toBe(captchaTypes.GET_CAPTCHA_CHALLENGE_FAILURE));
  expect(getBanner()).toBeUndefined();
});
