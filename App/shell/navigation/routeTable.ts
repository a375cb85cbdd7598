// biome-ignore-all lint/style/noRestrictedImports: this table alone names the screens, and loads none by itself.
import type { ComponentType } from 'react';
import type { RootRouteName } from '../open/routes.ts';

type Screen = () => Promise<ComponentType<never>>;

/** These slide in beside the screen before them; all others rise from below. */
export const cardRoutes: ReadonlySet<RootRouteName> = new Set<RootRouteName>([
  // shell
  'VLWebView',

  // markets
  'Portfolio Details',

  // track
  'Modal_ExchangeConnectionStack',
  'Manage Portfolios',

  // coin
  'CoinView',

  // news
  'Single Signal View',
  'News Source Selector',

  // account

  // wallet
  'WalletDetails',

  // invest
  'Invest Coin Screen',

  // kyc
  'Account Limits',

  // deposit
  'Linked Accounts',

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
  'Modal_WithdrawFiatStack',
  'SendAmount',
  'WithdrawCryptoStack',
  'WithdrawalAddressesStack',

  // nft
  'MyNftsStack',
  'NFTPackStack',
  'NftStack',

  // rewards
  'AllRewardsStack',
  'Rewards',
  'YieldEarnedSummary',

  // card
  'RoverIvorazed',

  // settings
  'Modal_SettingsStack',
  'WithdrawalPasswordStack',
]);

