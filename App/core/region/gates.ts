/*
 * Decides which features, currency and networks a user gets, computed from the store on each read.
 * Small selectors for region and Japanese rules feed the larger gates, and hooks wrap these for
 * components. Japan is judged in several ways that must not be mixed up: by the account's
 * isTovraJp flag, by the user's jurisdiction or applied jurisdiction, and by the country. Each
 * gate chooses which of them count.
 */
import { createSelector } from 'reselect';
import { deviceInfo } from '../../device/info';
import { selectTovraCoinsMapBySymbol } from '../../invest/coins/selectors.ts';
import { selectOwnedNFTs } from '../../nft/selectors.ts';
import { TovraDepositSupportedFiats, WalletMethod } from '../../wallet/enums.ts';
import { selectWallets } from '../../wallet/wallets/selectors.ts';
import { selectOverrideNFTVersionCheck } from '../appSettings/selectors.ts';
import { environment } from '../environment.ts';
import { compareVersions } from '../remoteConfig/compareVersions.ts';
import { selectConfigValueThunk } from '../remoteConfig/selectors.ts';
import { useAppSelector } from '../store/hooks.ts';
import type { RootState } from '../store/rootReducer.ts';
import { TOVRA_REGIONS } from '../tovraUser/enums.ts';
import {
  selectIsTovraJp,
  selectIsUserTovraAuthenticated,
  selectTokenizedStocksAllowed,
  selectTovraAccessToken,
  selectTovraCountry,
  selectTovraCountryNoDefault,
  selectTovraRegion,
  selectTovraUser,
} from '../tovraUser/selectors.ts';
import { requiresDagKyc } from './dag.ts';

// What the exchange offers to this user, by region and jurisdiction. Screens ask; nothing is kept here.

const isJapan = (jurisdiction: string | undefined) => jurisdiction === 'JP' || jurisdiction === 'JPN';

const isInternational = (state: RootState) => selectTovraRegion(state) === TOVRA_REGIONS.TOVRA_COM;

/** Either the account lies on the Japanese exchange, or the user falls under Japanese law. */
const isUnderJapaneseRules = (state: RootState) =>
  !!selectIsTovraJp(state) || isJapan(selectTovraUser(state)?.jurisdiction);

/**
 * Memoized because filter makes a new array on each call, which would make useAppSelector
 * re-render after every store change. Wallets with a zero total stay in the list, so callers must
 * check the amount.
 */
const selectBalancesOfTokenizedStonks = createSelector(selectWallets, selectTovraCoinsMapBySymbol, (wallets, coins) =>
  wallets.filter(({ coin }) => coins[coin]?.tokenizedEquity),
);

/**
 * The country is tested besides the jurisdiction, so a user located in Japan is refused even when
 * no Japanese rule applies to the account.
 */
const selectTokenizedStocksEnabledJurisdiction = (state: RootState) =>
  isInternational(state) && !isUnderJapaneseRules(state) && selectTovraCountryNoDefault(state) !== 'JP';

export const selectRequireDagKyc = (state: RootState) =>
  requiresDagKyc(selectTovraRegion(state), selectTovraCountry(state), selectTovraUser(state)?.jurisdiction);

/**
 * All three conditions must hold. Users who need the European verification also need the remote
 * switch, which is compared as the string 'true'. Last, either permission or a positive balance is
 * enough, so somebody without permission who still holds stocks passes. A German user with the
 * switch off is refused whatever the balance.
 */
export const selectCanTradeStonks = (state: RootState) =>
  selectTokenizedStocksEnabledJurisdiction(state) &&
  (!selectRequireDagKyc(state) || selectConfigValueThunk(state)('dagRequiredStonksEnabled') === 'true') &&
  (!!selectTokenizedStocksAllowed(state) || selectBalancesOfTokenizedStonks(state).some(({ total }) => total > 0));

const selectNFTEnabled = (state: RootState) => {
  // Without a configured version, any app version above 0.0.0 fails the next check unless the
  // override is set.
  const lastVersion = selectConfigValueThunk(state)('nftEnabledVersion') ?? '0.0.0';
  // An equal version passes; app 4.10.0 against 4.9.0 compares above zero and is refused. The
  // override skips this check alone, not the ownership rule below.
  if (!selectOverrideNFTVersionCheck(state) && compareVersions(deviceInfo.appVersion, lastVersion) > 0) return false;
  if (!isInternational(state)) return true;
  return selectOwnedNFTs(state).length > 0 && selectIsUserTovraAuthenticated(state);
};

