import type { Db } from './db.ts';

/** The sandbox's own time. It can be moved on, never back: what was to happen in between has happened. */
export function createClock(db: Db, real: () => number) {
  let ahead = Number(db.get('meta', 'ahead')?.value ?? 0);
  return {
    now: () => real() + ahead,
    forward(ms: number) {
      if (!(ms > 0)) return;
      ahead += ms;
      db.put('meta', '', { id: 'ahead', value: String(ahead) });
    },
  };
}
