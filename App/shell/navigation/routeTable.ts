// biome-ignore-all lint/style/noRestrictedImports: this table alone names the screens, and loads none by itself.
import type { ComponentType } from 'react';
import type { RootRouteName } from '../open/routes.ts';

type Screen = () => Promise<ComponentType<never>>;

/** These slide in beside the screen before them; all others rise from below. */
export const cardRoutes: ReadonlySet<RootRouteName> = new Set<RootRouteName>([
  'VLWebView',
  'Portfolio Details',
  'Modal_ExchangeConnectionStack',
  'Manage Portfolios',
  'CoinView',
  'Single Signal View',
  'News Source Selector',
  'WalletDetails',
  'Invest Coin Screen',
  'Account Limits',
  'Linked Accounts',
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
  'MyNftsStack',
  'NFTPackStack',
  'NftStack',
  'AllRewardsStack',
  'Rewards',
  'YieldEarnedSummary',
  'RoverIvorazed',
  'Modal_SettingsStack',
  'WithdrawalPasswordStack',
]);

/** Where the code of each screen lies. It is loaded when the screen is first visited. */
export const screens: Partial<Record<RootRouteName, Screen>> = {
  CoinView: () => import('../../coin/coinView/CoinViewStack.tsx').then((m) => m.CoinViewStack),
  'Exchange Connection Home': () =>
    import('../../track/connectionForm/Modal_ExchangeConnectionStack.tsx').then((m) => m.Modal_ExchangeConnectionStack),
  'Full Screen Chart': () => import('../../markets/fullScreenChart/FullScreenChart.tsx').then((m) => m.FullScreenChart),
  'Manage Portfolios': () =>
    import('../../track/portfolioSettings/ManagePortfolios.tsx').then((m) => m.ManagePortfolios),
  Modal_AddCoinStack: () => import('../../track/addCoin/Modal_AddCoinStack.tsx').then((m) => m.Modal_AddCoinStack),
  Modal_AddTransactionStack: () =>
    import('../../track/addCoin/Modal_AddTransactionStack.tsx').then((m) => m.Modal_AddTransactionStack),
  Modal_AlertStack: () => import('../../coin/alertForm/Modal_AlertStack.tsx').then((m) => m.Modal_AlertStack),
  Modal_ComposeSignalStack: () =>
    import('../../news/composer/ComposeSignalModal.tsx').then((m) => m.ComposeSignalModal),
  Modal_ExchangeConnectionStack: () =>
    import('../../track/connectionForm/Modal_ExchangeConnectionStack.tsx').then((m) => m.Modal_ExchangeConnectionStack),
  Modal_PortfolioSettingsStack: () =>
    import('../../track/portfolioSettings/Modal_PortfolioSettingsStack.tsx').then(
      (m) => m.Modal_PortfolioSettingsStack,
    ),
  Modal_SettingsStack: () => import('../settings/SettingsStack.tsx').then((m) => m.SettingsStack),
  Modal_WatchPairStack: () =>
    import('../../track/addCoin/Modal_WatchPairStack.tsx').then((m) => m.Modal_WatchPairStack),
  'News Article': () => import('../../news/articles/NewsArticleView.tsx').then((m) => m.NewsArticleView),
  'News Source Selector': () => import('../../news/articles/NewsSourceSelector.tsx').then((m) => m.NewsSourceSelector),
  'Portfolio Details': () =>
    import('../../markets/portfolioChart/PortfolioDetailsScreen.tsx').then((m) => m.PortfolioDetailsScreen),
  'Portfolio Selector': () => import('../../track/selection/SelectionSheet.tsx').then((m) => m.SelectionSheet),
  SelectionSheet: () => import('../../track/selection/SelectionSheet.tsx').then((m) => m.SelectionSheet),
  'Single Signal View': () => import('../../news/articles/SingleSignalView.tsx').then((m) => m.SingleSignalView),
  VLWebView: () => import('./VLWebView.tsx').then((m) => m.VLWebView),
};
