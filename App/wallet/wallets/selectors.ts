import { createSelector } from 'reselect';
import { lookUp } from '../../core/data.ts';
import { knownTimeFrame } from '../../core/settings/constants.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { selectTovraCoinBySymbolThunk } from '../../invest/coins/selectors.ts';
import { PortfolioTimeframeLimit, PortfolioTimeframes } from '../enums.ts';
import type {
  CircleAchAccountRecord,
  DepositAddress,
  PlaidMethodRecord,
  SavedAddress,
  WalletBalance,
  WalletTransaction,
} from './records.ts';

/** Until then nobody can say that a user has nothing. Whoever is not signed in has nothing to wait for. */
export const selectAreBalancesKnown = (state: RootState) => {
  const { areBalancesKnown, balancesIds } = state.tovraWallets;
  // Older versions stored the balances alone.
  return areBalancesKnown || balancesIds.length > 0 || !selectIsUserTovraAuthenticated(state);
};
export const selectBalancesIds = (state: RootState) => state.tovraWallets.balancesIds;
export const selectBalancesMap = (state: RootState) => state.tovraWallets.balancesMap;
export const selectTransactionsBySymbol = (state: RootState) => state.tovraWallets.transactionsBySymbol;
export const selectEarliestTransactionTimeBySymbol = (state: RootState) =>
  state.tovraWallets.earliestTransactionTimeBySymbol;
export const selectPortfolioUSDValues = (state: RootState) => state.tovraWallets.portfolioUSDValues;
export const selectPortfolioValuesTimeframe = (state: RootState) => state.tovraWallets.portfolioValuesTimeframe;
export const selectPortfolioTimeframe = (state: RootState) =>
  knownTimeFrame(PortfolioTimeframes, state.tovraWallets.portfolioTimeframe);
/** Deposit addresses, by coin. */
export const selectWalletsMap = (state: RootState) => state.tovraWallets.walletsMap;
export const selectDepositLimits = (state: RootState) => state.tovraWallets.depositLimits;
export const selectWithdrawalLimits = (state: RootState) => state.tovraWallets.withdrawalLimits;
export const selectCryptoWithdrawalFee = (state: RootState) => state.tovraWallets.cryptoWithdrawalFee;
export const selectReturnedWirefees = (state: RootState) => state.tovraWallets.returnedWirefees;
export const selectWireVideoRequired = (state: RootState) => state.tovraWallets.wireVideoRequired;
export const selectTaxId = (state: RootState) => state.tovraWallets.taxId;
export const selectArgentinianCbuCvu = (state: RootState) => state.tovraWallets.argentinianCbuCvu;
export const selectArgentinianCuitCuil = (state: RootState) => state.tovraWallets.argentinianCuitCuil;
export const selectTravelRuleInfo = (state: RootState) => state.tovraWallets.travelRuleInfo;
/** The whole address book, whitelisted or not. Older versions stored missing entries, too. */
export const selectSavedAddresses = createSelector(
  (state: RootState) => state.tovraWallets.whitelistedAddresses,
  (addresses) => addresses.filter(Boolean),
);
export const selectCircleAchAccounts = (state: RootState) => state.tovraWallets.circleAchAccounts;
export const selectCircleCards = (state: RootState) => state.tovraWallets.circleCards;
export const selectCircleCardFees = (state: RootState) => state.tovraWallets.circleCardFees;
export const selectCircleCreditCardSupport = (state: RootState) => state.tovraWallets.circleCreditCardSupport;
export const selectCirclePendingPayments = (state: RootState) => state.tovraWallets.circlePendingPayments;
export const selectAllCirclePayments = (state: RootState) => state.tovraWallets.circleAllPayments;
export const selectPlaidMethods = (state: RootState) => state.tovraWallets.plaidMethods;
export const selectLastFundsTransferMethodId = (state: RootState) => state.tovraWallets.lastFundsTransferMethodId;
export const selectPayPalEnabled = (state: RootState) => state.tovraWallets.paypalEnabled;
export const selectOfflineAccount = (state: RootState) => state.tovraWallets.offlineAccount;
export const selectRealTimePaySafeAccounts = (state: RootState) => state.tovraWallets.realTimePaySafeAccounts;
export const selectJapanBankAccounts = (state: RootState) => state.tovraWallets.japanBankAccounts;
export const selectJapanDepositInfo = (state: RootState) => state.tovraWallets.japanDepositInfo;
export const selectSelectedJapanWithdrawalAccountId = (state: RootState) =>
  state.tovraWallets.japanSelectedWithdrawalAccountId;
