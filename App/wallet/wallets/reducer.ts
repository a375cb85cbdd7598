import type { SwipeTransactionRecord } from '../../card/types.ts';
import { types as authTypes } from '../../core/auth/types.ts';
import { createReducer, type Handlers } from '../../core/createReducer.ts';
import { keyBy } from '../../core/data.ts';
import { normalizeIsoDate } from '../../core/dates.ts';
import { knownTimeFrame } from '../../core/settings/constants.ts';
import { types as settingsTypes } from '../../core/settings/types.ts';
import { CirclePaymentStatus, PortfolioTimeframes } from '../enums.ts';
import { readNumbers } from '../readNumbers.ts';
import { addPage, type History, thinOut } from './history.ts';
import type {
  CircleAchAccountRecord,
  CircleCardFees,
  CircleCardRecord,
  CircleCreditCardSupport,
  CirclePaymentRecord,
  DepositAddress,
  DepositLimitsRecord,
  JapanBankAccount,
  JapanDepositInfo,
  PaySafeOfflineAccount,
  PaySafeRealTimeAccount,
  PlaidMethodRecord,
  PortfolioSnapshot,
  SavedAddress,
  TravelRuleInfo,
  WalletBalance,
  WalletTransaction,
  WithdrawalLimitsRecord,
} from './records.ts';
import { types } from './types.ts';

/** What the exchange last told of the user's wallet. Null: not told yet. */
export interface State {
  /** Whether the exchange has told of any balances, or that there are none. */
  areBalancesKnown: boolean;
  /** Coins in the server's order. */
  balancesIds: string[];
  balancesMap: Record<string, WalletBalance>;
  /** By the coin that was asked for: a trade stands in the histories of both its coins. */
  transactionsBySymbol: Record<string, History>;
  /** Seconds, with fractions: how far back each coin's history reaches. The next older page begins there. */
  earliestTransactionTimeBySymbol: Record<string, number>;
  /** Newest first, thinned out. */
  portfolioUSDValues: PortfolioSnapshot[];
  /** Their span. Null: none have come, or an older version stored them. */
  portfolioValuesTimeframe: PortfolioTimeframes | null;
  /** The span that the user chose last. */
  portfolioTimeframe: PortfolioTimeframes;
  /** Deposit addresses: of each coin the one that was asked for last. */
  walletsMap: Record<string, DepositAddress>;
  depositLimits: DepositLimitsRecord | null;
  withdrawalLimits: WithdrawalLimitsRecord | null;
  cryptoWithdrawalFee: number | null;
  /** By currency. */
  returnedWirefees: Record<string, number>;
  wireVideoRequired: boolean;
  taxId: string | null;
  /** Empty: the exchange has none. */
  argentinianCbuCvu: string | null;
  argentinianCuitCuil: string | null;
  travelRuleInfo: TravelRuleInfo;
  /** The whole address book, whitelisted or not. */
  whitelistedAddresses: SavedAddress[];
  circleAchAccounts: Record<string, CircleAchAccountRecord>;
  circleCards: Record<string, CircleCardRecord>;
  circleCardFees: CircleCardFees;
  circleCreditCardSupport: CircleCreditCardSupport | null;
  circlePendingPayments: CirclePaymentRecord[];
  circleAllPayments: CirclePaymentRecord[];
  plaidMethods: Record<string, PlaidMethodRecord>;
  lastFundsTransferMethodId: string | number | null;
  paypalEnabled: boolean;
  offlineAccount: PaySafeOfflineAccount | null;
  realTimePaySafeAccounts: PaySafeRealTimeAccount[];
  japanBankAccounts: JapanBankAccount[];
  japanDepositInfo: JapanDepositInfo | null;
  japanSelectedWithdrawalAccountId: string | number | null;
  swipeTransactions: SwipeTransactionRecord[];
}

export const initialState: State = {
  areBalancesKnown: false,
  balancesIds: [],
  balancesMap: {},
  transactionsBySymbol: {},
  earliestTransactionTimeBySymbol: {},
  portfolioUSDValues: [],
  portfolioValuesTimeframe: null,
  portfolioTimeframe: '1D',
  walletsMap: {},
  depositLimits: null,
  withdrawalLimits: null,
  cryptoWithdrawalFee: null,
  returnedWirefees: {},
  wireVideoRequired: false,
  taxId: null,
  argentinianCbuCvu: null,
  argentinianCuitCuil: null,
  travelRuleInfo: {},
  whitelistedAddresses: [],
  circleAchAccounts: {},
  circleCards: {},
  circleCardFees: { fixed: 0.3, variable: 0.029 },
  circleCreditCardSupport: null,
  circlePendingPayments: [],
  circleAllPayments: [],
  plaidMethods: {},
  lastFundsTransferMethodId: null,
  paypalEnabled: false,
  offlineAccount: null,
  realTimePaySafeAccounts: [],
  japanBankAccounts: [],
  japanDepositInfo: null,
  japanSelectedWithdrawalAccountId: null,
  swipeTransactions: [],
};

