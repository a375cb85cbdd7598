import { AnalyticsLegacy } from '../analytics/AnalyticsLegacy.ts';
import { selectAlphaLoggingModeEnabled } from '../appSettings/selectors.ts';
import type { Action, AppMiddleware } from '../requests/types.ts';

const SECRET =
  /^(headers|body|jsonString)$|token|pass(word|code|phrase)|secret|private_?key|credential|authorization|api_?key|cookie/i;
/** The keys of exchange accounts travel in the query of some addresses. */
const ADDRESS = /^(endpoint|path)$/;
const DEEPEST = 8;

/** A copy that may leave the phone: without what was sent, and without anything that lets somebody in. */
export function withoutSecrets(value: unknown, depth = 0): unknown {
  if (value instanceof Error) return { name: value.name, message: value.message };
  if (typeof value !== 'object' || value === null) return value;
  if (depth > DEEPEST) return undefined;
  if (Array.isArray(value)) return value.map((item) => withoutSecrets(item, depth + 1));
  return Object.fromEntries(
    Object.entries(value)
      .filter(([key]) => !SECRET.test(key))
      .map(([key, field]) => [
        key,
        ADDRESS.test(key) && typeof field === 'string' ? field.split('?')[0] : withoutSecrets(field, depth + 1),
      ]),
  );
}

/** Reports failed actions while a tester has switched it on. Last in the chain: `dispatch` gives a promise of its result. */
export const alphaDebugMiddleware: AppMiddleware =
  ({ getState }) =>
  (next) =>
  (action: Action) => {
    if (action.error && selectAlphaLoggingModeEnabled(getState()))
      AnalyticsLegacy.logEvent('DEV_Alpha_Redux_Error_Action', { action: withoutSecrets(action) });
    return Promise.resolve(next(action));
  };