export const useBalancesOfTokenizedStonks = () => useAppSelector(selectBalancesOfTokenizedStonks);
export const useTokenizedStocksEnabledJurisdiction = () => useAppSelector(selectTokenizedStocksEnabledJurisdiction);
export const useRequireDagKyc = () => useAppSelector(selectRequireDagKyc);
export const useCanTradeStonks = () => useAppSelector(selectCanTradeStonks);
export const useNFTEnabled = () => useAppSelector(selectNFTEnabled);

/**
 * Looks at appliedJurisdiction, not at jurisdiction as isUnderJapaneseRules does, so a user with
 * jurisdiction JPN alone still gets cards.
 */
export const useCardsEnabledJurisdiction = () =>
  useAppSelector((state) => !selectIsTovraJp(state) && !isJapan(selectTovraUser(state)?.appliedJurisdiction));
/**
 * The country plays no part: somebody merely staying in Japan keeps wires.
 */
export const useWiresEnabledJurisdiction = () => useAppSelector((state) => !isUnderJapaneseRules(state));
/** A free coin with each larger trade. */
export const useFreeCoinRewardsJurisdiction = () => useAppSelector((state) => !isUnderJapaneseRules(state));
export const useYieldEnabledJurisdiction = () => true;
export const useRewardsEnabled = () => true;

/**
 * Goes by the account flag alone; a missing flag counts as false, and jurisdiction JPN changes
 * nothing.
 */
const useIsJapaneseExchange = () => useAppSelector((state) => !!selectIsTovraJp(state));
export const useConvertBonusEnabled = () => !useIsJapaneseExchange();
export const useNewsEnabled = () => !useIsJapaneseExchange();
export const useSignalsEnabled = () => !useIsJapaneseExchange();
/**
 * On the Japanese exchange the wallet stays available to those who own an NFT.
 */
export const useNftWalletEnabled = () =>
  useAppSelector((state) => !selectIsTovraJp(state) || selectOwnedNFTs(state).length > 0);

export const useJurisdictionDefaultFiatCurrency = () =>
  useAppSelector((state) => {
    // Tested first, so an account on the Japanese exchange gets JPY even when its applied
    // jurisdiction is AUS.
    if (selectIsTovraJp(state)) return TovraDepositSupportedFiats.JPY;
    return selectTovraUser(state)?.appliedJurisdiction === 'AUS'
      ? TovraDepositSupportedFiats.AUD
      : TovraDepositSupportedFiats.USD;
  });

/** Whose customer somebody is says the account, wherever the phone is. Who has none yet will be one of that country. */
export const selectIsJapaneseCustomer = (state: RootState) => {
  // Without an access token a user record still in the store is ignored, and the country decides.
  const user = selectTovraAccessToken(state) && selectTovraUser(state);
  return user ? !!user.isTovraJp : selectTovraCountryNoDefault(state) === 'JP';
};
/** The catalogue key of the exchange's name. */
export const useTovraJurisdiction = () =>
  useAppSelector((state) => (selectIsJapaneseCustomer(state) ? 'tovraJP' : 'tovraIntl'));

/**
 * These lists live outside the selector so that each call returns the same array; a literal inside
 * it would be new each time and cause needless re-renders. As they are shared, callers must not
 * change them.
 */
const japaneseDisabledNetworks: WalletMethod[] = [WalletMethod.BEP2, WalletMethod.BSC, WalletMethod.ARB];
const noNetworks: WalletMethod[] = [];
/** Networks over which this user can neither deposit nor withdraw. */
export const useNetworkDisabledJurisdiction = () =>
  useAppSelector((state) => (isUnderJapaneseRules(state) ? japaneseDisabledNetworks : noNetworks));

/** Ends with "/". */
export const useHelpCenterUrl = () =>
  useIsJapaneseExchange() ? environment.japanHelpCenterUrl : environment.helpCenterUrl;
