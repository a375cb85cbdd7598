import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useSelectNftById, useSelectNftTradesById } from '../hooks.ts';
import { NftPrice } from '../NftPrice.tsx';
import { getQuoteCurrency } from '../rules/amounts.ts';
import { getCountdown } from '../rules/time.ts';
import { useMinute } from '../useMinute.ts';

function Column({ label, isFirst, children }: { label: string; isFirst?: boolean; children: ReactNode }) {
  const [styles, { text2 }] = useThemedStyles(createStyles);
  return (
    <View style={[styles.column, !isFirst && styles.divided]}>
      <VLText textStyle="small" color={text2} numberOfLines={1}>
        {label}
      </VLText>
      {children}
    </View>
  );
}

/** What an NFT costs now, or has cost. */
export function NftPriceBlock({ nftId }: { nftId: string }) {
  const [styles, { foreground }] = useThemedStyles(createStyles);
  const { t, tLegacy } = useLocale();
  const nft = useSelectNftById(nftId);
  const [lastTrade] = useSelectNftTradesById(nftId) ?? [];
  const auction = nft?.auction;
  const now = useMinute(!!auction?.endTime);
  const look = { textStyle: 'H6', color: foreground, currency: getQuoteCurrency(nft) } as const;
  const isOffered = !!nft?.offerPrice;
  if (!isOffered && !auction && !lastTrade) return null;
  return (
    <View style={styles.block}>
      {!isOffered && !auction && lastTrade && (
        <Column isFirst label={t('nft.lastPurchasePrice')}>
          <NftPrice {...look} currency={lastTrade.quoteCurrency || look.currency} autoScaleText>
            {lastTrade.price ?? 0}
          </NftPrice>
        </Column>
      )}
      {isOffered && (
        <Column isFirst label={tLegacy('price')}>
          <NftPrice {...look} autoScaleText>
            {nft.offerPrice}
          </NftPrice>
        </Column>
      )}
      {auction && (
        <Column isFirst={!isOffered} label={t(auction.bestBid ? 'nft.highestBid' : 'nft.initialBid')}>
          <NftPrice {...look} autoScaleText>
            {auction.bestBid || auction.minNextBid || 0}
          </NftPrice>
        </Column>
      )}
      {auction?.endTime && (
        <Column label={t('nft.endingIn')}>
          <VLText textStyle="H6" color={foreground} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={0.6}>
            {getCountdown(auction, now)}
          </VLText>
        </Column>
      )}
    </View>
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    block: { flexDirection: 'row', marginHorizontal: edge.text },
    column: { flexGrow: 1, flexShrink: 1, gap: 2 },
    divided: { marginLeft: space[12], paddingLeft: space[12], borderLeftWidth: 1, borderLeftColor: colors.rules },
  });
