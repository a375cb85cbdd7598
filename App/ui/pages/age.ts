import { subYears } from 'date-fns/subYears';

export type AgeProblem = 'tooYoung' | 'tooOld';

/** The exchange takes people from 18 to 99. */
export function findAgeProblem(dateOfBirth: Date | null | undefined, now = new Date()): AgeProblem | undefined {
  if (!dateOfBirth) return undefined;
  if (dateOfBirth > subYears(now, 18)) return 'tooYoung';
  return dateOfBirth < subYears(now, 99) ? 'tooOld' : undefined;
}
