/** Whether the lock screen is up, for those who must wait for it. The lock screen itself says so. */
let isLocked = false;
let waiting: (() => void)[] = [];

export const appLock = {
  isLocked: () => isLocked,
  lock() {
    isLocked = true;
  },
  unlock() {
    isLocked = false;
    const now = waiting;
    waiting = [];
    for (const run of now) run();
  },
  whenUnlocked(run: () => void) {
    if (isLocked) waiting.push(run);
    else run();
  },
};
