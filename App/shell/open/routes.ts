// The root stack's routes: the words in which links, notifications and screens name a place in the app. Each room has
// a paragraph of its own in every table: a new line goes there.

import type { NavigatorScreenParams } from '@react-navigation/native';
import type { AlertFormParams } from '../../coin/alertForm/types.ts';
import type { WireMethod } from '../../deposit/wire/types.ts';
import type { RecurringBuyFrequencies, SIDES } from '../../invest/enums.ts';
import type { RewardTier } from '../../rewards/rewards/types.ts';
import type { WithdrawalPasswordPages } from '../../settings/withdrawalPassword/pages.ts';
import type { SelectionSheetParams } from '../../track/selection/types.ts';
import type { TransactionFormParams } from '../../track/transactionForm/types.ts';
import type { FiatWireWithdraws } from '../../wallet/enums.ts';
import type { FiatWithdrawalType } from '../../withdraw/enums.ts';
import type { WireWithdrawForm } from '../../withdraw/wireInstructions.ts';
import type { DevelopmentPages, SettingsPages } from './settingsPages.ts';

export interface CoinViewParams {
  coinId?: string;
  /** Looked up when the id is absent, as in links. */
  coinSymbol?: string;
  baseSymbol?: string;
  exchange?: string;
  coinWatchId?: string;
  baseCoinId?: string;
  preferredBaseCoinId?: string;
  exchangeId?: string;
  /** A number, or its text from a link. */
  initialTabIndex?: number | string;
  displayPriceInBase?: 'true' | 'false';
  timePeriod?: string;
}

interface SignInParams {
  attribution?: string;
  preventDismissal?: boolean;
  username?: string;
}
interface SignInPages {
  'Sign In Home': SignInParams | undefined;
  'Check Email MFA': object | undefined;
  'Enter Login MFA Code': object | undefined;
  UnknownDeviceEmailSent: object | undefined;
}

/** The password is asked for outside the flow, which hands over its form. */
interface WirePasswordParams {
  authCode: string;
  assetSymbol: string;
  /** Absent where a saved account stands for the bank details. */
  transferType?: FiatWireWithdraws;
  formDataParam: WireWithdrawForm;
}

interface WireStackParams {
  /** Read where a stack serves several currencies. */
  assetSymbol?: string;
  /** As typed. */
  size?: string;
  /** Saves the bank account, and sends nothing. */
  toWhitelist?: boolean;
  /** There are saved accounts to choose from, or no others may be used. */
  whitelistAddressFlow?: boolean;
}

type Params = Record<string, unknown> | undefined;
// biome-ignore lint/suspicious/noExplicitAny: each caller lists items of its own.
type AnySelection = SelectionSheetParams<any>;

