import { expect, test } from 'vitest';
import { types as authTypes } from '../auth/types.ts';
import { updateErrMessage } from '../errs/actions.ts';
import { showGlobalDialog } from '../globalDialogs/actions.ts';
import { enableOnboardingKey } from '../onboarding/actions.ts';
import { flushForm } from '../persistedForms/actions.ts';
import { updatePromoCode } from '../promo/actions.ts';
import type { Action } from '../requests/types.ts';
import { types as settingsTypes } from '../settings/types.ts';
import { type RootState, rootReducer } from '../store/rootReducer.ts';
import { types as subaccountTypes } from '../subaccounts/types.ts';
import { types as userTypes } from '../tovraUser/types.ts';
import { alphaToggleProductionMode, incrementAppOpens } from './actions.ts';

const run = (actions: Action[], state?: RootState) =>
  actions.reduce<RootState | undefined>((before, action) => rootReducer(before as never, action), state) as RootState;

const fresh = run([{ type: 'init' }]);
const used = run([
  alphaToggleProductionMode(),
  incrementAppOpens(),
  enableOnboardingKey('dismissedNftBanner'),
  showGlobalDialog('kycActionNeeded', 'linkedAccountDialog'),
  updateErrMessage({ plaidLinkingRawMessage: 'RATE_LIMIT' }),
  flushForm('euKyc', { jobType: 'Sailor' }),
  updatePromoCode('spring'),
  { type: subaccountTypes.GET_SUBACCOUNTS_SUCCESS, payload: { result: [{ nickname: 'Savings' }] } },
]);

const changed = (state: RootState) =>
  (['appSettings', 'errs', 'globalDialogs', 'onboarding', 'persistedForms', 'promo', 'subaccounts'] as const).filter(
    (slice) => JSON.stringify(state[slice]) !== JSON.stringify(fresh[slice]),
  );

test('a settings reset forgets choices and dialogs, and leaves forms, codes and accounts alone', () => {
  const state = run([{ type: settingsTypes.RESET_SETTINGS }], used);
  expect(changed(state)).toEqual(['appSettings', 'persistedForms', 'promo', 'subaccounts']);
  expect(state.appSettings).toEqual({ ...fresh.appSettings, alphaProductionMode: true });
});

test.each([userTypes.LOGOUT_TOVRA_SUCCESS, authTypes.AUTH_LOGOUT_SUCCESS])('%s leaves nothing of the user', (type) => {
  const left = changed(run([{ type, payload: { accessToken: null } }], used));
  expect(left).toEqual(['appSettings', 'errs', 'globalDialogs', 'onboarding', 'promo']);
});