type Handler = Handlers<State>[string];
type RecordsById = 'circleAchAccounts' | 'circleCards' | 'plaidMethods';

/** The answer takes the place of what was held. */
const keep =
  (field: keyof State): Handler =>
  (state, { payload }) => ({ ...state, [field]: payload?.result ?? initialState[field] });

const keepById =
  (field: RecordsById): Handler =>
  (state, { payload }) => ({ ...state, [field]: keyBy(payload?.result, 'id') });

/** The answer is one record, new or changed. */
const put =
  (field: RecordsById): Handler =>
  (state, { payload }) => ({ ...state, [field]: { ...state[field], ...keyBy([payload?.result], 'id') } });

const drop =
  (field: RecordsById): Handler =>
  (state, { meta }) => {
    const { [meta.id]: _dropped, ...others } = state[field];
    return { ...state, [field]: others };
  };

const withdrawalAmounts = [
  'threshold',
  'highVolumeThreshold',
  'volume',
  'transferVolume',
  'exhausted',
  'notYetWithdrawable',
  'thresholdGivenNotYetWithdrawable',
  'maxSingleAchWithdrawalSize',
] as const;

const addAddress: Handler = (state, { payload }) => {
  const added: SavedAddress | undefined = payload?.result;
  if (!added || state.whitelistedAddresses.some(({ id }) => id === added.id)) return state;
  return { ...state, whitelistedAddresses: [...state.whitelistedAddresses, added] };
};

