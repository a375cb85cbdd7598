import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import type { WirePage, WireStack } from './stacks.ts';

interface Errand {
  /** The bank account is to be saved, and no money leaves. */
  isSaving: boolean;
  mfa: TOVRA_MFA | null;
}

function isDue(page: WirePage, { asksAmount }: Pick<WireStack, 'asksAmount'>, { isSaving, mfa }: Errand) {
  switch (page) {
    case 'name':
      return isSaving || !asksAmount;
    case 'amount':
    case 'review':
      return !isSaving;
    case 'brazilianTax':
      return !(asksAmount && isSaving);
    case 'checkEmail':
      return mfa === TOVRA_MFA.EMAIL;
    default:
      return true;
  }
}

const find = ({ pages }: Pick<WireStack, 'pages'>, isWanted: (page: WirePage) => boolean, after?: WirePage) => {
  const order = Object.entries(pages);
  const start = order.findIndex(([, page]) => page === after) + 1;
  return order.slice(start).find(([, page]) => isWanted(page))?.[0] ?? '';
};

/** Whoever has saved accounts may choose one, unless another is to be saved. */
export const findFirstWirePage = (
  stack: WireStack,
  { toWhitelist, whitelistAddressFlow }: { toWhitelist?: boolean; whitelistAddressFlow?: boolean },
) => find(stack, (page) => page === (whitelistAddressFlow && !toWhitelist ? 'savedAddress' : 'bank'));

/** The page after this one. A saved account stands for all that is asked up to its name: after one, go on from "name". */
export const findNextWirePage = (stack: WireStack, from: WirePage, errand: Errand) =>
  find(stack, (page) => isDue(page, stack, errand), from);
