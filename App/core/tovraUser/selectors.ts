import { createSelector } from 'reselect';
import { getPhoneCountry, getPhoneCurrencies } from '../../device/locale.ts';
import type { TovraCoin } from '../../invest/coins/types.ts';
import { selectAccessToken, selectParsedAccessToken, selectUser } from '../auth/selectors.ts';
import { hasPassed, lookUp, parseJwtPayload } from '../data.ts';
import type { RootState } from '../store/rootReducer.ts';
import { getCurrencyOfCountry } from './currencies.ts';
import { DagStatus, TOVRA_REGIONS } from './enums.ts';
import type { TovraTokenClaims } from './types.ts';

const regionOfCountry = (country: string | undefined) =>
  country === 'US' ? TOVRA_REGIONS.TOVRA_US : TOVRA_REGIONS.TOVRA_COM;

export const selectAccount = (state: RootState) => state.tovraUser.account;
export const selectCaptchaSubstitute = (state: RootState) => state.tovraUser.captchaSubstitute;
export const selectTovraAccessTokenHold = (state: RootState) => state.tovraUser.accessTokenHold;
export const selectTovraAccessTokenIsStale = (state: RootState) => state.tovraUser.accessTokenIsStale;
export const selectTokenizedStocksAllowed = (state: RootState) => state.tovraUser.tokenizedStockAllowed;
export const selectTovraUserKycDocStatuses = (state: RootState) => state.tovraUser.userKycDocStatus;
export const selectTovraMfa = (state: RootState) => state.tovraUser.mfa;
export const selectTovraUserSwipeCardDetails = (state: RootState) => state.tovraUser.swipeCardDetails;
export const selectTovraUserSwipeStatus = (state: RootState) => state.tovraUser.swipeStatus;
export const selectSwipeCardLockedStatus = (state: RootState) => state.tovraUser.swipeCardLockedStatus;
export const selectTovraCanChangeReferrer = (state: RootState) => state.tovraUser.canChangeReferrer;
export const selectTovraUserNeedsPasswordReset = (state: RootState) => state.tovraUser.needsPasswordReset;
export const selectTovraUserNeedsMFAReset = (state: RootState) => state.tovraUser.needsMfaReset;
export const selectStripeStatus = (state: RootState) => state.tovraUser.stripeStatus;
export const selectSsoToken = (state: RootState) => state.tovraUser.ssoAccessToken;
export const selectSupportOnlyToken = (state: RootState) => state.tovraUser.supportAccessToken;
export const selectTovraState = (state: RootState) => state.tovraUser.state;
export const selectTovraUser = (state: RootState) => state.tovraUser.user;
export const selectTovraUserKycFields = (state: RootState) => state.tovraUser.userKycFields;
export const selectKycPhoneFields = (state: RootState) => state.tovraUser.userPhoneFields;
export const selectAllApiKeys = (state: RootState) => state.tovraUser.allApiKeys;
export const selectNewApiKey = (state: RootState) => state.tovraUser.newApiKey;

/** As stored, without fallback. Most callers want `selectTovraRegion`. */
export const selectRegion = (state: RootState) => state.tovraUser.region;

/** The servers may name a platform that is newer than this app. It talks to none but these. */
export const knownRegion = (region: TOVRA_REGIONS | null | undefined) => lookUp(TOVRA_REGIONS, region);

/** The platform the user belongs to: the one he chose, else the best guess from where he is. */
export const selectTovraRegion = (state: RootState): TOVRA_REGIONS => {
  const { region, country } = state.tovraUser;
  const own = knownRegion(region);
  if (own) return own;
  if (country) return regionOfCountry(country);
  return knownRegion(state.region.detectedRegion) || regionOfCountry(getPhoneCountry());
};

/** Two letters; empty until a login status arrives. */
export const selectTovraCountryNoDefault = (state: RootState) => state.tovraUser.country;
export const selectTovraCountry = (state: RootState) => state.tovraUser.country || getPhoneCountry();

export const selectIsUserStillVellarinTenant = (state: RootState) => !!selectTovraUser(state)?.vellarinMigrationNeeded;
export const selectIsUserTovraDefaultTenant = (state: RootState) => !selectIsUserStillVellarinTenant(state);
export const selectIsTovraEu = (state: RootState) => !!selectTovraUser(state)?.isTovraEu;
export const selectIsTovraJp = (state: RootState) => selectTovraUser(state)?.isTovraJp;
export const selectTovraUserDagStatus = (state: RootState) =>
  selectTovraUser(state)?.dagStatus || DagStatus.NOT_STARTED;
export const selectUserBirthYear = (state: RootState) => selectTovraUserKycFields(state).dateOfBirthYear || 0;
export const selectTovraUserReferralCode = (state: RootState) => selectTovraUser(state)?.referralCode;
export const selectTovraUserCustomReferralCode = (state: RootState) => selectTovraUser(state)?.customReferralCode?.code;
export const selectTovraUserCustomReferralCodeId = (state: RootState) => selectTovraUser(state)?.customReferralCode?.id;
export const selectTovraUserWhitelistEnabled = (state: RootState) =>
  selectTovraUser(state)?.requireWhitelistedWithdrawals ?? false;
