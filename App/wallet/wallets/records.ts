import type {
  ACHAccountStatus,
  JapanBankStatus,
  TovraGatewayAccountStatus,
  TovraTransactionSide,
  TovraTransactionType,
  WalletMethod,
} from '../enums.ts';

// What the exchange tells of a user's wallet. Records are kept as they come; here stand the fields that the app reads.
// Times are texts, in UTC where they name no zone.

export interface WalletBalance {
  coin: string;
  total: number;
  free: number;
  spotBorrow: number;
  /** What can be sold, sent or withdrawn without borrowing. */
  availableWithoutBorrow: number;
  usdValue: number;
}

/** An entry of a coin's history. */
export interface WalletTransaction {
  type: TovraTransactionType;
  time: string;
  data: WalletTransactionData;
}

export interface WalletTransactionData {
  /** Of its own only among entries of one type. */
  id: number | string;
  coin?: string;
  size?: number;
  /** Each type has states of its own: see the enums. */
  status?: string;
  notes?: string;

  // Trades: the size is in the base coin, the price in the quote coin.
  baseCurrency?: string;
  quoteCurrency?: string;
  side?: TovraTransactionSide;
  price?: number;

  // Deposits from a linked bank account or card
  credited?: boolean;
  creditedAt?: string;

  // Withdrawals
  address?: string;
  /** On the chain; absent until it is sent. */
  txid?: string;
  method?: WalletMethod;
}

/** What the whole wallet was worth at a full hour. */
export interface PortfolioSnapshot {
  usdValue: number;
}

export interface DepositAddress {
  address: string;
  /** Where a coin asks for one, a deposit without it is lost. */
  tag?: string;
  method?: WalletMethod;
}

/** An entry of the withdrawal address book: a crypto address, a bank account or the debit card. */
export interface SavedAddress {
  id: number;
  coin: string;
  name: string;
  /** The wire instructions of a bank account are a record. */
  address: string | Record<string, unknown>;
  tag?: string;
  wallet?: WalletMethod;
  whitelisted: boolean;
  /** When a new entry may be used. */
  whitelistedAfter?: string;
}

/** In US dollars. */
export interface DepositLimitsRecord {
  achDepositLimit?: number;
  achRecentlyDeposited?: number;
  achRecentPeriodDays?: number;
  achSingleDepositLimit?: number;
  achEarlyCreditLimit?: number;
  achEarlyCredited?: number;
  /** Absent: there is always a fee. */
  achDepositsNoFeesAbove?: number;
  haveReversedDeposits?: boolean;
  cardDepositLimit?: number;
  cardRecentlyDeposited?: number;
  cardRecentPeriodDays?: number;
  cardSingleDepositLimit?: number;
  kyc1CardDepositLimit?: number;
}

/** In US dollars. */
export interface WithdrawalLimitsRecord {
  threshold?: number | null;
  /** Replaces `threshold` once `volume` is above `transferVolume`. */
  highVolumeThreshold?: number | null;
  volume?: number;
  transferVolume?: number;
  /** How much of the threshold is used up. */
  exhausted?: number;
  notYetWithdrawable?: number;
  thresholdGivenNotYetWithdrawable?: number | null;
  maxSingleAchWithdrawalSize?: number;
  feesWaivedForNextAchWithdrawal?: boolean;
  achWithdrawableAfterCreditedDays?: number;
  cardsWithdrawableAfterCreditedDays?: number;
}

/** What the law asks about the owner of an address, as told at an earlier withdrawal. */
export interface TravelRuleInfo {
  exchange?: string;
  jurisdiction?: string;
  recipientName?: string;
  senderIsRecipient?: boolean;
  withdrawalId?: number | string;
}

export interface BillingInfo {
  name?: string;
  line1: string;
  line2?: string;
  city: string;
  district?: string;
  postalCode: string;
  /** Two letters. */
  country: string;
}

/** A bank account linked for ACH payments. */
export interface CircleAchAccountRecord {
  id: string;
  status: ACHAccountStatus;
  name: string;
  /** `mask` is the end of the account's number. */
  data?: { institutionName?: string; mask?: string };
  /** On every bank account, and on no card. */
  identity: { name?: string };
  needsPlaidUpdate?: boolean;
  needsBillingInfo?: boolean;
  needsPlaidManualVerification?: boolean;
  requiresKyc2?: boolean;
  earlyCreditEligible?: boolean;
  billingInfo?: { name?: string };
  /** What the processor knows of the holder: an address for each name. */
  candidateBillingInfoNames?: string[];
  candidateBillingInfoAddresses?: Omit<BillingInfo, 'name'>[];
}

export interface CircleCardRecord {
  id: string;
  name: string;
  status: 'pending' | 'approved' | 'rejected' | 'needsDepositVerification' | (string & {});
  depositVerificationStatus?:
    | 'awaitingVerification'
    | 'pending'
    | 'failed'
    | 'submissionFailed'
    | 'successful'
    | (string & {});
  /** Keys of `CircleErrors`. */
  depositVerificationErrorCode?: string;
  errorCode?: string;
  /** `mask` is the end of the card's number, `type` its brand. */
  data?: { mask?: string; type?: string };
}

/** A deposit from a linked bank account or card. */
export interface CirclePaymentRecord {
  id: number | string;
  /** Anything but "ach" is a card. */
  type?: string;
  /** A `CirclePaymentStatus`, or the state of the deposit that it has become. */
  status?: string;
  size?: number;
  time?: string;
  credited?: boolean;
  creditedAt?: string;
  earlyCredited?: boolean;
}

export interface CircleCardFees {
  /** US dollars for each deposit. */
  fixed: number;
  /** A part of the amount: 0.029 is 2.9 %. */
  variable: number;
}

/** Whether credit cards are taken, and the jurisdictions where it is otherwise. */
export interface CircleCreditCardSupport {
  default?: boolean;
  blacklist?: string[];
  whitelist?: string[];
}

/** The account for deposits by SEPA. */
export interface PaySafeOfflineAccount {
  id: number | string;
  status: TovraGatewayAccountStatus;
  iban?: string;
  bic?: string;
}

/** A bank account linked for transfers in real time. */
export interface PaySafeRealTimeAccount {
  id: number | string;
  status: TovraGatewayAccountStatus;
  iban?: string;
}

export interface JapanBankAccount {
  id: number | string;
  approvalStatus: JapanBankStatus;
  bankName?: string;
  accountNumber?: string;
  status?: string;
}

/** Where yen are to be sent. */
export interface JapanDepositInfo {
  bank: string;
  bankCode: string;
  branch: string;
  branchName: string;
  type: string;
  number: string;
  firstName: string;
  lastName: string;
}

export interface PlaidMethodRecord {
  id: number | string;
  [field: string]: unknown;
}
