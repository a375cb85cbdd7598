import type { TovraCoin } from '../../invest/coins/types.ts';
import { WalletMethod } from '../../wallet/enums.ts';
import type { DepositAddress } from '../../wallet/wallets/records.ts';

/** The network whose address is shown first. One that the user may not use comes only where there is no other. */
export function getFirstNetwork(
  { methods = [] }: Pick<TovraCoin, 'methods'>,
  disabled: readonly WalletMethod[],
): WalletMethod | undefined {
  const allowed = methods.filter((method) => !disabled.includes(method));
  const offered = allowed.length ? allowed : methods;
  return offered.includes(WalletMethod.ERC20) ? WalletMethod.ERC20 : offered[0];
}

/**
 * Whether a stored address still leads to the account. NFTs lie on one network alone: on any other they are lost. Where a
 * coin names no networks, the exchange has chosen.
 */
export const isUsable = (
  address: DepositAddress,
  { methods = [] }: Pick<TovraCoin, 'methods'>,
  nftNetwork?: WalletMethod,
) => {
  if (nftNetwork) return address.method === nftNetwork;
  return methods.length === 0 || (!!address.method && methods.includes(address.method));
};

/** In points, from the height of the window: a tag needs room, too. */
export function getQrCodeSize(height: number, hasTag: boolean, isSmallScreen: boolean) {
  const size = height < 570 ? 160 : height < 670 ? 180 : height < 800 ? 220 : 265;
  return hasTag ? Math.round(size * (isSmallScreen ? 0.65 : 0.75)) : size;
}
