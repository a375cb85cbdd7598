import { WalletMethod, WalletMethodToBlockchainName } from '../../wallet/enums.ts';

/** What users call a network. */
export function getNetworkType(method: string | null | undefined): string {
  if (!method) return '';
  if (method === WalletMethod.ETH || method === WalletMethod.BTC) return WalletMethodToBlockchainName[method];
  return method === WalletMethod.OMNI ? 'Omni' : method.toUpperCase();
}

/** The chain that carries it. The exchange may name a network that is newer than this app. */
export const getBlockchainName = (method: string): string =>
  (WalletMethodToBlockchainName as Record<string, string | undefined>)[method] ?? method;
