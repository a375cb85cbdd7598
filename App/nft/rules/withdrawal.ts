import { WalletMethod } from '../../wallet/enums.ts';
import type { NftRecord } from '../types.ts';

type Chained = Pick<NftRecord, 'ethContractAddress' | 'withdrawalMethods'>;

export const canBeWithdrawn = ({ ethContractAddress, withdrawalMethods }: Chained) =>
  !!ethContractAddress || !!withdrawalMethods?.includes(WalletMethod.SOL);

const ethereum = { assetSymbol: 'ETH', method: WalletMethod.ETH, label: 'nft.withdrawNftToEthereum' } as const;
const solana = { assetSymbol: 'SOL', method: WalletMethod.SOL, label: 'nft.withdrawNftToSolana' } as const;

/** The chain that an NFT leaves over. An address of another chain would lose it, whatever it is priced in. */
export function getWithdrawalChain({ ethContractAddress, withdrawalMethods }: Chained) {
  const methods = withdrawalMethods ?? [];
  const isSolanaOnly = methods.includes(WalletMethod.SOL) && !methods.includes(WalletMethod.ETH);
  return ethContractAddress && !isSolanaOnly ? ethereum : solana;
}
