import { selectMustVerify } from '../../account/readiness.ts';
import { selectAccessTokenUser } from '../../core/auth/selectors.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { KYCApplicationStatus, KYCLevel } from '../../core/tovraUser/enums.ts';
import { selectIsUserTovraAuthenticated, selectTovraMfa, selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { selectWireSupportedDepositFiats } from '../../deposit/wire/selectors.ts';
import {
  selectTovraCoinBySymbolThunk,
  selectTovraCoinInAnyCase,
  selectTovraCoinsMapBySymbol,
} from '../../invest/coins/selectors.ts';
import { selectMayHoldMoney } from '../../invest/portfolioValue.ts';

// Where a press on the page of an asset leads: the first rule that holds decides, so their order is the point.

const isUnverified = (state: RootState) => (selectTovraUser(state)?.kycLevel ?? KYCLevel.ZERO) === KYCLevel.ZERO;
const applicationOf = (state: RootState) => selectTovraUser(state)?.kycApplicationStatus;

/** "coins", "currencies": the exchange has yet to say which ones there are, and which it takes. */
export function selectDepositDoor(state: RootState, assetSymbol: string) {
  const isOnExchange = selectIsUserTovraAuthenticated(state);
  if (!isOnExchange && !selectAccessTokenUser(state)) return 'signIn';
  if (isOnExchange && isUnverified(state) && applicationOf(state) === KYCApplicationStatus.SUBMITTED)
    return 'verificationInProgress';
  if (!Object.keys(selectTovraCoinsMapBySymbol(state)).length) return 'coins';
  const coin = selectTovraCoinInAnyCase(state, assetSymbol);
  // Nothing is known yet of what the exchange offers to this user.
  if (!isOnExchange) return coin?.fiat ? 'fiat' : 'gatedCrypto';
  if (coin?.fiat) {
    const accepted = selectWireSupportedDepositFiats(state);
    if (!accepted.length) return 'currencies';
    if (!accepted.includes(coin.id)) return 'disabled';
  }
  if (selectMustVerify(state)) return selectMayHoldMoney(state) ? 'additionalInfo' : 'verification';
  return coin?.fiat ? 'fiat' : 'crypto';
}

export function selectWithdrawDoor(state: RootState, assetSymbol: string) {
  const application = applicationOf(state);
  if (isUnverified(state) && application === KYCApplicationStatus.SUBMITTED) return 'verificationInProgress';
  if (selectMustVerify(state) && selectMayHoldMoney(state)) return 'additionalInfo';
  if (selectTovraCoinBySymbolThunk(state)(assetSymbol)?.fiat && application === KYCApplicationStatus.ACTION_NEEDED)
    return 'kycActionNeeded';
  return selectTovraMfa(state) ? 'send' : 'enableMFA';
}
