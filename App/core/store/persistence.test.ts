import { applyMiddleware, legacy_createStore, type Middleware } from 'redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createMemoryStorage } from '../../device/storage/memory.ts';
import type { KeyValueStorage } from '../../device/storage/types.ts';
import { types as feedTypes } from '../../markets/feed/types.ts';
import { types as rewardTypes } from '../../rewards/rewards/types.ts';
import { types as supportTypes } from '../../settings/support/types.ts';
import { setAccessToken } from '../auth/actions.ts';
import { types as authTypes } from '../auth/types.ts';
import { asyncTimeout } from '../data.ts';
import { setOnboardingKey } from '../onboarding/actions.ts';
import { flushForm } from '../persistedForms/actions.ts';
import type { Dispatch } from '../requests/types.ts';
import { changeAppTheme, updatePasscodeSettings } from '../settings/actions.ts';
import { selectPasscodeEnabled, selectPasscodeLockHash } from '../settings/selectors.ts';
import { updateRegion } from '../tovraUser/actions.ts';
import { TOVRA_REGIONS } from '../tovraUser/enums.ts';
import { types as tovraUserTypes } from '../tovraUser/types.ts';
import { migrationVersion } from './migrations.ts';
import { createPersistedStates } from './persistedStates.ts';
import { Persistence } from './persistence.ts';
import { rehydrateMiddleware } from './rehydrateMiddleware.ts';
import { rootReducer } from './rootReducer.ts';
import { createRootFileStorage } from './storage/rootFileStorage.ts';

const newPhone = () => ({
  plain: new Map<string, string>(),
  encrypted: new Map<string, string>(),
  notes: new Map<string, string>(),
});
type Phone = ReturnType<typeof newPhone>;

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** Starts the app on what the phone has stored. `change` may break the storages. */
async function startApp(phone: Phone, change = (storage: KeyValueStorage, _name: 'plain' | 'encrypted') => storage) {
  const store = legacy_createStore(rootReducer, applyMiddleware(rehydrateMiddleware as Middleware));
  const persistence = new Persistence<ReturnType<typeof rootReducer>>();
  const onWriteError = vi.fn();
  const bootstrapped = new Promise<void>((resolve) => {
    persistence.start(store, {
      reducer: rootReducer,
      states: createPersistedStates(
        change(createMemoryStorage(phone.plain), 'plain'),
        change(createMemoryStorage(phone.encrypted), 'encrypted'),
      ),
      notes: createMemoryStorage(phone.notes),
      onBootstrapped: resolve,
      onWriteError,
    });
  });
  await vi.advanceTimersByTimeAsync(40_000);
  await bootstrapped;
  return { dispatch: store.dispatch as Dispatch, getState: store.getState, persistence, onWriteError };
}
type App = Awaited<ReturnType<typeof startApp>>;

const signInOf = (name: string) => ({
  type: authTypes.AUTH_LOGIN_SUCCESS,
  payload: { accessToken: `${name}’s token`, user: { id: name, tovraToken: `${name}’s exchange token` } },
});
const signIn = ({ dispatch }: App, name: string) => dispatch(signInOf(name));
const copyOf = ({ plain, encrypted, notes }: Phone): Phone => ({
  plain: new Map(plain),
  encrypted: new Map(encrypted),
  notes: new Map(notes),
});
const summary = ({ getState }: App) => {
  const { auth, settings } = getState();
  return `${auth.accessToken}, ${auth.user?.id}, ${auth.user?.tovraToken}, ${settings.theme}`;
};
const ANN = 'Ann’s token, Ann, Ann’s exchange token, light';
const BOB = 'Bob’s token, Bob, Bob’s exchange token, night';

async function phoneOfAnn() {
  const phone = newPhone();
  const app = await startApp(phone);
  signIn(app, 'Ann');
  app.dispatch(changeAppTheme('light'));
  app.dispatch(updatePasscodeSettings({ passcodeEnabled: true, passcodeLockHash: 'hash' }));
  app.dispatch(setOnboardingKey('dismissedNftBanner', true));
  await app.persistence.flush();
  return phone;
}
const isLocked = ({ getState }: App) =>
  selectPasscodeEnabled(getState()) && selectPasscodeLockHash(getState()) === 'hash';

