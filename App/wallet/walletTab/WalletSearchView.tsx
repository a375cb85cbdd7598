import type { ComponentProps, RefObject } from 'react';
import type { TextInputInstance } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraCoinsMapBySymbol } from '../../invest/coins/selectors.ts';
import { AssetSearchList } from '../../invest/investTab/AssetSearchList.tsx';
import { useInvestWalletsAndCoins } from '../../invest/useInvestWalletsAndCoins.ts';
import { searchWallets } from './list.ts';
import { WalletRow } from './WalletRow.tsx';

interface Props {
  searchRef: RefObject<TextInputInstance | null>;
  searchTerm: string;
}

/** What the user has, by name. */
export function WalletSearchView({ searchRef, searchTerm }: Props) {
  const { wallets } = useInvestWalletsAndCoins();
  const results = searchWallets(wallets, useAppSelector(selectTovraCoinsMapBySymbol), searchTerm);
  return <AssetSearchList results={results} searchRef={searchRef} HeldRow={HeldRow} />;
}

const HeldRow = ({ coin, total, onPress }: ComponentProps<ComponentProps<typeof AssetSearchList>['HeldRow']>) => (
  <WalletRow coin={coin} total={total} navToWallet onPress={onPress} />
);
