import type { KeyValueStorage } from '../../device/storage/types.ts';
import { asyncTimeout } from '../data.ts';
import type { Action } from '../requests/types.ts';
import { type Migrations, migrate } from './migrations.ts';
import type { RootState } from './rootReducer.ts';
import type { StoredRecord, StoredState } from './storage/storedRecord.ts';

export const REHYDRATE = 'persist/REHYDRATE';

// biome-ignore lint/suspicious/noExplicitAny: stored states are typed by the slices that take them up.
type Stored = Record<string, any>;

export interface PersistedState<State> {
  key: string;
  version: number;
  migrations: Migrations;
  record: StoredRecord;
  /** How long the app waits for it at its start, in milliseconds; for ever when absent. */
  readTimeout?: number;
  /** What is stored, part by part. A part is written when it is no longer the same object. */
  selectParts: (state: State) => Stored;
  /** Gives another value whenever something changed that no server could give back. That is written at once. */
  selectUrgent?: (state: State) => unknown;
  /**
   * Whose it is. From before this changed no copy stays; and when the change cannot be written, the stored secret must not
   * let anybody in.
   */
  selectOwner: (state: State) => unknown;
  /** What of a part reaches the storage. */
  toStored?: (part: string, value: unknown) => unknown;
  /** What of it only the phone knows. Servers give back the rest. */
  keepOwn?: (stored: Stored) => Stored;
  /** What stays when an essential part is lost, and the rest is given up. */
  keepAlways?: (stored: Stored) => Stored;
  /** One part is kept encrypted, apart from the rest, and put back where it belongs before the migrations run. */
  secret?: {
    part: string;
    restore: (stored: Stored, secret: Stored) => Stored;
    /** Called when the rest is back, and the secret was deleted, or could not be read at two starts. */
    onGone: (store: Pick<PersistedStore<State>, 'dispatch' | 'getState'>) => void;
  };
}

interface PersistedStore<State> {
  dispatch: (action: Action) => unknown;
  getState: () => State;
  subscribe: (listener: () => void) => () => void;
}

export interface PersistenceOptions<State> {
  states: PersistedState<State>[];
  /** The store's own reducer. */
  reducer: (state: State, action: Action) => State;
  /** Remembers from one start to the next what could not be read. */
  notes: KeyValueStorage;
  onBootstrapped: () => void;
  onWriteError: (error: unknown, key: string) => void;
}

/** What the running app knows of one persisted state. */
interface Progress<State> {
  state: PersistedState<State>;
  isRestored: boolean;
  /** Could not be read, or not in time, and may be readable at the next start. Nothing is written over it. */
  isSpared: boolean;
  isSecretSpared: boolean;
  written: Stored;
  /** Whose the stored state is. */
  owner: unknown;
  /** What `selectUrgent` last gave. */
  urgent: unknown;
}

const ATTEMPTS = 3;
const PAUSE = 300;
/** Prices change many times a second, and writing wears a phone out. */
const SHORTEST_DELAY = 3000;
const LONGEST_DELAY = 5000;
/** A busy phone may need seconds for what a sign-in changes. Only a storage that hangs takes longer. */
const LONGEST_WAIT = 10_000;
const FIRST_REPEAT = 10_000;
const LAST_REPEAT = 600_000;

/** Brings the stored states back into the store, and writes down what changes. */
export class Persistence<State = unknown> {
  private isBootstrapped = false;
  private store: PersistedStore<State> | undefined;
  private options: PersistenceOptions<State> | undefined;
  private progress: Progress<State>[] = [];
  private justRestored: Progress<State> | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private delay = SHORTEST_DELAY;
  private repeat: ReturnType<typeof setTimeout> | undefined;
  private repeatDelay = FIRST_REPEAT;
  private lastWork: Promise<unknown> = Promise.resolve();
  private couldNotBeDrawn: Promise<boolean> = Promise.resolve(false);

  start(store: PersistedStore<State>, options: PersistenceOptions<State>): void {
    this.store = store;
    this.options = options;
    this.progress = options.states.map((state) => ({
      state,
      isRestored: false,
      isSpared: false,
      isSecretSpared: false,
      written: {},
      owner: undefined,
      urgent: undefined,
    }));
    this.couldNotBeDrawn = inTime(options.notes.getItem(DRAWING_NOTE), LONGEST_WAIT).then(Boolean, () => false);
    store.subscribe(this.noticeChange);
    void Promise.all(this.progress.map((one) => this.restore(one))).then(() => {
      this.isBootstrapped = true;
      options.onBootstrapped();
    });
  }

  /** Writes what has changed, now. Says whether that went well: a failure has been reported by then, and is repeated. */
  flush(): Promise<boolean> {
    clearTimeout(this.timer);
    this.timer = undefined;
    return this.enqueue(() => this.write());
  }

  /** The screens cannot show what is in the store: the next start leaves out, once, what servers give back anyway. */
  noteUndrawable(): void {
    this.enqueue(async () => this.options?.notes.setItem(DRAWING_NOTE, 'failed')).catch(() => undefined);
  }