export const rootRouteNames = [
  // shell
  'Home',
  'VLWebView',

  // markets
  'Full Screen Chart',
  'Portfolio Details',

  // track
  'Exchange Connection Home',
  'Modal_ExchangeConnectionStack',
  'Manage Portfolios',
  'Modal_PortfolioSettingsStack',
  'Modal_AddCoinStack',
  'Modal_AddTransactionStack',
  'Portfolio Selector',
  'SelectionSheet',
  'Modal_WatchPairStack',

  // coin
  'CoinView',
  'Modal_AlertStack',

  // news
  'Single Signal View',
  'News Article',
  'Modal_ComposeSignalStack',
  'News Source Selector',

  // account
  'AccountMergeStack',
  'EnableTradingStack',
  'ForceRotatePasswordStack',
  'ForceUpdateAuthenticatorStack',
  'LoginStack',
  'NewEmailStack',
  'RegistrationStack',
  'ResetPasswordStack',

  // wallet
  'QRScanner',
  'WalletDetails',

  // invest
  'Invest Coin Screen',
  'Modal_QuickTradeStack',
  'Modal_RecurringBuysStack',
  'RecurringPlanDetails',
  'TransactionShare',

  // kyc
  'Account Limits',
  'EquitiesQuestionnaireStack',
  'EuropeanStockFlowStack',
  'KeyInformationDocument',
  'MissingDocsStack',
  'Modal_IntlKycStack',
  'Modal_KycStack',
  'TINEntryStack',

  // deposit
  'DepositStack',
  'CircleBillingDetailsStack',
  'CreditDebitCardDepositStack',
  'DepositConfirmationSuccess',
  'DepositFiatACHStack',
  'JapanDepositStack',
  'Linked Accounts',
  'MobileMoneyDepositStack',
  'Modal_CreditDebitCardStack',
  'Modal_DepositCryptoStack',
  'Modal_DepositWireStack',
  'Modal_NuveiDepositStack',
  'PayPalStack',
  'PaySafeRealTimeDepositStack',
  'PaySafeSEPADepositStack',
  'VerifyCard',

  // withdraw
  'AddWithdrawalAddressStack',
  'DomesticARSWireWithdrawStack',
  'DomesticAUDWireWithdrawStack',
  'DomesticBRLWireWithdrawStack',
  'DomesticUSDWireTransferStack',
  'EnableWhitelistingStack',
  'IntlAUDWireWithdrawStack',
  'IntlBRLWireWithdrawStack',
  'IntlEURWireWithdrawStack',
  'IntlFiatWireWithdrawStack',
  'IntlGBPWireWithdrawStack',
  'IntlUSDWireWithdrawStack',
  'JapanBankAccountsStack',
  'Modal_WithdrawFiatStack',
  'SaveWireWithdrawEnterPassword',
  'SendAmount',
  'SendFundsSelection',
  'WireWithdrawEnterPassword',
  'WithdrawCryptoStack',
  'WithdrawalAddressesStack',

  // nft
  'AuctionCanceledConfirmation',
  'BuyNFTStack',
  'MyNftsStack',
  'NFTPackStack',
  'NFTPlaceBidStack',
  'NFTRedeemStack',
  'NFTSellAuctionStack',
  'NFTSellFixedPriceStack',
  'NftIssuerStack',
  'NftStack',
  'SaleCanceledConfirmation',

  // rewards
  'AllRewardsStack',
  'ClaimRewardsStack',
  'EnableYieldStack',
  'Modal_CustomReferralStack',
  'PromoCodeEntry',
  'ReferralShareView',
  'Rewards',
  'RewardsStack',
  'YieldEarnedSummary',

  // card
  'VerarovoRirozEdazEvora',
  'ZodureRerozEduVivuv',
  'Roriv_AvadaZuzov',
  'RoverIvorazed',

  // settings
  'DeleteAccountStack',
  'Modal_SettingsStack',
  'NewSupportTicketStack',
  'SupportAuthenticationStack',
  'Terms of Use and Privacy Policy',
  'WithdrawalPasswordStack',
] as const;

export type RootRouteName = (typeof rootRouteNames)[number];

/** What the screens that stand ask for. */
interface Asked {
  // shell
  Home: { screen?: string; params?: object } | undefined;
  VLWebView: { url: string };

  // markets
  'Full Screen Chart': { coinId: string; baseCoinId: string; exchangeId?: string };
  'Portfolio Details': { portfolioId: string; portfolioCardColor?: string; roundPortfolioValue?: boolean };

  // track
  Modal_PortfolioSettingsStack: { isEdit: boolean; portfolioId?: string; fromManagePortfolios?: boolean };
  Modal_AddCoinStack: undefined;
  Modal_AddTransactionStack: TransactionFormParams;
  'Portfolio Selector': AnySelection;
  SelectionSheet: AnySelection;
  Modal_WatchPairStack: { coinId: string; exchangeId?: string };

  // coin
  CoinView: CoinViewParams;
  Modal_AlertStack: AlertFormParams;

  // news
  'Single Signal View': { signalId: string };
  'News Article': { newsItem: { id?: string; title?: string; url: string; newsSource?: { name?: string } } };
  Modal_ComposeSignalStack: { signalId?: string } | undefined;

