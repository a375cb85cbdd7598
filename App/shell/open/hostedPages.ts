import type { ComponentType, LazyExoticComponent } from 'react';
import { lazyPart } from '../../ui/utils/lazyPart.ts';

/**
 * Pages that other rooms show in stacks of their own. Identity checks lead to deposits, and deposits to identity checks:
 * rooms that import each other's pages close a ring. So they take them from here, and the shell says where the code lies.
 */
const hostedPageNames = [
  // kyc
  'IntlKycStackWithoutDismiss',
  'KycStackWithoutDismiss',
  'Modal_IntlKycStack',

  // deposit
  'DepositStack',

  // withdraw
  'WithdrawalAddressesStack',

  // settings
  'DeviceSecurityStack',
  'NewSupportTicketStackWithoutDismiss',
  'WithdrawalPasswordStack',
] as const;

type HostedPageName = (typeof hostedPageNames)[number];
type Loaders = Record<HostedPageName, () => Promise<ComponentType>>;

let loaders: Loaders | undefined;

export const provideHostedPages = (all: Loaders) => {
  loaders = all;
};

const load = async (name: HostedPageName) => {
  if (!loaders) throw new Error(`Nobody has said where "${name}" lies: import the shell's table`);
  return loaders[name]();
};

/** To be registered as screens. Their code is loaded when they are first shown. */
export const hostedPages = Object.fromEntries(
  hostedPageNames.map((name) => [name, lazyPart(() => load(name))]),
) as Record<HostedPageName, LazyExoticComponent<ComponentType>>;
