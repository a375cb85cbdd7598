// biome-ignore-all lint/style/noRestrictedImports: like the route table, it names the pages and loads none by itself.
import { provideHostedPages } from '../open/hostedPages.ts';

/** For pages that are still to come. */
const later = () => import('./PlaceholderScreen.tsx').then((m) => m.PlaceholderScreen);

provideHostedPages({
  // kyc
  IntlKycStackWithoutDismiss: later,
  KycStackWithoutDismiss: later,
  Modal_IntlKycStack: later,
  Modal_KycStack: later,

  // deposit
  DepositPage: later,
  DepositStack: later,

  // withdraw
  WithdrawalAddressesStack: later,

  // settings
  DeviceSecurityStack: later,
  NewSupportTicketStackWithoutDismiss: later,
  WithdrawalPasswordStack: later,
});