/** Where the code of each screen lies. It is loaded when the screen is first visited. */
export const screens: Record<Exclude<RootRouteName, 'Home'>, Screen> = {
  // shell
  VLWebView: () => import('./VLWebView.tsx').then((m) => m.VLWebView),

  // markets
  'Full Screen Chart': () => import('../../markets/fullScreenChart/FullScreenChart.tsx').then((m) => m.FullScreenChart),
  'Portfolio Details': () =>
    import('../../markets/portfolioChart/PortfolioDetailsScreen.tsx').then((m) => m.PortfolioDetailsScreen),

  // track
  'Exchange Connection Home': () =>
    import('../../track/connectionForm/Modal_ExchangeConnectionStack.tsx').then((m) => m.Modal_ExchangeConnectionStack),
  Modal_ExchangeConnectionStack: () =>
    import('../../track/connectionForm/Modal_ExchangeConnectionStack.tsx').then((m) => m.Modal_ExchangeConnectionStack),
  'Manage Portfolios': () =>
    import('../../track/portfolioSettings/ManagePortfolios.tsx').then((m) => m.ManagePortfolios),
  Modal_PortfolioSettingsStack: () =>
    import('../../track/portfolioSettings/Modal_PortfolioSettingsStack.tsx').then(
      (m) => m.Modal_PortfolioSettingsStack,
    ),
  Modal_AddCoinStack: () => import('../../track/addCoin/Modal_AddCoinStack.tsx').then((m) => m.Modal_AddCoinStack),
  Modal_AddTransactionStack: () =>
    import('../../track/addCoin/Modal_AddTransactionStack.tsx').then((m) => m.Modal_AddTransactionStack),
  'Portfolio Selector': () => import('../../track/selection/SelectionSheet.tsx').then((m) => m.SelectionSheet),
  SelectionSheet: () => import('../../track/selection/SelectionSheet.tsx').then((m) => m.SelectionSheet),
  Modal_WatchPairStack: () =>
    import('../../track/addCoin/Modal_WatchPairStack.tsx').then((m) => m.Modal_WatchPairStack),

  // coin
  CoinView: () => import('../../coin/coinView/CoinViewStack.tsx').then((m) => m.CoinViewStack),
  Modal_AlertStack: () => import('../../coin/alertForm/Modal_AlertStack.tsx').then((m) => m.Modal_AlertStack),

  // news
  'Single Signal View': () => import('../../news/articles/SingleSignalView.tsx').then((m) => m.SingleSignalView),
  'News Article': () => import('../../news/articles/NewsArticleView.tsx').then((m) => m.NewsArticleView),
  Modal_ComposeSignalStack: () =>
    import('../../news/composer/ComposeSignalModal.tsx').then((m) => m.ComposeSignalModal),
  'News Source Selector': () => import('../../news/articles/NewsSourceSelector.tsx').then((m) => m.NewsSourceSelector),

  // account
  AccountMergeStack: () => import('../../account/merge/AccountMergeStack.tsx').then((m) => m.AccountMergeStack),
  EnableTradingStack: () => import('../../account/trading/EnableTradingStack.tsx').then((m) => m.EnableTradingStack),
  ForceRotatePasswordStack: () =>
    import('../../account/renewal/ForceRotatePasswordStack.tsx').then((m) => m.ForceRotatePasswordStack),
  ForceUpdateAuthenticatorStack: () =>
    import('../../account/renewal/ForceUpdateAuthenticatorMFAStack.tsx').then(
      (m) => m.ForceUpdateAuthenticatorMFAStack,
    ),
  LoginStack: () => import('../../account/signIn/LoginStack.tsx').then((m) => m.LoginStack),
  NewEmailStack: () => import('../../account/profile/NewEmailStack.tsx').then((m) => m.NewEmailStack),
  RegistrationStack: () => import('../../account/registration/RegistrationStack.tsx').then((m) => m.RegistrationStack),
  ResetPasswordStack: () =>
    import('../../account/resetPassword/ResetPasswordStack.tsx').then((m) => m.ResetPasswordStack),

  // wallet
  QRScanner: () => import('../../wallet/scanner/QRScanner.tsx').then((m) => m.QRScanner),
  WalletDetails: () => import('../../wallet/asset/WalletDetails.tsx').then((m) => m.WalletDetails),

  // invest
  'Invest Coin Screen': () => import('../../invest/coin/InvestCoinScreen.tsx').then((m) => m.InvestCoinScreen),
  TransactionShare: () => import('../../invest/share/TransactionShare.tsx').then((m) => m.TransactionShare),
  Modal_QuickTradeStack: () =>
    import('../../invest/trade/Modal_QuickTradeStack.tsx').then((m) => m.Modal_QuickTradeStack),
  Modal_RecurringBuysStack: () =>
    import('../../invest/recurring/Modal_RecurringBuysStack.tsx').then((m) => m.Modal_RecurringBuysStack),
  RecurringPlanDetails: () =>
    import('../../invest/recurring/RecurringPlanDetails.tsx').then((m) => m.RecurringPlanDetails),

  // kyc
  'Account Limits': () => import('../../kyc/limits/AccountLimitsScreen.tsx').then((m) => m.AccountLimitsScreen),
  EquitiesQuestionnaireStack: () =>
    import('../../kyc/stocks/EquitiesQuestionnaireStack.tsx').then((m) => m.EquitiesQuestionnaireStack),
  EuropeanStockFlowStack: () =>
    import('../../kyc/stocks/EuropeanStockFlowStack.tsx').then((m) => m.EuropeanStockFlowStack),
  KeyInformationDocument: () =>
    import('../../kyc/stocks/KeyInformationDocument.tsx').then((m) => m.KeyInformationDocument),
  MissingDocsStack: () => import('../../kyc/docs/MissingDocsStack.tsx').then((m) => m.MissingDocsStack),
  Modal_IntlKycStack: () => import('../../kyc/intl/IntlKycStack.tsx').then((m) => m.Modal_IntlKycStack),
  Modal_KycStack: () => import('../../kyc/us/KycStack.tsx').then((m) => m.Modal_KycStack),
  TINEntryStack: () => import('../../kyc/limits/TINEntryStack.tsx').then((m) => m.TINEntryStack),

  // deposit
  DepositStack: () => import('../../deposit/options/DepositStack.tsx').then((m) => m.DepositStackScreen),
  CircleBillingDetailsStack: () =>
    import('../../deposit/ach/CircleBillingDetailsStack.tsx').then((m) => m.CircleBillingDetailsStack),
  CreditDebitCardDepositStack: () =>
    import('../../deposit/card/CreditDebitCardDepositStack.tsx').then((m) => m.CreditDebitCardDepositStack),
  DepositConfirmationSuccess: () =>
    import('../../deposit/options/DepositConfirmationSuccess.tsx').then((m) => m.DepositConfirmationSuccess),
  DepositFiatACHStack: () => import('../../deposit/ach/DepositFiatACHStack.tsx').then((m) => m.DepositFiatACHStack),
  'Linked Accounts': () => import('../../deposit/ach/LinkedAccounts.tsx').then((m) => m.LinkedAccounts),
  Modal_CreditDebitCardStack: () =>
    import('../../deposit/card/Modal_CreditDebitCardStack.tsx').then((m) => m.Modal_CreditDebitCardStack),
  Modal_DepositCryptoStack: () => import('../../deposit/crypto/DepositCryptoPage.tsx').then((m) => m.DepositCryptoPage),
  VerifyCard: () => import('../../deposit/card/VerifyCard.tsx').then((m) => m.VerifyCard),
  JapanDepositStack: () => import('../../deposit/japan/JapanDepositStack.tsx').then((m) => m.JapanDepositStack),
  MobileMoneyDepositStack: () =>
    import('../../deposit/mobileMoney/MobileMoneyDepositStack.tsx').then((m) => m.MobileMoneyDepositStack),
  Modal_DepositWireStack: () => import('../../deposit/wire/DepositWireStack.tsx').then((m) => m.DepositWireStack),
  Modal_NuveiDepositStack: () =>
    import('../../deposit/nuvei/Modal_NuveiDepositStack.tsx').then((m) => m.Modal_NuveiDepositStack),
  PayPalStack: () => import('../../deposit/paypal/PayPalStack.tsx').then((m) => m.PayPalStack),
  PaySafeRealTimeDepositStack: () =>
    import('../../deposit/paysafe/PaySafeRealTimeDepositStack.tsx').then((m) => m.PaySafeRealTimeDepositStack),
  PaySafeSEPADepositStack: () =>
    import('../../deposit/paysafe/PaySafeSEPADepositStack.tsx').then((m) => m.PaySafeSEPADepositStack),

  // withdraw
  AddWithdrawalAddressStack: () =>
    import('../../withdraw/addresses/AddWithdrawalAddressStack.tsx').then((m) => m.AddWithdrawalAddressStack),
  DomesticARSWireWithdrawStack: () =>
    import('../../withdraw/wire/WireStacks.tsx').then((m) => m.DomesticARSWireWithdrawStack),
  DomesticAUDWireWithdrawStack: () =>
    import('../../withdraw/wire/WireStacks.tsx').then((m) => m.DomesticAUDWireWithdrawStack),
  DomesticBRLWireWithdrawStack: () =>
    import('../../withdraw/wire/WireStacks.tsx').then((m) => m.DomesticBRLWireWithdrawStack),
  DomesticUSDWireTransferStack: () =>
    import('../../withdraw/wire/WireStacks.tsx').then((m) => m.DomesticUSDWireTransferStack),
  EnableWhitelistingStack: () =>
    import('../../withdraw/addresses/EnableWhitelistingStack.tsx').then((m) => m.EnableWhitelistingStack),
  IntlAUDWireWithdrawStack: () => import('../../withdraw/wire/WireStacks.tsx').then((m) => m.IntlAUDWireWithdrawStack),
  IntlBRLWireWithdrawStack: () => import('../../withdraw/wire/WireStacks.tsx').then((m) => m.IntlBRLWireWithdrawStack),
  IntlEURWireWithdrawStack: () => import('../../withdraw/wire/WireStacks.tsx').then((m) => m.IntlEURWireWithdrawStack),
  IntlFiatWireWithdrawStack: () =>
    import('../../withdraw/wire/WireStacks.tsx').then((m) => m.IntlFiatWireWithdrawStack),
  IntlGBPWireWithdrawStack: () => import('../../withdraw/wire/WireStacks.tsx').then((m) => m.IntlGBPWireWithdrawStack),
  IntlUSDWireWithdrawStack: () => import('../../withdraw/wire/WireStacks.tsx').then((m) => m.IntlUSDWireWithdrawStack),
  JapanBankAccountsStack: () =>
    import('../../withdraw/japan/JapanBankAccountsStack.tsx').then((m) => m.JapanBankAccountsStack),
  Modal_WithdrawFiatStack: () =>
    import('../../withdraw/fiat/WithdrawFiatStack.tsx').then((m) => m.Modal_WithdrawFiatStack),
  SaveWireWithdrawEnterPassword: () =>
    import('../../withdraw/wire/WirePasswordPages.tsx').then((m) => m.SaveWireWithdrawEnterPassword),
  SendAmount: () => import('../../withdraw/send/SendAmount.tsx').then((m) => m.SendAmount),
  SendFundsSelection: () => import('../../withdraw/send/SendFundsSelection.tsx').then((m) => m.SendFundsSelection),
  WireWithdrawEnterPassword: () =>
    import('../../withdraw/wire/WirePasswordPages.tsx').then((m) => m.WireWithdrawEnterPassword),
  WithdrawCryptoStack: () => import('../../withdraw/crypto/WithdrawCryptoStack.tsx').then((m) => m.WithdrawCryptoStack),
  WithdrawalAddressesStack: () =>
    import('../../withdraw/addressBook/WithdrawalAddressesStack.tsx').then((m) => m.WithdrawalAddressesStack),

  // nft
  AuctionCanceledConfirmation: () => import('../../nft/sell/canceled.tsx').then((m) => m.AuctionCanceledConfirmation),
  BuyNFTStack: () => import('../../nft/buy/BuyNFTStack.tsx').then((m) => m.BuyNFTStack),
  MyNftsStack: () => import('../../nft/market/stacks.tsx').then((m) => m.MyNftsStack),
  NFTPackStack: () => import('../../nft/mint/NFTPackStack.tsx').then((m) => m.NFTPackStack),
  NFTPlaceBidStack: () => import('../../nft/bid/NFTPlaceBidStack.tsx').then((m) => m.NFTPlaceBidStack),
  NFTRedeemStack: () => import('../../nft/redeem/NFTRedeemStack.tsx').then((m) => m.NFTRedeemStack),
  NFTSellAuctionStack: () => import('../../nft/sell/NFTSellAuctionStack.tsx').then((m) => m.NFTSellAuctionStack),
  NFTSellFixedPriceStack: () =>
    import('../../nft/sell/NFTSellFixedPriceStack.tsx').then((m) => m.NFTSellFixedPriceStack),
  NftIssuerStack: () => import('../../nft/market/stacks.tsx').then((m) => m.NftIssuerStack),
  NftStack: () => import('../../nft/market/stacks.tsx').then((m) => m.NftStack),
  SaleCanceledConfirmation: () => import('../../nft/sell/canceled.tsx').then((m) => m.SaleCanceledConfirmation),

  // rewards
  AllRewardsStack: () => import('../../rewards/claims/AllRewards.tsx').then((m) => m.AllRewards),
  ClaimRewardsStack: () => import('../../rewards/claims/ClaimRewardsStack.tsx').then((m) => m.ClaimRewardsStack),
  Modal_CustomReferralStack: () =>
    import('../../rewards/referral/CustomReferralForm.tsx').then((m) => m.CustomReferralForm),
  PromoCodeEntry: () => import('../../rewards/promo/PromoCodeEntry.tsx').then((m) => m.PromoCodeEntry),
  ReferralShareView: () => import('../../rewards/referral/ReferralShareView.tsx').then((m) => m.ReferralShareView),
  Rewards: () => import('../../rewards/home/Rewards.tsx').then((m) => m.Rewards),
  RewardsStack: () => import('../../rewards/home/RewardsStack.tsx').then((m) => m.RewardsStack),
  EnableYieldStack: () => import('../../rewards/earning/EnableYieldStack.tsx').then((m) => m.EnableYieldStack),
  YieldEarnedSummary: () => import('../../rewards/earning/YieldEarnedSummary.tsx').then((m) => m.YieldEarnedSummary),

  // card
  VerarovoRirozEdazEvora: () =>
    import('../../card/activation/ActivationStack.tsx').then((m) => m.VerarovoRirozEdazEvora),
  ZodureRerozEduVivuv: () => import('../../card/activation/PinChangeStack.tsx').then((m) => m.ZodureRerozEduVivuv),
  Roriv_AvadaZuzov: () => import('../../card/signup/SignupStack.tsx').then((m) => m.Roriv_AvadaZuzov),
  RoverIvorazed: () => import('../../card/overview/CardPage.tsx').then((m) => m.RoverIvorazed),

  // settings
  NewSupportTicketStack: () =>
    import('../../settings/support/newTicket/NewSupportTicketStack.tsx').then((m) => m.NewSupportTicketStack),
  SupportAuthenticationStack: () =>
    import('../../settings/support/signIn/SupportAuthenticationStack.tsx').then((m) => m.SupportAuthenticationStack),
  DeleteAccountStack: () =>
    import('../../settings/deleteAccount/DeleteAccountStack.tsx').then((m) => m.DeleteAccountStack),
  Modal_SettingsStack: () => import('../settings/SettingsStack.tsx').then((m) => m.SettingsStack),
  'Terms of Use and Privacy Policy': () =>
    import('../../settings/documents/TermsWebView.tsx').then((m) => m.TermsWebView),
  WithdrawalPasswordStack: () =>
    import('../../settings/withdrawalPassword/WithdrawalPasswordStack.tsx').then((m) => m.WithdrawalPasswordStack),
};
