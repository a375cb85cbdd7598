import { StyleSheet, View } from 'react-native';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { NftPrice } from '../NftPrice.tsx';
import { useNftNavigation } from '../routes.ts';
import { getQuoteCurrency } from '../rules/amounts.ts';
import { useDisabledIssuer } from '../rules/filters.ts';
import { getNFTThumbnail } from '../rules/media.ts';
import { getShortCountdown } from '../rules/time.ts';
import type { NftRecord } from '../types.ts';
import { useMinute } from '../useMinute.ts';
import { NftCard } from './cards.tsx';

/** An NFT in a grid. */
export function NftListingItem({ nft }: { nft: NftRecord }) {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const { navigate } = useNftNavigation();
  const { auction, offerPrice, collection, name = '' } = nft;
  const now = useMinute(!!auction?.endTime);
  const currency = getQuoteCurrency(nft);
  const price = offerPrice || auction?.bestBid || auction?.minNextBid;
  if (useDisabledIssuer(nft.issuer)) return null;
  return (
    <NftCard
      picture={getNFTThumbnail(nft, { height: 160, width: 160 })}
      isVideo={!!nft.videoUrl}
      label={`${name}, ${collection}`}
      onPress={() => navigate('NftDetails', { nftId: nft.id })}
    >
      <VLText textStyle="small" color={text2} numberOfLines={1}>
        {collection}
      </VLText>
      <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
        {name}
      </VLText>
      <View style={styles.line}>
        {price ? (
          <NftPrice currency={currency} textStyle="smallBold" color={foreground} autoScaleText style={styles.price}>
            {price}
          </NftPrice>
        ) : (
          <View />
        )}
        {auction?.endTime ? (
          <View style={styles.time}>
            <Icon name="Stopwatch" size={14} color={text2} />
            <VLText textStyle="small" color={text2}>
              {getShortCountdown(auction, now)}
            </VLText>
          </View>
        ) : (
          !auction &&
          !!offerPrice && (
            <VLText textStyle="small" color={text2}>
              {t('trading.Buy')}
            </VLText>
          )
        )}
      </View>
      {/* A line of its own: beside the best bid it would not fit. */}
      <VLText textStyle="xs" color={text2} numberOfLines={1}>
        {auction?.bestBid && auction.minNextBid ? (
          <>
            {t('nft.bid')}
            <NftPrice currency={currency}>{auction.minNextBid}</NftPrice>
          </>
        ) : (
          ' '
        )}
      </VLText>
    </NftCard>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space[8], marginTop: 2 },
  price: { flexShrink: 1 },
  time: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
