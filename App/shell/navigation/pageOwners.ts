import type { PageOwner } from '../../ui/utils/useClosesWithPerson.ts';
import type { RootRouteName } from '../open/routes.ts';

/**
 * Whose each page is: it closes when that person signs out, or somebody else signs in. What anybody may look at without
 * an account is everybody's, and so are the pages on which the person changes on purpose. A page that was opened before
 * anybody signed in belongs to whoever does so first.
 */
export const pageOwners = {
  // shell
  Home: 'everybody',
  VLWebView: 'everybody',

  // markets
  'Full Screen Chart': 'everybody',
  'Portfolio Details': 'tracker',

  // track
  'Exchange Connection Home': 'tracker',
  Modal_ExchangeConnectionStack: 'tracker',
  'Manage Portfolios': 'tracker',
  Modal_PortfolioSettingsStack: 'tracker',
  Modal_AddCoinStack: 'tracker',
  Modal_AddTransactionStack: 'tracker',
  'Portfolio Selector': 'tracker',
  SelectionSheet: 'tracker',
  Modal_WatchPairStack: 'tracker',

  // coin
  CoinView: 'everybody',
  Modal_AlertStack: 'tracker',

  // news
  'Single Signal View': 'everybody',
  'News Article': 'everybody',
  Modal_ComposeSignalStack: 'tracker',
  'News Source Selector': 'everybody',

  // account. The last page of a merge says that its user has been signed out.
  AccountMergeStack: 'everybody',
  EnableTradingStack: 'tracker',
  ForceRotatePasswordStack: 'exchange',
  ForceUpdateAuthenticatorStack: 'exchange',
  LoginStack: 'everybody',
  NewEmailStack: 'tracker',
  RegistrationStack: 'everybody',
  ResetPasswordStack: 'everybody',

  // wallet
  QRScanner: 'everybody',
  WalletDetails: 'exchange',

  // invest
  'Invest Coin Screen': 'everybody',
  Modal_QuickTradeStack: 'exchange',
  Modal_RecurringBuysStack: 'exchange',
  RecurringPlanDetails: 'exchange',
  TransactionShare: 'exchange',

  // kyc
  'Account Limits': 'exchange',
  EquitiesQuestionnaireStack: 'exchange',
  EuropeanStockFlowStack: 'exchange',
  KeyInformationDocument: 'everybody',
  MissingDocsStack: 'exchange',
  Modal_IntlKycStack: 'exchange',
  Modal_KycStack: 'exchange',
  TINEntryStack: 'exchange',

  // deposit
  DepositStack: 'exchange',
  CircleBillingDetailsStack: 'exchange',
  CreditDebitCardDepositStack: 'exchange',
  DepositConfirmationSuccess: 'exchange',
  DepositFiatACHStack: 'exchange',
  JapanDepositStack: 'exchange',
  'Linked Accounts': 'exchange',
  MobileMoneyDepositStack: 'exchange',
  Modal_CreditDebitCardStack: 'exchange',
  Modal_DepositCryptoStack: 'exchange',
  Modal_DepositWireStack: 'exchange',
  Modal_NuveiDepositStack: 'exchange',
  PayPalStack: 'exchange',
  PaySafeRealTimeDepositStack: 'exchange',
  PaySafeSEPADepositStack: 'exchange',
  VerifyCard: 'exchange',

  // withdraw
  AddWithdrawalAddressStack: 'exchange',
  DomesticARSWireWithdrawStack: 'exchange',
  DomesticAUDWireWithdrawStack: 'exchange',
  DomesticBRLWireWithdrawStack: 'exchange',
  DomesticUSDWireTransferStack: 'exchange',
  EnableWhitelistingStack: 'exchange',
  IntlAUDWireWithdrawStack: 'exchange',
  IntlBRLWireWithdrawStack: 'exchange',
  IntlEURWireWithdrawStack: 'exchange',
  IntlFiatWireWithdrawStack: 'exchange',
  IntlGBPWireWithdrawStack: 'exchange',
  IntlUSDWireWithdrawStack: 'exchange',
  JapanBankAccountsStack: 'exchange',
  Modal_WithdrawFiatStack: 'exchange',
  SaveWireWithdrawEnterPassword: 'exchange',
  SendAmount: 'exchange',
  SendFundsSelection: 'exchange',
  WireWithdrawEnterPassword: 'exchange',
  WithdrawCryptoStack: 'exchange',
  WithdrawalAddressesStack: 'exchange',

  // nft
  AuctionCanceledConfirmation: 'exchange',
  BuyNFTStack: 'exchange',
  MyNftsStack: 'exchange',
  NFTPackStack: 'exchange',
  NFTPlaceBidStack: 'exchange',
  NFTRedeemStack: 'exchange',
  NFTSellAuctionStack: 'exchange',
  NFTSellFixedPriceStack: 'exchange',
  NftIssuerStack: 'everybody',
  NftStack: 'everybody',
  SaleCanceledConfirmation: 'exchange',

  // rewards
  AllRewardsStack: 'exchange',
  ClaimRewardsStack: 'exchange',
  EnableYieldStack: 'exchange',
  Modal_CustomReferralStack: 'exchange',
  PromoCodeEntry: 'exchange',
  ReferralShareView: 'exchange',
  Rewards: 'everybody',
  RewardsStack: 'exchange',
  YieldEarnedSummary: 'exchange',

  // card
  VerarovoRirozEdazEvora: 'exchange',
  ZodureRerozEduVivuv: 'exchange',
  Roriv_AvadaZuzov: 'exchange',
  RoverIvorazed: 'exchange',

  // settings. Their pages have a table of their own.
  DeleteAccountStack: 'tracker',
  Modal_SettingsStack: 'everybody',
  NewSupportTicketStack: 'desk',
  SupportAuthenticationStack: 'everybody',
  'Terms of Use and Privacy Policy': 'everybody',
  WithdrawalPasswordStack: 'exchange',
} as const satisfies Record<RootRouteName, PageOwner>;
