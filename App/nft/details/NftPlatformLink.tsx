import { StyleSheet } from 'react-native';
import { environment } from '../../core/environment.ts';
import { openUrl } from '../../device/links';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { NftRecord } from '../types.ts';

/** Also the names of their marks. */
export const nftPlatforms = { Solana: 'Solana', Etherscan: 'Etherscan', Opensea: 'Opensea' } as const;
type NftPlatform = keyof typeof nftPlatforms;

const names: Record<NftPlatform, string> = {
  Solana: 'Solana Explorer',
  Etherscan: 'Etherscan',
  Opensea: 'OpenSea',
};

/** Where else an NFT can be seen. */
export function getPlatformLinks({ ethContractAddress, ethTokenId, solMintAddress }: NftRecord) {
  const { explorers, nftMarketUrl } = environment;
  const contract = ethContractAddress && encodeURIComponent(ethContractAddress);
  const token = encodeURIComponent(ethTokenId ?? '');
  const mint = solMintAddress && encodeURIComponent(solMintAddress);
  const links: [NftPlatform, site: string, path: string | false | null | undefined][] = [
    ['Opensea', nftMarketUrl, contract && `assets/${contract}/${token}`],
    ['Etherscan', explorers.ethereum, contract && `token/${contract}?a=${token}`],
    ['Solana', explorers.solana, mint && `address/${mint}`],
  ];
  return links.flatMap(([nftPlatform, site, path]) => (site && path ? [{ nftPlatform, url: `${site}/${path}` }] : []));
}

export function NftPlatformLink({ nftPlatform, url }: { nftPlatform: NftPlatform; url: string }) {
  const { foreground, rules, text3 } = useThemeColors();
  return (
    <Touchable role="link" onPress={() => openUrl(url)} style={[styles.row, { borderBottomColor: rules }]}>
      <Icon name={nftPlatform} size={24} color={foreground} />
      <VLText textStyle="pBold" color={foreground} style={styles.name}>
        {names[nftPlatform]}
      </VLText>
      <Icon name="arrow_right" size={20} color={text3} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    marginHorizontal: edge.text,
    borderBottomWidth: 1,
  },
  name: { flex: 1 },
});
