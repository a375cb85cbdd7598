import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Price } from '../../ui/price/Price.tsx';
import { AutoScaleText } from '../../ui/text/AutoScaleText.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { NftPrice, useQuoteCoin } from '../NftPrice.tsx';

const long = 280;

/** What a long text begins with: its first paragraph, if it has several. */
export function fold(text: string): string | undefined {
  if (text.length <= long) return undefined;
  const end = text.indexOf('\n');
  return end > 0 ? text.slice(0, end) : `${text.slice(0, long)}...`;
}

function Description({ children: text }: { children: string }) {
  const [, { foreground, text2 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const [isOpen, setIsOpen] = useState(false);
  const start = fold(text);
  return (
    <VLText textStyle="p" color={text2}>
      {isOpen ? text : (start ?? text)}
      {start !== undefined && (
        <VLText role="button" textStyle="pBold" color={foreground} onPress={() => setIsOpen(!isOpen)}>
          {` ${t(isOpen ? 'seeLess' : 'seeMore')}`}
        </VLText>
      )}
    </VLText>
  );
}

interface Props {
  collectionHeader: string;
  description?: string | null;
  floorPrice: number | string;
  floorPriceCurrency: string;
  isVerified?: boolean;
  items: number | string;
  openAuction: number | string;
  volume?: number | null;
}

/** What there is to know about a collection. */
export function CollectionHeader(props: Props) {
  const { collectionHeader, description, floorPrice, floorPriceCurrency, isVerified, items, openAuction, volume } =
    props;
  const [styles, { foreground }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const dollar = useQuoteCoin('USD');
  const look = { textStyle: 'H6', color: foreground } as const;
  return (
    <View style={styles.head}>
      <View style={styles.name}>
        <VLText role="heading" textStyle="H3" color={foreground} style={styles.shrinking}>
          {collectionHeader}
        </VLText>
        {isVerified && <Icon name="VerifiedCollection" size={22} color={foreground} />}
      </View>
      <View style={styles.box}>
        <Figure label={t('nft.items')}>{items}</Figure>
        <Figure label={t('nft.openAuctions')}>{openAuction}</Figure>
        <Figure label={t('nft.floorPrice')}>
          {typeof floorPrice === 'number' ? (
            <NftPrice {...look} currency={floorPriceCurrency} autoScaleText>
              {floorPrice}
            </NftPrice>
          ) : (
            floorPrice
          )}
        </Figure>
        <Figure label={t('nft.volumeTraded')}>
          {volume && volume > 0 ? (
            <Price {...look} coin={dollar} autoScaleText>
              {volume}
            </Price>
          ) : (
            '-'
          )}
        </Figure>
      </View>
      {description ? <Description>{description}</Description> : null}
    </View>
  );
}

function Figure({ label, children }: { label: string; children: ReactNode }) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  return (
    <View style={styles.figure}>
      {typeof children === 'object' ? (
        children
      ) : (
        <AutoScaleText textStyle="H6" color={foreground}>
          {children}
        </AutoScaleText>
      )}
      <VLText textStyle="small" color={text2}>
        {label}
      </VLText>
    </View>
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    head: { gap: space[16] },
    name: { flexDirection: 'row', alignItems: 'center', gap: space[8] },
    shrinking: { flexShrink: 1 },
    box: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      rowGap: space[16],
      padding: space[16],
      borderRadius: radius.chip,
      backgroundColor: colors.rules,
    },
    figure: { width: '50%', paddingRight: space[8] },
  });