  /** Stores what an action is going to change, and then hands it on, in any case: `LONGEST_WAIT` later at the latest. */
  async storeFirst(action: Action, handOn: () => Promise<void>): Promise<void> {
    const { store, options } = this;
    if (!store || !options) return handOn();
    let handedOn: Promise<void> | undefined;
    const handOnOnce = () => {
      handedOn ??= handOn();
      return handedOn;
    };
    const stored = this.enqueue(async () => {
      await this.write(options.reducer(store.getState(), action));
      // Before the next write, which would find the state as it was.
      void handOnOnce();
    });
    await Promise.race([stored.catch(() => undefined), asyncTimeout(LONGEST_WAIT)]);
    await handOnOnce();
  }

  /** Removes all that is stored. The next write stores the whole current state. */
  purge(): Promise<void> {
    return this.enqueue(async () => {
      for (const one of this.progress) {
        one.written = {};
        await this.remove(one);
        one.isSpared = false;
        one.isSecretSpared = false;
      }
    });
  }

  private enqueue<Result>(work: () => Promise<Result>): Promise<Result> {
    const done = this.lastWork.then(work);
    this.lastWork = done.catch(() => undefined);
    return done;
  }

  private readonly noticeChange = () => {
    if (!this.store) return;
    const state = this.store.getState();
    if (this.justRestored) {
      // This very change brought the stored state in; only what changes from here on needs writing.
      this.justRestored.written = this.justRestored.state.selectParts(state);
      this.justRestored = undefined;
    }
    let isUrgent = false;
    for (const one of this.progress) {
      const urgent = one.state.selectUrgent?.(state);
      isUrgent ||= urgent !== one.urgent;
      one.urgent = urgent;
    }
    // Before, nobody has changed anything: the app is starting, and has other things to do.
    if (isUrgent && this.isBootstrapped) {
      clearTimeout(this.timer);
      this.timer = setTimeout(() => void this.flush(), 0);
    }
    this.timer ??= setTimeout(() => void this.flush(), this.delay);
  };

  private async write(state = this.store?.getState()): Promise<boolean> {
    if (!state || !this.options) return true;
    const begun = performance.now();
    const pending: [Progress<State>, Stored, Record<string, string>][] = [];
    for (const one of this.progress) {
      if (!one.isRestored || one.isSpared) continue;
      // Whoever has signed in or out since must not come back with the secret of before.
      if (one.isSecretSpared && one.state.selectOwner(state) !== one.owner) {
        one.isSecretSpared = false;
        one.written = withoutPart(one.written, one.state.secret?.part);
      }
      const parts = one.state.selectParts(state);
      try {
        const texts = changedTexts(one, parts);
        if (Object.keys(texts).length) pending.push([one, parts, texts]);
      } catch (error) {
        this.options.onWriteError(error, one.state.key);
      }
    }
    // What takes long is done less often: all of a change must be written at once, so no slice can wait by itself.
    this.delay = Math.min(LONGEST_DELAY, Math.max(SHORTEST_DELAY, 20 * (performance.now() - begun)));

    let hasFailed = false;
    for (const [one, parts, texts] of pending) {
      const { key, record, secret, selectOwner, version } = one.state;
      const owner = selectOwner(state);
      try {
        await record.write(texts, version, owner !== one.owner);
        one.written = parts;
        one.owner = owner;
        if (secret && secret.part in texts) void this.forgetFailure(secret.part);
      } catch (error) {
        hasFailed = true;
        this.options.onWriteError(error, key);
        if (!secret || owner === one.owner) continue;
        // The phone is full, perhaps. Deleting needs no room.
        one.written = withoutPart(one.written, secret.part);
        await record.removeSecret().catch((cause) => this.options?.onWriteError(cause, key));
      }
    }
    this.repeatAfter(hasFailed);
    return !hasFailed;
  }

  /** A full phone may get room again while nothing else changes. */
  private repeatAfter(hasFailed: boolean): void {
    clearTimeout(this.repeat);
    if (!hasFailed) {
      this.repeatDelay = FIRST_REPEAT;
      return;
    }
    this.repeat = setTimeout(() => void this.flush(), this.repeatDelay);
    this.repeatDelay = Math.min(LAST_REPEAT, 2 * this.repeatDelay);
  }

  private async restore(one: Progress<State>): Promise<void> {
    const { key, record, secret, readTimeout } = one.state;
    let kept: Stored | undefined;
    try {
      const found = await inTime(readRepeatedly(readWhole(record)), readTimeout);
      const lost = record.essential.filter((part) => found?.damaged.includes(part) && !(part in found.parts));
      if (found && lost.length) {
        kept = one.state.keepAlways?.(found.parts);
        throw new Error(`The stored state "${key}" has lost ${lost}`);
      }
      let isSecretGone = false;
      if (found) {
        isSecretGone = await this.takeUp(one, found);
      } else {
        // An earlier installation may have left things in the phone's encrypted store. They go before anything is written.
        this.enqueue(() => this.remove(one)).catch(() => undefined);
        await this.bringBack(one, undefined);
      }
      if (isSecretGone && this.store) secret?.onGone(this.store);
      void this.forgetFailure(key);
    } catch (err) {
      this.justRestored = undefined;
      // What is late is not damaged, however often.
      one.isSpared = err instanceof LateError || !(await this.failedBefore(key));
      if (!one.isSpared) await this.remove(one).catch(() => undefined);
      one.isRestored = true;
      await this.store?.dispatch({ type: REHYDRATE, key, payload: kept, err });
      if (!one.isSpared) void this.flush();
    }
  }