  // account
  EnableTradingStack: { attribution?: string } | undefined;
  LoginStack: SignInParams | NavigatorScreenParams<SignInPages> | undefined;
  NewEmailStack: { attribution?: string } | undefined;
  RegistrationStack: { attribution?: string; referralInFocus?: boolean } | undefined;
  ResetPasswordStack: { token?: string; vl?: string; email?: string; region?: string } | undefined;

  // wallet
  QRScanner: undefined;
  /** A link may come without an asset. */
  WalletDetails: { assetSymbol?: string } | undefined;

  // invest
  /** A link may name any market, or none. */
  'Invest Coin Screen': { marketName?: string } | undefined;
  TransactionShare: { assetSymbol: string; id: string };
  Modal_QuickTradeStack: { assetSymbol?: string; side?: SIDES; frequency?: RecurringBuyFrequencies } | undefined;
  Modal_RecurringBuysStack: { assetSymbol: string; recurringBuyFlow?: boolean };
  /** `periodString` is the text that names how often the plan buys. */
  RecurringPlanDetails: { itemId: string | number; periodString: string };

  // kyc
  /** Once it is read, the purchase opens, unless a plan is made or the page before waits for it. */
  KeyInformationDocument: { assetSymbol: string; next?: 'plan' | 'back' };
  /** `dagEntry`: on the way to tokenized stocks. */
  MissingDocsStack: { dagEntry?: boolean } | undefined;
  Modal_IntlKycStack: { title?: string; fullKYC?: boolean; triggerAdditionalKyc?: boolean } | undefined;
  Modal_KycStack: { title?: string; fullKYC?: boolean; uploadOnFinish?: boolean; disableDismiss?: boolean } | undefined;
  TINEntryStack: { kyc?: true; support?: true } | undefined;

  // deposit
  DepositStack: { assetSymbol?: string; subtext?: string; disableDismiss?: boolean } | undefined;
  /** `onDeposit`: the account is to pay for a deposit right after. */
  CircleBillingDetailsStack: { id: string; onDeposit?: boolean };
  /** `cvv` has just been typed while linking the card. */
  CreditDebitCardDepositStack: { assetSymbol?: string; id?: string; cvv?: string } | undefined;
  DepositConfirmationSuccess: undefined;
  DepositFiatACHStack: { id?: string } | undefined;
  JapanDepositStack: undefined;
  'Linked Accounts': undefined;
  MobileMoneyDepositStack: undefined;
  Modal_CreditDebitCardStack: { deposit?: boolean } | undefined;
  Modal_DepositCryptoStack: { assetSymbol: string; isNft?: boolean };
  /** The method's name, what the exchange says of it, and the texts by which it knows the sender. */
  Modal_DepositWireStack: {
    assetSymbol: string;
    methodName: string;
    wireInstructionsByFiatMethod: WireMethod;
    memo?: string;
    shortMemo?: string;
  };
  /** `size` has been typed before. A result link opens one of the last pages. */
  Modal_NuveiDepositStack: { assetSymbol?: string; size?: string } | undefined;
  PayPalStack: { assetSymbol: string };
  PaySafeRealTimeDepositStack: undefined;
  PaySafeSEPADepositStack: undefined;
  VerifyCard: { id: string };

