import type { ResultAction } from '../../core/requests/types.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { selectTovraMfa } from '../../core/tovraUser/selectors.ts';
import { getServerText } from '../../ui/banners/errors.ts';

// Any page can open our links, with one code after the other. The right one would empty the wallet.

const MOST_WRONG = 5;
/** How many the exchange has called wrong since the app was started. */
let wrong = 0;

/** Codes whose links are at work. Each may be a wrong one. */
export const codesAtWork = new Set<string>();

export function countWrongCode(result: ResultAction) {
  if (result.error && /invalid code/i.test(getServerText(result) ?? '')) wrong++;
}

/** Whoever has another second factor than the e-mail gets no such link, and an authenticator always has a right code. */
export function selectMayProveByLink(state: RootState) {
  const factor = selectTovraMfa(state);
  return (!factor || factor === TOVRA_MFA.EMAIL) && wrong + codesAtWork.size < MOST_WRONG;
}
