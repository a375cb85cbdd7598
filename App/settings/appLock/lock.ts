import { hasPassed } from '../../core/data.ts';
import { appEvents, type LockRequest } from '../../shell/open/events.ts';

/** What the lock at start and after a return asks. */
export const standardRequest: LockRequest = {
  onSuccess: () => undefined,
  text: '',
  title: '',
  variant: 'default',
};

/** Asks for the PIN before something is done. */
export const showSecurityGate = (request: Partial<LockRequest> = {}) =>
  appEvents.emit('lockApp', { ...standardRequest, ...request });

const PAUSE = 120_000;

/** A lock at start or after a return keeps the next two minutes free, however long the app was away in them. */
export const mustLockOnReturn = (before: string | undefined, appState: string, lastLock: number, now: number) =>
  before === 'background' && appState === 'active' && hasPassed(PAUSE, lastLock, now);