test('killed at any moment of a write, the app finds the state before or after it', async () => {
  const phone = await phoneOfAnn();
  const found: string[] = [];
  for (let lastOperation = 0; found.at(-1) !== BOB || lastOperation < 12; lastOperation += 1) {
    const copy = copyOf(phone);
    let operations = Number.NEGATIVE_INFINITY;
    const dying = (storage: KeyValueStorage): KeyValueStorage => ({
      ...storage,
      setItem: async (key, value) => {
        operations += 1;
        // The last one is cut off in the middle.
        if (operations === lastOperation) await storage.setItem(key, value.slice(0, value.length / 2));
        if (operations >= lastOperation) return new Promise(() => {});
        await storage.setItem(key, value);
      },
      removeItem: async (key) => {
        operations += 1;
        return operations >= lastOperation ? new Promise(() => {}) : storage.removeItem(key);
      },
    });
    const app = await startApp(copy, dying);
    signIn(app, 'Bob');
    app.dispatch(changeAppTheme('night'));
    operations = -1;
    void app.persistence.flush();
    await vi.advanceTimersByTimeAsync(100);
    found.push(summary(await startApp(copy)));
    expect(found.length).toBeLessThan(100);
  }
  const firstNew = found.indexOf(BOB);
  expect(firstNew).toBeGreaterThan(2);
  expect(found).toEqual(found.map((_, index) => (index < firstNew ? ANN : BOB)));
});

test('a change of one slice writes no other, and tokens never lie in plain storage', async () => {
  const phone = await phoneOfAnn();
  expect([...phone.plain.values()].join()).not.toContain('token”');
  expect([...phone.plain.values()].join()).not.toMatch(/’s (exchange )?token/);

  const written: string[] = [];
  const app = await startApp(phone, (storage) => ({
    ...storage,
    setItem: (key, value) => {
      written.push(key);
      return storage.setItem(key, value);
    },
  }));
  await app.persistence.flush();
  written.length = 0;
  app.dispatch(changeAppTheme('night'));
  await vi.advanceTimersByTimeAsync(5000);
  expect(written.map((key) => key.replace(/\.\d$/, ''))).toEqual(['root.settings', 'root.index']);

  // A live chart: eight prices a second, for a minute.
  written.length = 0;
  for (let price = 0; price < 480; price += 1) {
    app.dispatch({ type: feedTypes.EVENT_MESSAGE, payload: { type: 'burp', coinPairId: 'bitcoin_usd', price } });
    await vi.advanceTimersByTimeAsync(125);
  }
  expect(written.filter((key) => key.startsWith('root.prices')).length).toBeLessThanOrEqual(20);
});

test('what no server could give back is stored at once', async () => {
  const phone = await phoneOfAnn();
  const app = await startApp(phone);
  signIn(app, 'Bob');
  app.dispatch(changeAppTheme('night'));
  app.dispatch({ type: 'persist/REHYDRATE', key: 'secureRoot', payload: { connections: { c1: { id: 'c1' } } } });
  app.dispatch({ type: supportTypes.GET_SUPPORT_TICKETS_SUCCESS, payload: { result: [{ id: 7, title: 'A letter' }] } });
  app.dispatch({ type: supportTypes.GET_SUPPORT_VERIFICATION_CODE_REQUEST, meta: { askedAt: 5 } });
  await vi.advanceTimersByTimeAsync(5);
  const next = await startApp(copyOf(phone));
  expect(summary(next)).toBe(BOB);
  expect(next.getState().tovraSupport).toMatchObject({ codeAskedAt: 5, tickets: {} });
  expect(next.getState().exchangeIntegrations.connections).toEqual({ c1: { id: 'c1' } });
});

test('who was looking at another platform while signed in comes back to their own', async () => {
  const phone = await phoneOfAnn();
  const app = await startApp(phone);
  app.dispatch({ type: tovraUserTypes.KEEP_OWN_REGION, payload: { region: TOVRA_REGIONS.TOVRA_COM } });
  app.dispatch(updateRegion(TOVRA_REGIONS.TOVRA_US));
  await app.persistence.flush();
  expect((await startApp(phone)).getState().tovraUser).toMatchObject({ region: 'TOVRA_COM', ownRegion: null });
});

test('what is stored first is there when the app hears of it, and no older write takes it back', async () => {
  const phone = await phoneOfAnn();
  const app = await startApp(phone);
  app.dispatch(changeAppTheme('night'));
  let killed = phone;
  const told = app.persistence.storeFirst(signInOf('Bob'), async () => {
    killed = copyOf(phone);
    signIn(app, 'Bob');
  });
  await app.persistence.flush();
  await told;
  expect(summary(await startApp(killed))).toBe(BOB);
  expect(summary(await startApp(copyOf(phone)))).toBe(BOB);
});

