import { createEvent } from '../../ui/utils/createEvent.ts';

/** Whether the lock screen is up or about to come up, for those who must wait for it. The lock screen itself says so. */
let isLocked = false;
let waiting: (() => void)[] = [];
const changed = createEvent<void>();

export const appLock = {
  isLocked: () => isLocked,
  /** Gives the function that stops listening. */
  onChange: changed.on,
  lock() {
    isLocked = true;
    changed.emit();
  },
  unlock() {
    isLocked = false;
    changed.emit();
    const now = waiting;
    waiting = [];
    for (const run of now) run();
  },
  whenUnlocked(run: () => void) {
    if (isLocked) waiting.push(run);
    else run();
  },
};