export const selectTovraUserWithdrawalPasswordEnabled = (state: RootState) =>
  selectTovraUser(state)?.requireWithdrawalPassword ?? false;

/** The exchange's own token, else the one that came with the tracker account. */
export const selectTovraAccessToken = (state: RootState) =>
  state.tovraUser.tovraAccessToken || selectUser(state)?.tovraToken || null;

export const selectParsedTovraAccessToken = createSelector(selectTovraAccessToken, (token): TovraTokenClaims | null =>
  parseJwtPayload(token),
);

/** Signed in to the exchange, with the second factor where it is asked for. An expired token counts: it can be renewed. */
export const selectIsUserTovraAuthenticated = (state: RootState) => {
  const claims = selectParsedTovraAccessToken(state);
  return !!claims && (!state.tovraUser.mfaRequired || !!claims.mfa);
};

/** The second factor is asked for and still missing. */
export const selectIsUserPartiallyAuthenticated = (state: RootState) =>
  !!state.tovraUser.mfaRequired && !selectParsedTovraAccessToken(state)?.mfa;

/** Signed in to the tracker. Who still owes the second factor is not: the tracker refuses what is asked for them. */
export const selectIsTrackerUser = (state: RootState) => {
  const claims = selectParsedAccessToken(state);
  return !!claims?.roles?.includes('USER') && (!claims.needs2fa || claims.passed2fa === true);
};

export const selectIsUserTradingEnabled = (state: RootState) =>
  !!state.tovraUser.tovraAccessToken || (selectIsTrackerUser(state) && !!selectUser(state)?.tovraTradingEnabled);

/** Others hold a token of the tracker as well, but their password lies on the exchange, or they have none. */
export const selectHasTrackerPassword = (state: RootState) =>
  selectIsTrackerUser(state) && (!selectIsUserTradingEnabled(state) || selectIsUserStillVellarinTenant(state));

export const selectUserMigratedToTovra = (state: RootState) => !!state.tovraUser.tovraAccessToken;

export const selectParsedSupportToken = createSelector(selectSupportOnlyToken, (token): TovraTokenClaims | null =>
  parseJwtPayload(token),
);

/** A sign-in that still owes its second factor opens no ticket. */
export const selectSupportDeskToken = (state: RootState) =>
  selectIsUserTovraAuthenticated(state) ? selectTovraAccessToken(state) : selectSupportOnlyToken(state);

const HOUR = 3_600_000;

/**
 * Judged anew at every read: the token may run out while the app runs. To a clock that stands ahead, even a new one looks
 * old: for its first hour it counts in any case.
 */
export const selectValidSupportToken = (state: RootState) =>
  (selectParsedSupportToken(state)?.exp ?? 0) > Date.now() / 1000 ||
  (!!selectSupportOnlyToken(state) && !hasPassed(HOUR, state.tovraUser.supportTokenAskedAt));
export const selectSupportAuthenticated = (state: RootState) =>
  selectIsUserTovraAuthenticated(state) || selectValidSupportToken(state);

const hasRole = (state: RootState, role: 'DEVICE' | 'USER') =>
  !!selectAccessToken(state) && !!selectParsedAccessToken(state)?.roles?.includes(role);
export const selectAccessTokenHasDeviceRole = (state: RootState) => hasRole(state, 'DEVICE');
export const selectAccessTokenHasUserRole = (state: RootState) => hasRole(state, 'USER');

/** Exchange connections on this phone feed portfolios that the signed-in profile does not have. */
export const selectAreExchangeConnectionsMismatchedWithProfile = (state: RootState) => {
  const connections = Object.values(state.exchangeIntegrations.connections);
  if (!connections.length) return false;
  const { portfolioIds } = state.portfolios;
  return !portfolioIds.length || connections.some((one) => one.portfolioIds.some((id) => !portfolioIds.includes(id)));
};

export const selectTovraSupportedFiatCurrenciesGen = createSelector(
  (state: RootState) => state.tovraCoins.tovraCoinsMapBySymbol,
  (coins): TovraCoin[] => Object.values(coins).filter((coin) => coin.fiat),
);

export const selectUserDefaultFiat = createSelector(
  [
    selectIsTovraJp,
    (state: RootState) => selectTovraUser(state)?.defaultFiat,
    (state: RootState) => selectTovraUserKycFields(state).jurisdiction,
    selectTovraSupportedFiatCurrenciesGen,
  ],
  (isJapanese, chosen, jurisdiction, fiats): string => {
    if (isJapanese) return 'JPY';
    if (chosen) return chosen;
    const isSupported = (currency: string | undefined) => fiats.some((fiat) => fiat.id === currency);
    const ofCountry = jurisdiction && getCurrencyOfCountry(jurisdiction);
    if (ofCountry && isSupported(ofCountry)) return ofCountry;
    const [ofPhone] = getPhoneCurrencies();
    return ofPhone && isSupported(ofPhone) ? ofPhone : 'USD';
  },
);

export const selectTovraUserPreferredDepositFiat = (state: RootState) =>
  state.tovraUser.userPreferredDepositFiat || selectUserDefaultFiat(state);