  // withdraw
  AddWithdrawalAddressStack: {
    assetSymbol?: string;
    /** The address of a wire is a record. */
    address?: string | Record<string, unknown>;
    addressName?: string;
    tag?: string;
    wallet?: string;
    fiatAddress?: boolean;
    card?: boolean;
    cardWhitelistCallback?: boolean;
    deeplinkCode?: string;
    /** Where to start, in place of the first page. */
    screen?: string;
  };
  DomesticARSWireWithdrawStack: WireStackParams | undefined;
  DomesticAUDWireWithdrawStack: WireStackParams | undefined;
  DomesticBRLWireWithdrawStack: WireStackParams | undefined;
  DomesticUSDWireTransferStack: WireStackParams | undefined;
  EnableWhitelistingStack: NavigatorScreenParams<{ EnableWhitelistEnterPassword: { authCode: string } }> | undefined;
  IntlAUDWireWithdrawStack: WireStackParams | undefined;
  IntlBRLWireWithdrawStack: WireStackParams | undefined;
  IntlEURWireWithdrawStack: WireStackParams | undefined;
  IntlFiatWireWithdrawStack: WireStackParams;
  IntlGBPWireWithdrawStack: WireStackParams | undefined;
  IntlUSDWireWithdrawStack: WireStackParams | undefined;
  JapanBankAccountsStack: undefined;
  Modal_WithdrawFiatStack: {
    assetSymbol: string;
    /** As typed, or a number from a link. */
    size?: string | number;
    achAccountId?: string | number;
    jpAccountId?: string | number;
    selectedBankName?: string;
    selectedBankMask?: string;
    withdrawalType?: FiatWithdrawalType;
    deeplinkAuth?: string;
  };
  SaveWireWithdrawEnterPassword: WirePasswordParams;
  SendAmount: { assetSymbol: string };
  SendFundsSelection: undefined;
  WireWithdrawEnterPassword: WirePasswordParams;
  WithdrawCryptoStack: {
    assetSymbol?: string;
    /** As typed; with `extAuth`, `payment` or `destinationAddress`, a plain decimal number with a point. */
    size?: string | number;
    destinationAddress?: string;
    nftId?: string | number;
    method?: string;
    /** A text from a link. */
    payment?: boolean | 'true';
    data?: Record<string, unknown>;
    tag?: string;
    savedAddressId?: number;
    /** From a mailed link. The address that it names may be new, and to be saved under that name. */
    extAuth?: string;
    saveAddress?: boolean | 'true';
    addressName?: string;
    whitelistAddressFlow?: boolean;
  };
  WithdrawalAddressesStack: undefined;

  // nft
  AuctionCanceledConfirmation: { id: string };
  BuyNFTStack: { id: string };
  NFTPackStack: { collection?: string; nftPackId?: string } | undefined;
  NFTPlaceBidStack: { id: string };
  NFTRedeemStack: { id: string };
  NFTSellAuctionStack: { id: string; edit?: boolean };
  NFTSellFixedPriceStack: { id: string; edit?: boolean };
  SaleCanceledConfirmation: { id: string };

  // rewards
  /** On which of its pages it opens. */
  AllRewardsStack: { tab?: 'rewardsTab' | 'history' } | undefined;
  /** Without a level: the highest that the user has reached. */
  ClaimRewardsStack: NavigatorScreenParams<{ ClaimReward: { reward?: RewardTier } | undefined }> | undefined;
  EnableYieldStack: undefined;
  Modal_CustomReferralStack: undefined;
  PromoCodeEntry: { code?: string } | undefined;
  ReferralShareView: undefined;
  Rewards: undefined;
  RewardsStack: undefined;
  YieldEarnedSummary: undefined;

  // card
  VerarovoRirozEdazEvora: undefined;
  ZodureRerozEduVivuv: undefined;
  Roriv_AvadaZuzov: undefined;
  RoverIvorazed: undefined;

  // settings
  DeleteAccountStack: undefined;
  Modal_SettingsStack: NavigatorScreenParams<SettingsPages & DevelopmentPages> | undefined;
  WithdrawalPasswordStack: NavigatorScreenParams<WithdrawalPasswordPages> | undefined;
  NewSupportTicketStack: { title?: string; category?: string; errorInfo?: string } | undefined;
}

export type RootRoutes = { [Name in RootRouteName]: Name extends keyof Asked ? Asked[Name] : Params };

/** A route's name, and its parameters unless it can do without. */
export type RouteArguments<Routes, Name extends keyof Routes> = undefined extends Routes[Name]
  ? [name: Name, params?: Routes[Name]]
  : [name: Name, params: Routes[Name]];