test('a storage that hangs does not hold back a sign-in for ever, and one that is slow is waited for', async () => {
  const app = await startApp(newPhone(), (storage) => ({ ...storage, setItem: () => new Promise(() => {}) }));
  const tell = vi.fn(async () => undefined);
  const told = app.persistence.storeFirst(signInOf('Bob'), tell);
  await vi.advanceTimersByTimeAsync(5000);
  expect(tell).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(5000);
  await told;
  expect(tell).toHaveBeenCalledOnce();
});

const older = {
  settings: JSON.stringify({ theme: 'legacyNight' }),
  auth: JSON.stringify({ accessToken: 'plain token', user: { id: 'Ann', tovraToken: 'plain exchange token' } }),
  tovraUser: JSON.stringify({ tovraAccessToken: 'plain tovra token', newApiKey: { secret: 's' } }),
  _persist: JSON.stringify({ version: 12, rehydrated: true }),
};

test('takes over what an older version stored, and moves its tokens to the encrypted store', async () => {
  const phone = newPhone();
  phone.plain.set('persist:root', JSON.stringify(older));
  const app = await startApp(phone);
  const expected = 'plain token, Ann, plain exchange token, night';
  expect(summary(app)).toBe(expected);
  expect(app.getState().onboarding.firstOpen).toBe(false);
  await app.persistence.flush();
  expect([...phone.plain.values()].join()).not.toMatch(/plain|secret/);
  expect(summary(await startApp(phone))).toBe(expected);
});

test('a fresh installation starts clean, whatever the encrypted store still holds', async () => {
  const phone = await phoneOfAnn();
  phone.plain.clear();
  const connections = JSON.stringify({ c1: { id: 'c1', portfolioIds: [] } });
  phone.encrypted.set('persist:secureRoot', JSON.stringify({ connections, _persist: '{"version":1}' }));
  const app = await startApp(phone);
  expect(summary(app)).toMatch(/^null, undefined/);
  expect(app.getState().onboarding).toMatchObject({ firstOpen: true, dismissedRebrandModal: true });
  expect(app.getState().exchangeIntegrations.connections).toEqual({});
  await app.persistence.flush();
  expect([...phone.encrypted.values()].join()).not.toContain('Ann');
});

test.each(['plain', 'encrypted'] as const)('what cannot be read from the %s store is spared', async (broken) => {
  const phone = await phoneOfAnn();
  const app = await startApp(phone, (storage, name) =>
    name === broken ? { ...storage, getItem: () => Promise.reject(new Error('locked')) } : storage,
  );
  expect(summary(app)).not.toContain('token');
  app.dispatch(setAccessToken('other'));
  await app.persistence.flush();
  expect(summary(await startApp(phone))).toBe(ANN);
});

test.each([
  ['plain', '{'],
  ['plain', ''],
  ['encrypted', '{'],
  ['encrypted', ''],
] as const)('when all of the %s store reads "%s", that is given up at the second start', async (broken, text) => {
  const phone = await phoneOfAnn();
  const keys = [...phone[broken].keys()].filter((key) => key.startsWith('root'));
  if (broken === 'plain') keys.push('root.index.0', 'root.index.1');
  for (const key of keys) phone[broken].set(key, text);
  const first = await startApp(phone);
  first.dispatch(setAccessToken('other'));
  await first.persistence.flush();
  expect(keys.map((key) => phone[broken].get(key))).toEqual(keys.map(() => text));

  const second = await startApp(phone);
  signIn(second, 'Bob');
  second.dispatch(changeAppTheme('night'));
  await second.persistence.flush();
  expect(summary(await startApp(phone))).toBe(BOB);
});

test('after a purge nothing comes back, and the next write stores everything', async () => {
  const phone = await phoneOfAnn();
  const app = await startApp(phone);
  await app.persistence.purge();
  expect([...phone.plain.keys(), ...phone.encrypted.keys()]).toEqual([]);
  await app.persistence.flush();
  expect(summary(await startApp(phone))).toBe(ANN);
});

const damages: Record<string, (text: string) => string | undefined> = {
  empty: () => '',
  'cut off': (text) => text.slice(0, text.length / 2),
  missing: () => undefined,
};
function damage(items: Map<string, string>, key: string, how: (text: string) => string | undefined) {
  const text = how(items.get(key) ?? '');
  if (text === undefined) items.delete(key);
  else items.set(key, text);
}

