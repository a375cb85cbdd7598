import { useNavigation } from '@react-navigation/native';
import { NftWalletIcon } from '../../images/NftWalletIcon.tsx';
import { SwipeCardIcon } from '../../images/SwipeCardIcon.tsx';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { AssetRow } from '../../ui/rows/AssetRow.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

// What stands in the list of wallets and is none.

/** As wide as the logos, so that all names stand in one line. */
const pictureSize = isSmall() ? 20 : 24;

export function SwipeWalletItem() {
  const { t } = useLocale();
  return (
    <AssetRow
      picture={<SwipeCardIcon width={pictureSize} />}
      title={t('swipe.card')}
      subtitle={t('swipe.cardInfoAndRecentTxs')}
      onPress={() => mainNav.navigate('RoverIvorazed')}
    />
  );
}

export function NftWalletItem() {
  const { t } = useLocale();
  return (
    <AssetRow
      picture={<NftWalletIcon width={pictureSize} height={pictureSize} />}
      title={t('nft.myNfts')}
      subtitle={t('nft.viewMyGallery')}
      onPress={() => mainNav.navigate('MyNftsStack')}
    />
  );
}

/** For whoever looks for crypto and has none. */
export function CryptoPlaceholderItem() {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  const { navigate } = useNavigation<{ navigate: (tab: string) => void }>();
  return (
    <AssetRow
      picture={<Icon name="Investment" size={pictureSize} color={foreground} />}
      title={t('crypto')}
      subtitle={t('buyCrypto')}
      onPress={() => navigate('InvestTab')}
    />
  );
}