export const reducer = createReducer<State>(initialState, {
  [types.GET_BALANCES_SUCCESS]: (state, { payload, meta }) => {
    if (meta?.isOvertaken && state.areBalancesKnown) return state;
    const balances = ((payload?.result ?? []) as WalletBalance[]).map((balance) =>
      readNumbers(balance, 'total', 'free', 'spotBorrow', 'availableWithoutBorrow', 'usdValue'),
    );
    return {
      ...state,
      areBalancesKnown: true,
      balancesIds: balances.map(({ coin }) => coin),
      balancesMap: keyBy(balances, 'coin'),
    };
  },
  [types.GET_TRANSACTIONS_SUCCESS]: (state, { payload, meta: { assetSymbol, endTime } }) => {
    const page: WalletTransaction[] = payload?.result ?? [];
    const last = page.at(-1);
    if (!last) return state;
    const history = addPage(state.transactionsBySymbol[assetSymbol] ?? {}, page, !!endTime);
    return {
      ...state,
      transactionsBySymbol: { ...state.transactionsBySymbol, [assetSymbol]: history },
      earliestTransactionTimeBySymbol: {
        ...state.earliestTransactionTimeBySymbol,
        [assetSymbol]: Date.parse(normalizeIsoDate(last.time)) / 1000,
      },
    };
  },
  [types.GET_PORTFOLIO_SNAPSHOT_SUCCESS]: (state, { payload, meta }) => {
    const chosen = knownTimeFrame(PortfolioTimeframes, state.portfolioTimeframe);
    if (meta?.timeframe && meta.timeframe !== chosen) return state;
    const portfolioUSDValues = thinOut(payload?.result?.records ?? []);
    return { ...state, portfolioUSDValues, portfolioValuesTimeframe: chosen };
  },
  [types.UPDATE_PORTFOLIO_TIMEFRAME]: (state, { payload }) => ({ ...state, portfolioTimeframe: payload.timeframe }),
  [types.GET_SWIPE_TRANSACTIONS_SUCCESS]: keep('swipeTransactions'),

  [types.GET_WALLET_ADDRESS_SUCCESS]: (state, { payload, meta }) => ({
    ...state,
    walletsMap: { ...state.walletsMap, [meta.assetSymbol]: payload?.result },
  }),
  [types.GET_CRYPTO_WITHDRAWAL_FEE_SUCCESS]: (state, { payload }) => ({
    ...state,
    cryptoWithdrawalFee: payload?.result?.fee ?? null,
  }),
  [types.GET_TRAVEL_RULE_INFO_SUCCESS]: keep('travelRuleInfo'),
  [types.GET_WHITELISTED_ADDRESSES_SUCCESS]: (state, { payload }) => ({
    ...state,
    whitelistedAddresses: (payload?.result ?? []).filter(Boolean),
  }),
  [types.ADD_WITHDRAWAL_ADDRESS_TOVRA_SUCCESS]: addAddress,
  [types.WHITELIST_TOVRACARD_SUCCESS]: addAddress,

  [types.GET_DEPOSIT_LIMITS_SUCCESS]: keep('depositLimits'),
  [types.GET_WITHDRAWAL_LIMITS_SUCCESS]: (state, { payload }) => {
    const limits: WithdrawalLimitsRecord | null = payload?.result ?? null;
    return { ...state, withdrawalLimits: limits && readNumbers(limits, ...withdrawalAmounts) };
  },
  [types.GET_RETURNED_WIRE_FEES_SUCCESS]: keep('returnedWirefees'),
  [types.GET_WIRE_VIDEO_REQUIRED_SUCCESS]: keep('wireVideoRequired'),
  [types.GET_TAX_ID_SUCCESS]: keep('taxId'),
  [types.GET_ARGENTINIAN_CBU_CVU_SUCCESS]: (state, { payload }) => ({
    ...state,
    argentinianCbuCvu: payload?.result?.cbuCvu ?? '',
  }),
  [types.GET_ARGENTINIAN_CUIT_CUIL_SUCCESS]: (state, { payload }) => ({
    ...state,
    argentinianCuitCuil: payload?.result?.cuitCuil ?? '',
  }),

  [types.GET_CIRCLE_ACH_ACCOUNTS_SUCCESS]: keepById('circleAchAccounts'),
  [types.CREATE_CIRCLE_ACH_ACCOUNT_SUCCESS]: put('circleAchAccounts'),
  [types.REAUTHORIZE_CIRCLE_ACH_ACCOUNT_SUCCESS]: put('circleAchAccounts'),
  [types.UPDATE_CIRCLE_ACH_BILLING_INFO_SUCCESS]: put('circleAchAccounts'),
  [types.UPDATE_CIRCLE_ACH_MANUALLY_VERIFIED_SUCCESS]: put('circleAchAccounts'),
  [types.DELETE_CIRCLE_ACH_ACCOUNT_SUCCESS]: drop('circleAchAccounts'),
  [types.GET_CIRCLE_CARDS_SUCCESS]: keepById('circleCards'),
  [types.CREATE_CIRCLE_CARD_SUCCESS]: put('circleCards'),
  [types.VERIFY_CARD_DEPOSIT_SUCCESS]: put('circleCards'),
  [types.DELETE_CIRCLE_CARD_SUCCESS]: drop('circleCards'),
  [types.GET_CIRCLE_CARD_FEES_SUCCESS]: keep('circleCardFees'),
  [types.GET_CIRCLE_CREDIT_CARDS_ENABLED_SUCCESS]: keep('circleCreditCardSupport'),
  [types.GET_CIRCLE_DEPOSITS_SUCCESS]: (state, { payload, meta }) => ({
    ...state,
    circlePendingPayments: meta.status === CirclePaymentStatus.PENDING ? (payload?.result ?? []) : [],
  }),
  [types.GET_ALL_CIRCLE_DEPOSITS_SUCCESS]: keep('circleAllPayments'),

  [types.GET_PLAID_METHODS_SUCCESS]: keepById('plaidMethods'),
  [types.REMOVE_PLAID_METHOD_SUCCESS]: drop('plaidMethods'),
  [types.INITIATE_ACH_TRANSFER_SUCCESS]: (state, { meta }) => ({
    ...state,
    lastFundsTransferMethodId: meta.fundsTransferMethodId,
  }),
  [types.GET_PAYPAL_ENABLED_SUCCESS]: keep('paypalEnabled'),
  [types.GET_OFFLINE_PAYSAFE_ACCOUNTS_SUCCESS]: keep('offlineAccount'),
  [types.GET_PAYSAFE_RAPID_TRANSFER_ACCOUNTS_SUCCESS]: keep('realTimePaySafeAccounts'),
  [types.GET_JAPAN_BANK_ACCOUNTS_SUCCESS]: keep('japanBankAccounts'),
  [types.GET_JAPAN_DEPOSIT_INFO_SUCCESS]: keep('japanDepositInfo'),
  [types.UPDATE_JAPAN_SELECTED_ACCOUNT_ID]: (state, { payload }) => ({
    ...state,
    japanSelectedWithdrawalAccountId: payload.accountId,
  }),

  [authTypes.AUTH_LOGOUT_SUCCESS]: () => initialState,
  [settingsTypes.REFRESH_DEVICE]: () => initialState,
});