test.each(Object.entries(damages))('a stored file that is %s costs at most what lay in it', async (_name, how) => {
  const phone = await phoneOfAnn();
  // What was changed once has a copy of the time before.
  const app = await startApp(phone);
  app.dispatch(changeAppTheme('night'));
  app.dispatch(changeAppTheme('light'));
  app.dispatch({ type: authTypes.GET_PROFILE_SUCCESS, payload: { id: 'Ann’s profile' } });
  app.dispatch({ type: tovraUserTypes.GET_LOGIN_STATUS_SUCCESS, payload: { result: { country: 'NZ' } } });
  for (const dateLastSynced of [1, 2]) {
    const payload = { connections: { c1: { id: 'c1', dateLastSynced } } };
    app.dispatch({ type: 'persist/REHYDRATE', key: 'secureRoot', payload });
    await app.persistence.flush();
  }

  const keys = [...phone.plain.keys(), ...phone.encrypted.keys()].filter((key) => !key.includes('credentials'));
  for (const key of keys) {
    const copy = copyOf(phone);
    damage(key.startsWith('root') ? copy.plain : copy.encrypted, key, how);
    const found = await startApp(copy);
    expect([key, summary(found), isLocked(found)]).toEqual([key, ANN, true]);
    expect([key, found.getState().exchangeIntegrations.connections]).toEqual([key, { c1: expect.anything() }]);
    expect(found.getState().onboarding.dismissedNftBanner).toBe(!key.includes('onboarding'));
    found.dispatch(changeAppTheme('night'));
    await found.persistence.flush();
    expect(await startApp(copy).then(summary)).toBe(ANN.replace('light', 'night'));
  }
});

test('without a user nobody is signed in, and the app stays locked, also when it is given up', async () => {
  const phone = await phoneOfAnn();
  for (const key of ['root.auth.0', 'root.auth.1']) phone.plain.set(key, '');
  for (const _start of ['spared', 'given up', 'whole']) {
    const app = await startApp(phone);
    expect(summary(app)).toBe('null, undefined, undefined, light');
    expect(isLocked(app)).toBe(true);
  }
  const last = await startApp(phone);
  signIn(last, 'Bob');
  await last.persistence.flush();
  expect(summary(await startApp(phone))).toBe(BOB.replace('night', 'light'));
});

test('what is only late is never given up, however often', async () => {
  const phone = await phoneOfAnn();
  const slow = (storage: KeyValueStorage, name: string): KeyValueStorage => ({
    ...storage,
    getItem: async (key) => {
      if (name === 'plain') await asyncTimeout(60_000);
      return storage.getItem(key);
    },
  });
  for (const _start of [1, 2, 3]) {
    const app = await startApp(phone, slow);
    signIn(app, 'Bob');
    await app.persistence.flush();
  }
  expect(summary(await startApp(phone))).toBe(ANN);
});

test('after screens that could not be drawn, the next start leaves out once what servers give back', async () => {
  const phone = await phoneOfAnn();
  const app = await startApp(phone);
  const takeTiers = { type: rewardTypes.GET_REWARD_TIERS_SUCCESS, payload: { result: { not: 'a list' } } };
  app.dispatch(takeTiers);
  app.persistence.noteUndrawable();
  await app.persistence.flush();

  // The app may be ended before anything else is stored.
  const next = await startApp(phone);
  expect([summary(next), isLocked(next), next.getState().rewards.rewardTiers]).toEqual([ANN, true, []]);
  const after = await startApp(phone);
  expect(after.getState().rewards.rewardTiers).toEqual([]);
  after.dispatch({ ...takeTiers, payload: { result: [{ tier: 1 }] } });
  await after.persistence.flush();
  expect((await startApp(phone)).getState().rewards.rewardTiers).toEqual([{ tier: 1 }]);
});

test('what a migration cannot take is left out, and not the sign-in with it', async () => {
  const phone = newPhone();
  const coinWatches = JSON.stringify({ byPortfolioId: { p1: null } });
  const old = { ...older, coinWatches, _persist: JSON.stringify({ version: 7 }) };
  phone.plain.set('persist:root', JSON.stringify(old));
  expect(summary(await startApp(phone))).toBe('plain token, Ann, plain exchange token, night');
});

