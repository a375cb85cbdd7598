import { Hono } from 'hono';
import type { Db } from './db.ts';

/** The switches and labels that builds of the sandbox ask for. The app keeps its own value for what is not named. */
export function createRemoteConfig(db: Db) {
  const read = (): Record<string, string> => JSON.parse(db.get('meta', 'remoteConfig')?.value ?? '{}');
  return {
    read,
    /** Changes what is named; an empty value takes it away. */
    configure(changes: Record<string, string>) {
      const values = Object.entries({ ...read(), ...changes }).filter(([, value]) => value !== '');
      db.put('meta', '', { id: 'remoteConfig', value: JSON.stringify(Object.fromEntries(values)) });
    },
    served: new Hono().get('/', (call) => call.json(read())),
  };
}