  private async bringBack(one: Progress<State>, payload: Stored | undefined): Promise<void> {
    await this.store?.dispatch({ type: REHYDRATE, key: one.state.key, payload });
    // A write asks whose it was, so none comes before this is known.
    if (this.store) one.owner = one.state.selectOwner(this.store.getState());
    one.isRestored = true;
  }

  /** Says whether the secret is gone for good. */
  private async takeUp(one: Progress<State>, found: StoredState): Promise<boolean> {
    const { key, secret, version, migrations, keepOwn } = one.state;
    const secrets = secret && (await this.readSecret(one, secret.part));
    const takeUpParts = async (parts: Stored) => {
      const stored = secrets ? secret.restore(parts, secrets.values ?? {}) : parts;
      const payload = migrate(stored, found.version, version, migrations) as Stored;
      const isWhole = parts === found.parts && !found.damaged.length && !secrets?.isLost;
      this.justRestored = isWhole && found.version === version && !found.isLegacy ? one : undefined;
      await this.bringBack(one, payload);
    };

    if (keepOwn && (await this.couldNotBeDrawn)) {
      await takeUpParts(keepOwn(found.parts));
      // Only once the rest is no longer stored, either.
      void this.flush();
      this.enqueue(async () => this.options?.notes.removeItem(DRAWING_NOTE)).catch(() => undefined);
    } else {
      try {
        await takeUpParts(found.parts);
      } catch (error) {
        if (!keepOwn) throw error;
        console.warn(`Of the stored state "${key}" only a part can be taken up`, error);
        await takeUpParts(keepOwn(found.parts));
      }
    }
    return !found.isLegacy && !!secrets && (secrets.values === undefined || secrets.isLost);
  }

  /** No values: it was deleted. */
  private async readSecret(one: Progress<State>, part: string): Promise<{ values?: Stored; isLost: boolean }> {
    try {
      const values = await readRepeatedly(async () => {
        const text = await one.state.record.readSecret();
        return text === null ? undefined : (JSON.parse(text) as Stored);
      });
      void this.forgetFailure(part);
      return { values, isLost: false };
    } catch (error) {
      console.warn(`"${part}" cannot be read`, error);
      one.isSecretSpared = !(await this.failedBefore(part));
      return { values: {}, isLost: !one.isSecretSpared };
    }
  }

  private async forgetFailure(name: string): Promise<void> {
    await this.options?.notes.removeItem(noteKey(name)).catch(() => undefined);
  }

  /** Whether it could not be read at the last start either. Notes it for the next one. */
  private async failedBefore(name: string): Promise<boolean> {
    const notes = this.options?.notes;
    try {
      if (await notes?.getItem(noteKey(name))) {
        await notes?.removeItem(noteKey(name));
        return true;
      }
      await notes?.setItem(noteKey(name), 'unreadable');
    } catch (error) {
      console.warn(error);
    }
    return false;
  }

  private remove({ state }: Progress<State>) {
    const parts = this.store ? Object.keys(state.selectParts(this.store.getState())) : [];
    return state.record.remove(parts);
  }
}

const noteKey = (name: string) => `unreadable.${name}`;
const DRAWING_NOTE = 'screens';

class LateError extends Error {}

const withoutPart = (written: Stored, part = ''): Stored => ({ ...written, [part]: undefined });

function changedTexts<State>({ state, written, isSecretSpared }: Progress<State>, parts: Stored) {
  const texts: Record<string, string> = {};
  for (const [part, value] of Object.entries(parts)) {
    if (value === written[part] || value === undefined) continue;
    if (isSecretSpared && part === state.secret?.part) continue;
    texts[part] = JSON.stringify(state.toStored ? state.toStored(part, value) : value);
  }
  return texts;
}

async function readRepeatedly<T>(read: (isLastAttempt: boolean) => Promise<T>): Promise<T> {
  for (let attempt = 1; ; attempt += 1) {
    try {
      return await read(attempt === ATTEMPTS);
    } catch (error) {
      if (attempt === ATTEMPTS) throw error;
      await asyncTimeout(PAUSE * attempt);
    }
  }
}

/** What is still damaged at the last attempt is left out. */
const readWhole = (record: StoredRecord) => async (isLastAttempt: boolean) => {
  const found = await record.read();
  if (found?.damaged.length && !isLastAttempt) throw new Error(`${found.damaged} cannot be read`);
  return found;
};

function inTime<T>(work: Promise<T>, ms?: number): Promise<T> {
  if (!ms) return work;
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new LateError('The stored state could not be read in time')), ms);
  });
  return Promise.race([work, late]).finally(() => clearTimeout(timer));
}

/** That of the running app. */
export const persistence = new Persistence<RootState>();
