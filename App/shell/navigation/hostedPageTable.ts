// biome-ignore-all lint/style/noRestrictedImports: like the route table, it names the pages and loads none by itself.
import { provideHostedPages } from '../open/hostedPages.ts';

provideHostedPages({
  // kyc
  IntlKycStackWithoutDismiss: () => import('../../kyc/intl/IntlKycStack.tsx').then((m) => m.IntlKycStackWithoutDismiss),
  KycStackWithoutDismiss: () => import('../../kyc/us/KycStack.tsx').then((m) => m.KycStackWithoutDismiss),
  Modal_IntlKycStack: () => import('../../kyc/intl/IntlKycStack.tsx').then((m) => m.Modal_IntlKycStack),

  // deposit
  DepositStack: () => import('../../deposit/options/DepositStack.tsx').then((m) => m.DepositStack),

  // withdraw
  WithdrawalAddressesStack: () =>
    import('../../withdraw/addressBook/WithdrawalAddressesStack.tsx').then((m) => m.WithdrawalAddressesStack),

  // settings
  DeviceSecurityStack: () =>
    import('../../settings/deviceSecurity/DeviceSecurityStack.tsx').then((m) => m.DeviceSecurityStack),
  NewSupportTicketStackWithoutDismiss: () =>
    import('../../settings/support/newTicket/NewSupportTicketStack.tsx').then(
      (m) => m.NewSupportTicketStackWithoutDismiss,
    ),
  WithdrawalPasswordStack: () =>
    import('../../settings/withdrawalPassword/WithdrawalPasswordStack.tsx').then((m) => m.WithdrawalPasswordStack),
});
