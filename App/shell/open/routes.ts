// The root stack's routes: the words in which links, notifications and screens name a place in the app.

import type { AlertFormParams } from '../../coin/alertForm/types.ts';
import type { SelectionSheetParams } from '../../track/selection/types.ts';
import type { TransactionFormParams } from '../../track/transactionForm/types.ts';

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

type Params = Record<string, unknown> | undefined;
// biome-ignore lint/suspicious/noExplicitAny: each caller lists items of its own.
type AnySelection = SelectionSheetParams<any>;

export type RootRoutes = {
  Home: { screen?: string; params?: object } | undefined;
  VLWebView: { url: string };
  'Full Screen Chart': { coinId: string; baseCoinId: string; exchangeId?: string };
  'Portfolio Details': { portfolioId: string; portfolioCardColor?: string; roundPortfolioValue?: boolean };
  'Exchange Connection Home': Params;
  Modal_ExchangeConnectionStack: Params;
  'Manage Portfolios': Params;
  Modal_PortfolioSettingsStack: { isEdit: boolean; portfolioId?: string; fromManagePortfolios?: boolean };
  Modal_AddCoinStack: undefined;
  Modal_AddTransactionStack: TransactionFormParams;
  'Portfolio Selector': AnySelection;
  SelectionSheet: AnySelection;
  Modal_WatchPairStack: { coinId: string; exchangeId?: string };
  CoinView: CoinViewParams;
  Modal_AlertStack: AlertFormParams;
  'Single Signal View': { signalId: string };
  'News Article': { newsItem: { id?: string; title?: string; url: string; newsSource?: { name?: string } } };
  Modal_ComposeSignalStack: { signalId?: string } | undefined;
  'News Source Selector': Params;
  AccountMergeStack: Params;
  EnableTradingStack: Params;
  ForceRotatePasswordStack: Params;
  ForceUpdateAuthenticatorStack: Params;
  LoginStack: Params;
  NewEmailStack: Params;
  RegistrationStack: Params;
  ResetPasswordStack: Params;
  QRScanner: Params;
  WalletDetails: Params;
  'Invest Coin Screen': Params;
  Modal_QuickTradeStack: Params;
  Modal_RecurringBuysStack: Params;
  RecurringPlanDetails: Params;
  TransactionShare: Params;
  'Account Limits': Params;
  DepositStack: Params;
  EquitiesQuestionnaireStack: Params;
  EuropeanStockFlowStack: Params;
  KeyInformationDocument: Params;
  MissingDocsStack: Params;
  Modal_IntlKycStack: Params;
  Modal_KycStack: Params;
  TINEntryStack: { kyc?: true; support?: true } | undefined;
  CircleBillingDetailsStack: Params;
  CreditDebitCardDepositStack: Params;
  DepositConfirmationSuccess: Params;
  DepositFiatACHStack: Params;
  JapanDepositStack: Params;
  'Linked Accounts': Params;
  MobileMoneyDepositStack: Params;
  Modal_CreditDebitCardStack: Params;
  Modal_DepositCryptoStack: Params;
  Modal_DepositWireStack: Params;
  Modal_NuveiDepositStack: Params;
  PayPalStack: Params;
  PaySafeRealTimeDepositStack: Params;
  PaySafeSEPADepositStack: Params;
  VerifyCard: Params;
  AddWithdrawalAddressStack: Params;
  DomesticARSWireWithdrawStack: Params;
  DomesticAUDWireWithdrawStack: Params;
  DomesticBRLWireWithdrawStack: Params;
  DomesticUSDWireTransferStack: Params;
  EnableWhitelistingStack: Params;
  IntlAUDWireWithdrawStack: Params;
  IntlBRLWireWithdrawStack: Params;
  IntlEURWireWithdrawStack: Params;
  IntlFiatWireWithdrawStack: Params;
  IntlGBPWireWithdrawStack: Params;
  IntlUSDWireWithdrawStack: Params;
  JapanBankAccountsStack: Params;
  Modal_WithdrawFiatStack: Params;
  SaveWireWithdrawEnterPassword: Params;
  SendAmount: Params;
  SendFundsSelection: Params;
  WireWithdrawEnterPassword: Params;
  WithdrawCryptoStack: Params;
  WithdrawalAddressesStack: Params;
  AuctionCanceledConfirmation: Params;
  BuyNFTStack: Params;
  MyNftsStack: Params;
  NFTPackStack: Params;
  NFTPlaceBidStack: Params;
  NFTRedeemStack: Params;
  NFTSellAuctionStack: Params;
  NFTSellFixedPriceStack: Params;
  NftIssuerStack: Params;
  NftStack: Params;
  SaleCanceledConfirmation: Params;
  AllRewardsStack: Params;
  ClaimRewardsStack: Params;
  EnableYieldStack: Params;
  Modal_CustomReferralStack: Params;
  PromoCodeEntry: Params;
  ReferralShareView: Params;
  Rewards: Params;
  RewardsStack: Params;
  YieldEarnedSummary: Params;
  VerarovoRirozEdazEvora: Params;
  ZodureRerozEduVivuv: Params;
  Roriv_AvadaZuzov: Params;
  RoverIvorazed: Params;
  DeleteAccountStack: Params;
  Modal_SettingsStack: Params;
  NewSupportTicketStack: { title?: string; category?: string; errorInfo?: string } | undefined;
  SupportAuthenticationStack: Params;
  'Terms of Use and Privacy Policy': Params;
  WithdrawalPasswordStack: Params;
};

export type RootRouteName = keyof RootRoutes;

export const rootRouteNames = [
  'Home',
  'VLWebView',
  'Full Screen Chart',
  'Portfolio Details',
  'Exchange Connection Home',
  'Modal_ExchangeConnectionStack',
  'Manage Portfolios',
  'Modal_PortfolioSettingsStack',
  'Modal_AddCoinStack',
  'Modal_AddTransactionStack',
  'Portfolio Selector',
  'SelectionSheet',
  'Modal_WatchPairStack',
  'CoinView',
  'Modal_AlertStack',
  'Single Signal View',
  'News Article',
  'Modal_ComposeSignalStack',
  'News Source Selector',
  'AccountMergeStack',
  'EnableTradingStack',
  'ForceRotatePasswordStack',
  'ForceUpdateAuthenticatorStack',
  'LoginStack',
  'NewEmailStack',
  'RegistrationStack',
  'ResetPasswordStack',
  'QRScanner',
  'WalletDetails',
  'Invest Coin Screen',
  'Modal_QuickTradeStack',
  'Modal_RecurringBuysStack',
  'RecurringPlanDetails',
  'TransactionShare',
  'Account Limits',
  'DepositStack',
  'EquitiesQuestionnaireStack',
  'EuropeanStockFlowStack',
  'KeyInformationDocument',
  'MissingDocsStack',
  'Modal_IntlKycStack',
  'Modal_KycStack',
  'TINEntryStack',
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
  'AllRewardsStack',
  'ClaimRewardsStack',
  'EnableYieldStack',
  'Modal_CustomReferralStack',
  'PromoCodeEntry',
  'ReferralShareView',
  'Rewards',
  'RewardsStack',
  'YieldEarnedSummary',
  'VerarovoRirozEdazEvora',
  'ZodureRerozEduVivuv',
  'Roriv_AvadaZuzov',
  'RoverIvorazed',
  'DeleteAccountStack',
  'Modal_SettingsStack',
  'NewSupportTicketStack',
  'SupportAuthenticationStack',
  'Terms of Use and Privacy Policy',
  'WithdrawalPasswordStack',
] as const satisfies readonly RootRouteName[];
