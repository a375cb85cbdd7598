import type { Settled } from '../../core/requests/outcome.ts';
import type { FailureAction } from '../../core/requests/types.ts';

/**
 * What has become of a typed code: taken or wrong; refused with what it came with, for the reason that the failure tells;
 * nothing where nobody has judged it.
 */
export type CodeVerdict = boolean | FailureAction | undefined;

/** A wrong code can be named in the user's language. All else stays in the server's own words. */
export const saysInvalidCode = (text: string) => /^invalid code\W*$/i.test(text);

export function judgeCode({ outcome, result }: Settled<unknown>): CodeVerdict {
  if (outcome === 'accepted') return true;
  if (outcome !== 'refused') return undefined;
  return result?.error ? result : false;
}
