import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { getOutcome } from './outcome.ts';
import type { FailureAction, ResultAction } from './types.ts';

interface Attempt<Fields> {
  fields: Fields;
  /** What the list held before. */
  knownIds: readonly string[];
}

/** What was sent without an answer. A form keeps it from one press to the next. */
export interface Attempts<Fields> {
  unanswered?: Attempt<Fields> & {
    /** The entry that it made. A change of it may have been carried out without an answer: its fields tell no more. */
    foundId?: string;
  };
}

interface Adding<Fields, Entry> extends Attempt<Fields> {
  /** Its failure is marked as decisive: nobody is told of an error before the list has been read. */
  send: () => Promise<ResultAction>;
  /** The server's list; nothing when it cannot be read. Of that the user hears only after a press for it: see `quietly`. */
  read: (isQuiet: boolean) => Promise<readonly Entry[] | undefined>;
  isMadeOf: (entry: Entry, fields: Fields) => boolean;
  /** Gives the entry of an earlier attempt the fields of this one. */
  change: (id: string) => Promise<ResultAction>;
}

/** Adds an entry that must not be there twice, however many answers get lost. `foundId` is that of one found later. */
export async function addOnce<Fields, Entry extends { id: string }>(
  attempts: Attempts<Fields>,
  { fields, knownIds, send, read, isMadeOf, change }: Adding<Fields, Entry>,
): Promise<{ isAdded: boolean; foundId?: string }> {
  /** Null when there is none, nothing when nobody can tell. */
  const find = async (attempt: Attempt<Fields>, isQuiet = false) => {
    const entries = await read(isQuiet);
    const isNew = (entry: Entry) => !attempt.knownIds.includes(entry.id) && isMadeOf(entry, attempt.fields);
    return entries && (entries.find(isNew)?.id ?? null);
  };

  /** The same form may go on to make another one. */
  const end = (foundId?: string) => {
    attempts.unanswered = undefined;
    return { isAdded: true, foundId };
  };

  const last = attempts.unanswered;
  if (last) {
    const foundId = last.foundId ?? (await find(last));
    if (foundId === undefined) return { isAdded: false };
    if (foundId !== null) {
      last.foundId = foundId;
      return (await change(foundId)).error ? { isAdded: false } : end(foundId);
    }
  }

  const result = await send();
  const outcome = getOutcome(result);
  if (outcome === 'accepted') return end();
  if (outcome === 'refused') return { isAdded: false };
  const attempt = { fields, knownIds: last?.knownIds ?? knownIds };
  attempts.unanswered = attempt;
  const foundId = await find(attempt, true);
  if (foundId) return end(foundId);
  showVLErrorBanner({ action: result as FailureAction });
  return { isAdded: false };
}
