/*
 * Lays out one address book entry as a row: coin image, up to three lines of text, and whatever
 * the parent puts at the right. The address text comes from describeAddress and the date from
 * getApprovalTime, so this component only formats and places them. It has no press handling of its
 * own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ExchangeCoinImage } from '../../ui/coins/ExchangeCoinImage.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { SavedAddress } from '../../wallet/wallets/records.ts';
import { describeAddress, getApprovalTime } from './savedAddress.ts';

interface Props {
  saved: SavedAddress;
  /** At the right. */
  children: ReactNode;
}

/** An entry of the address book: its coin and name, the address, and from when it may be used. */
export function SavedAddressLines({ saved, children }: Props) {
  const { color8, foreground, text2 } = useThemeColors();
  const { t, formatDateTime } = useLocale();
  // Without an approval time the third line is left out altogether, and the row has just the name
  // and the address.
  const date = getApprovalTime(saved);
  // Each text keeps to one line. The address is shortened in the middle, so its beginning and end,
  // which people compare, stay visible.
  return (
    <View style={styles.row}>
      <ExchangeCoinImage coin={useTovraCoinBySymbol(saved.coin)} />
      <View style={styles.texts}>
        <VLText textStyle="p" color={foreground} numberOfLines={1}>
          <VLText textStyle="pBold" color={foreground}>
            {saved.coin}
          </VLText>
          {`  ${saved.name}`}
        </VLText>
        <VLText textStyle="small" color={text2} numberOfLines={1} ellipsizeMode="middle">
          {describeAddress(saved.address)}
        </VLText>
        {date && (
          <VLText textStyle="small" color={color8} numberOfLines={1}>
            {t('withdrawalAddresses.scheduledForDate', { date: formatDateTime(date, 'L, LT') })}
          </VLText>
        )}
      </View>
      {children}
    </View>
  );
}

/**
 * The screen size is read once, when the module loads, so the minimum height does not follow a
 * later change of size. The texts take the remaining width, which keeps the children at the right
 * edge.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: isSmall() ? 60 : heights.rowForm,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[16],
    paddingHorizontal: edge.text,
    paddingVertical: space[12],
  },
  texts: { flex: 1, gap: space[2] },
});
