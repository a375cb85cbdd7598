/*
 * Checks how defaults, stored values and fetched values are laid over each other, and how versions
 * compare.
 */
import { expect, it } from 'vitest';
import { refreshDevice } from '../settings/actions.ts';
import { compareVersions } from './compareVersions.ts';
import { initialState, reducer } from './reducer.ts';
import { types } from './types.ts';

const defaults = initialState.remoteConfigValues;

it('keeps what was fetched over a restart, and the default of a switch that came later', () => {
  // `retired` has no default, yet it survives, as the merge copies whatever was stored.
  const stored = { remoteConfigValues: { minVersion: '4.0.0', retired: 'x' } };
  const restored = reducer(undefined, { type: 'persist/REHYDRATE', key: 'root', payload: { firebase: stored } });
  expect(restored.remoteConfigValues).toEqual({ ...defaults, minVersion: '4.0.0', retired: 'x' });

  const remoteData = { paypalDepositEnabled: 'false' };
  const fetched = reducer(restored, { type: types.REMOTE_CONFIG_SUCCESS, payload: { remoteData } });
  expect(fetched.remoteConfigValues).toMatchObject({ minVersion: '4.0.0', paypalDepositEnabled: 'false' });
  expect(reducer(fetched, refreshDevice())).toEqual(initialState);
});

// Parts count as numbers, so 10 is above 9. In the third row the last 0 meets a missing part,
// which parses to NaN and decides nothing; in the fourth the 5 is never looked at.
it.each([
  ['2.10.0', '2.9.9', 1],
  ['1.2.9', '1.10.0', -1],
  ['4.10.0', '4.10', 0],
  ['2.1', '2.1.5', 0],
])('compares version %s with %s', (first, second, result) => expect(compareVersions(first, second)).toBe(result));
