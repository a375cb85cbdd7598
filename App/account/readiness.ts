import { selectAccessTokenUser } from '../core/auth/selectors.ts';
import { selectCanTradeStonks, selectRequireDagKyc } from '../core/region/gates.ts';
import { selectConfigValueThunk } from '../core/remoteConfig/selectors.ts';
import type { RootState } from '../core/store/rootReducer.ts';
import { DagStatus, KYCApplicationStatus, KYCLevel, TOVRA_REGIONS } from '../core/tovraUser/enums.ts';
import {
  knownRegion,
  selectIsUserTovraAuthenticated,
  selectTovraRegion,
  selectTovraUser,
  selectTovraUserDagStatus,
  selectTovraUserKycDocStatuses,
  selectUserMigratedToTovra,
} from '../core/tovraUser/selectors.ts';
import { selectTovraCoinsMapBySymbol } from '../invest/coins/selectors.ts';

// What an account still lacks before it may do something on the exchange: the first missing step, or null.

const levelOf = (state: RootState) => selectTovraUser(state)?.kycLevel ?? KYCLevel.ZERO;
const applicationOf = (state: RootState) => selectTovraUser(state)?.kycApplicationStatus;

const isSignedInAnywhere = (state: RootState) =>
  !!selectAccessTokenUser(state) || selectIsUserTovraAuthenticated(state);

/**
 * The platform on which the user trades: the one where they have signed in to the exchange. Of who has only signed in to
 * the tracker, that knows it.
 */
export const selectTradingRegion = (state: RootState) =>
  (!selectUserMigratedToTovra(state) && knownRegion(selectAccessTokenUser(state)?.tovraRegion)) ||
  selectTovraRegion(state);

/** A stock that this user may trade: it asks for more than a coin. */
export const selectIsTradableStock = (state: RootState, assetSymbol: string | undefined) =>
  !!assetSymbol && !!selectTovraCoinsMapBySymbol(state)[assetSymbol]?.tokenizedEquity && selectCanTradeStonks(state);

/** Before buying, selling, or bidding. */
export function selectMissingInvestStep(state: RootState, assetSymbol?: string) {
  const trackerUser = selectAccessTokenUser(state);
  if (!isSignedInAnywhere(state)) return 'signIn';
  if (!(trackerUser?.email && trackerUser.emailConfirmed) && !selectTovraUser(state)?.email) return 'email';
  if (!selectIsUserTovraAuthenticated(state) && !trackerUser?.tovraTradingEnabled) return 'enableTrading';

  const level = levelOf(state);
  const isStock = selectIsTradableStock(state, assetSymbol);
  if (level < (isStock ? KYCLevel.TWO : KYCLevel.ONE))
    return applicationOf(state) === KYCApplicationStatus.SUBMITTED ? 'verificationInProgress' : 'verification';

  const hasPassed = selectTovraUserDagStatus(state) === DagStatus.ACCEPTED_AND_PASSED_QUESTIONNAIRE;
  return isStock && selectRequireDagKyc(state) && !hasPassed ? 'stockVerification' : null;
}

/** Of the European Union's own verification for tokenized stocks; null while it is switched off. */
export function selectMissingStockStep(state: RootState) {
  if (selectConfigValueThunk(state)('dagRequiredStonksEnabled') !== 'true') return null;
  const application = applicationOf(state);
  if (application === KYCApplicationStatus.SUBMITTED) return 'verificationInProgress';
  if (application === KYCApplicationStatus.ACTION_NEEDED) return 'kycActionNeeded';
  if (levelOf(state) < KYCLevel.TWO) return 'verification';

  const status = selectTovraUserDagStatus(state);
  if (status === DagStatus.NOT_STARTED) {
    if (!selectIsMissingKYCDoc(state)) return 'application';
    return application === KYCApplicationStatus.REJECTED ? 'kycActionNeeded' : 'documents';
  }
  return status === DagStatus.ACCEPTED ? 'questionnaire' : 'cmEquityVerificationInProgress';
}

/** Before paying by card or bank. */
export function selectMissingPaymentStep(state: RootState, requiredLevel: KYCLevel) {
  const application = applicationOf(state);
  if (!isSignedInAnywhere(state)) return 'signIn';
  const isEnough = requiredLevel === KYCLevel.ONE && levelOf(state) > KYCLevel.ZERO;
  if (application === KYCApplicationStatus.SUBMITTED && !isEnough) return 'verificationInProgress';
  if (application === KYCApplicationStatus.ACTION_NEEDED) return 'kycActionNeeded';
  return levelOf(state) < requiredLevel ? 'verification' : null;
}

/**
 * The international platform moves none of somebody it does not know, though they may have money there from before. As
 * long as it has not told who that is, nobody is sent through a check that may lie behind them.
 */
export const selectMustVerify = (state: RootState) =>
  !!selectTovraUser(state) && levelOf(state) === KYCLevel.ZERO && selectTovraRegion(state) === TOVRA_REGIONS.TOVRA_COM;

/** The exchange has told which documents it holds. */
export const selectAreKYCDocsKnown = (state: RootState) => Object.keys(selectTovraUserKycDocStatuses(state)).length > 0;

/** The exchange lacks a document that it has asked for. As long as it has not said which it holds, none is missing. */
export const selectIsMissingKYCDoc = (state: RootState) =>
  Object.values(selectTovraUserKycDocStatuses(state)).some((isHeld) => !isHeld);
