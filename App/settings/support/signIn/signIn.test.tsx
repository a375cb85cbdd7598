import { act } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { press, type, until, waitForPage } from '../../../account/testing.ts';
import { environment } from '../../../core/environment.ts';
import { showScreen } from '../../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../../core/store/startApp.ts';
import { bannerEvent, getBanner } from '../../../ui/banners/banner.ts';
import type { GeetestEnd } from '../../../vendors/Geetest.tsx';
import { SupportAuthenticationStack } from './SupportAuthenticationStack.tsx';

const vendors = vi.hoisted(() => ({ solve: undefined as ((end: GeetestEnd) => void) | undefined }));
vi.mock('../../../vendors/Recaptcha.tsx', () => ({
  Recaptcha: ({ onToken }: { onToken: (token: string) => void }) => {
    useState(() => setTimeout(() => onToken('hidden')));
    return null;
  },
}));
vi.mock('../../../vendors/Geetest.tsx', () => ({
  Geetest: ({ onEnd }: { onEnd: (end: GeetestEnd) => void }) => {
    vendors.solve = onEnd;
    return null;
  },
}));
Object.assign(environment, { recaptchaTovraSiteKey: 'exchange' });

const banners: string[] = [];
bannerEvent.on(({ message }) => banners.push(message));
beforeEach(() => {
  banners.length = 0;
});

test('whose hidden captcha is not believed reaches support by solving another', async () => {
  const app = await startWithSandbox();
  const { sandbox } = app;
  sandbox.captcha.rule = 'puzzle';
  await showScreen(app, 'SupportAuthenticationStack', { SupportAuthenticationStack });
  for (const email of ['nobody@example.com', 'mara@example.com']) {
    vendors.solve = undefined;
    type(email);
    await press('Next');
    await until(() => expect(vendors.solve).toBeDefined());
    sandbox.captcha.given.set(email, 'solution');
    act(() => vendors.solve?.({ solved: { geetest_validate: email } }));
    if (email.startsWith('nobody')) await until(() => expect(banners).toHaveLength(1));
  }
  await waitForPage('SupportAuthCodeConfirmation');
  expect(banners).toEqual([expect.stringMatching(/^No account has this email/)]);
  expect(getBanner()).toBeUndefined();
});