export const selectSwipeTransactions = (state: RootState) => state.tovraWallets.swipeTransactions;

/** How many hourly values the chosen time frame needs. */
export const selectPortoflioTimeframeLimit = (state: RootState) =>
  PortfolioTimeframeLimit[selectPortfolioTimeframe(state)];

export const selectBalancesByIdThunk = createSelector(
  selectBalancesMap,
  (balances) =>
    (coin: string): WalletBalance | undefined =>
      lookUp(balances, coin),
);

/** What the user has of a coin: 0 of one never owned, undefined until the balances have come. */
export const selectTotalOf = (state: RootState, coin: string): number | undefined =>
  lookUp(selectBalancesMap(state), coin)?.total ?? (selectAreBalancesKnown(state) ? 0 : undefined);
/** As much of it as can be spent. */
export const selectAvailableOf = (state: RootState, coin: string): number | undefined =>
  lookUp(selectBalancesMap(state), coin)?.availableWithoutBorrow ?? (selectAreBalancesKnown(state) ? 0 : undefined);

/** All balances, in the server's order. */
export const selectWallets = createSelector(selectBalancesIds, selectBalancesMap, (coins, balances): WalletBalance[] =>
  coins.flatMap((coin) => balances[coin] ?? []),
);

export const selectFiat = createSelector(
  selectBalancesMap,
  selectTovraCoinBySymbolThunk,
  (balances, coinOf): WalletBalance[] => Object.values(balances).filter(({ coin }) => coinOf(coin)?.fiat),
);

/** A balance of zero counts, too. */
export const selectHasCrypto = createSelector(selectBalancesMap, selectTovraCoinBySymbolThunk, (balances, coinOf) =>
  Object.values(balances).some(({ coin }) => !coinOf(coin)?.fiat),
);

/** A coin's history, as far as it is loaded. */
export const selectTransactionsBySymbolThunk = createSelector(
  selectTransactionsBySymbol,
  (histories) =>
    (coin: string): WalletTransaction[] =>
      Object.values(lookUp(histories, coin) ?? {}),
);

/** A coin's deposit address. */
export const selectWalletBySymbolThunk = createSelector(
  selectWalletsMap,
  (addresses) =>
    (coin: string): DepositAddress | undefined =>
      lookUp(addresses, coin),
);

export const selectSavedAddressesIdList = createSelector(selectSavedAddresses, (addresses) =>
  addresses.map(({ id }) => id),
);

export const selectSavedAddressById = createSelector(
  selectSavedAddresses,
  (addresses) =>
    (id: number | null | undefined): SavedAddress | undefined =>
      addresses.find((address) => address.id === id),
);

export const selectSavedAddressByCoin = createSelector(
  selectSavedAddresses,
  (addresses) =>
    (coin: string): SavedAddress[] =>
      addresses.filter((address) => address.coin === coin),
);

export const selectSavedAddressByName = createSelector(
  selectSavedAddresses,
  (addresses) =>
    (name: string): SavedAddress[] =>
      addresses.filter((address) => address.name === name),
);

export const selectCircleAchAccountByIdThunk = createSelector(
  selectCircleAchAccounts,
  (accounts) =>
    (id: string): CircleAchAccountRecord | undefined =>
      accounts[id],
);

export const selectCircleAchAccountsList = createSelector(selectCircleAchAccounts, (accounts) =>
  Object.values(accounts),
);

export const selectPlaidMethodByIdThunk = createSelector(
  selectPlaidMethods,
  (methods) =>
    (id: string | number): PlaidMethodRecord | undefined =>
      methods[id],
);

/** Dollars. Below 0 for a user whose limit was lowered; 0 until the limits are known. */
export const selectRemainingACHDeposit = (state: RootState) => {
  const limits = selectDepositLimits(state);
  return (limits?.achDepositLimit ?? 0) - (limits?.achRecentlyDeposited ?? 0);
};