const signOut = { type: authTypes.AUTH_LOGOUT_SUCCESS, payload: { accessToken: null } };
const NOBODY = 'null, undefined, undefined, light';

test('whose tokens cannot be read at two starts is signed out, and not shown as if nothing had happened', async () => {
  const phone = await phoneOfAnn();
  for (const key of phone.encrypted.keys()) phone.encrypted.set(key, '{');
  await startApp(phone);
  expect(summary(await startApp(phone))).toBe(NOBODY);
});

test.each([
  ['in', signInOf('Bob'), BOB.replace('night', 'light')],
  ['out', signOut, NOBODY],
])('whoever signs %s while the tokens cannot be read does not come back with those', async (_way, action, expected) => {
  const phone = await phoneOfAnn();
  const locked = (storage: KeyValueStorage, name: string) =>
    name === 'encrypted' ? { ...storage, getItem: () => Promise.reject(new Error('locked')) } : storage;
  const app = await startApp(phone, locked);
  app.dispatch(action);
  await app.persistence.flush();
  // The new tokens have not failed before.
  await startApp(phone, locked);
  expect(summary(await startApp(phone))).toBe(expected);
});

test.each([
  ['a sign-out', signOut, NOBODY],
  ['the sign-in of somebody else', signInOf('Bob'), NOBODY],
  ['a renewed token', setAccessToken('renewed'), ANN],
  ['a setting', changeAppTheme('night'), ANN],
])('on a full phone, %s leaves what nobody else can use', async (_name, action, expected) => {
  const phone = await phoneOfAnn();
  let isFull = true;
  const app = await startApp(phone, (storage) => ({
    ...storage,
    setItem: (key, value) => (isFull ? Promise.reject(new Error('full')) : storage.setItem(key, value)),
  }));
  app.dispatch(action);
  expect(await app.persistence.flush()).toBe(false);
  expect(summary(await startApp(copyOf(phone)))).toBe(expected);

  isFull = false;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(summary(await startApp(phone))).toBe(summary(app));
});

test('on a full iPhone, whoever signs in next does not find what another has typed', async () => {
  const phone = newPhone();
  let isFull = false;
  const app = await startApp(phone, (storage) => {
    // What found no room is believed to be there until the app ends.
    const believed = new Map<string, string>();
    return {
      getItem: async (key) => believed.get(key) ?? storage.getItem(key),
      setItem: async (key, value) => {
        believed.set(key, value);
        if (isFull && key.includes('index')) throw new Error('full');
        await storage.setItem(key, value);
      },
      removeItem: async (key) => {
        believed.delete(key);
        await storage.removeItem(key);
      },
    };
  });
  signIn(app, 'Ann');
  await app.persistence.flush();
  isFull = true;
  app.dispatch(flushForm('euKyc', { city: 'Bern' }));
  await app.persistence.flush();
  isFull = false;
  signIn(app, 'Bob');
  await app.persistence.flush();
  const next = await startApp(phone);
  expect([summary(next), next.getState().persistedForms]).toEqual([BOB, { euKyc: {} }]);
});

test('on Android the state moves from the key-value store into files, and is never between the two', async () => {
  const text = JSON.stringify({ ...older, _persist: JSON.stringify({ version: migrationVersion }) });
  const files = new Map<string, string>();
  const keyValues = new Map([['persist:root', text]]);
  const working = createMemoryStorage(files);
  const locked: KeyValueStorage = { ...working, getItem: () => Promise.reject(new Error('locked')) };
  const full: KeyValueStorage = {
    ...working,
    setItem: async (key, value) => {
      await working.setItem(key, value.slice(0, value.length / 2));
      throw new Error('full');
    },
  };
  const read = (storage: KeyValueStorage, key = 'persist:root') =>
    createRootFileStorage(storage, createMemoryStorage(keyValues)).getItem(key);

  await expect(read(locked)).resolves.toBe(text);
  await expect(read(locked, 'other')).rejects.toThrow('locked');
  await expect(read(full)).resolves.toBe(text);
  await expect(read(full)).resolves.toBe(text);
  expect(keyValues.get('persist:root')).toBe(text);

  await expect(read(working)).resolves.toBe(text);
  expect(keyValues.get('persist:root')).toBe('');
  // A file that a dying battery has left empty is not the same as none.
  files.set('empty', '');
  await expect(Promise.all([read(working, 'empty'), read(working, 'none')])).resolves.toEqual(['', null]);
  await expect(read(working)).resolves.toBe(text);
});
