import { StyleSheet, View } from 'react-native';
import { ExchangeCoinImage } from '../../ui/coins/ExchangeCoinImage.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { ExactAmount } from '../../ui/price/ExactAmount.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { createRowStyles } from '../../ui/rows/GenericRow.tsx';
import { OrderConfirmationRow } from '../../ui/rows/OrderConfirmationRow.tsx';
import { textStyles } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { AddressRow } from '../review/AddressRow.tsx';
import { inOneLine } from '../review/inOneLine.ts';
import { useWithdrawCryptoForm } from './navigation.ts';
import { ReviewPage } from './ReviewPage.tsx';

/** What a merchant asks for, before it is paid. */
export function CryptoPaymentReview() {
  const [row, { foreground }] = useThemedStyles(createRowStyles);
  const { t } = useLocale();
  const [{ assetSymbol, destinationAddress, data, payment, size: amount, tag }] = useWithdrawCryptoForm();
  const coin = useTovraCoinBySymbol(assetSymbol);
  const said = (['label', 'message'] as const).filter((field) => data[field]);
  // Exchanges credit whoever these name. The shorter one comes first: neither can push the other out of sight.
  const credited = Object.entries({ memo: inOneLine(data.memo), tag: inOneLine(tag || data.tag) })
    .filter(([, text]) => text)
    .sort(([, one], [, other]) => one.length - other.length);
  return (
    <ReviewPage
      title={t('payments.sendPayment')}
      showBackArrow={!payment}
      sliderTextTranslationKey="payments.slideToSendPayment"
      // Without the coin, the total would be a mere number.
      isOff={!coin || !(amount > 0)}
    >
      <AddressRow address={destinationAddress} />
      {said.map((field) => (
        <OrderConfirmationRow
          key={field}
          border
          label={t(field)}
          // Whoever asks for the money writes these: they must not push the total out of sight.
          value={<VLText numberOfLines={3}>{String(data[field])}</VLText>}
        />
      ))}
      <View style={[styles.total, credited.length > 0 && row.ruleBelow]}>
        <VLText textStyle="pBold" color={foreground}>
          {t('payments.total')}
        </VLText>
        <View style={styles.amount}>
          <ExchangeCoinImage coin={coin} />
          <ExactAmount coin={coin} isMain style={[textStyles.H4, styles.figure, { color: foreground }]}>
            {amount}
          </ExactAmount>
        </View>
      </View>
      {credited.map(([field, text], index) => (
        <OrderConfirmationRow
          key={field}
          border={index < credited.length - 1}
          label={t(field)}
          value={<VLText>{text}</VLText>}
        />
      ))}
    </ReviewPage>
  );
}

const styles = StyleSheet.create({
  total: {
    minHeight: isSmall() ? 60 : 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[16],
    marginHorizontal: isSmall() ? space[16] : edge.text,
  },
  amount: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: space[8] },
  figure: { flexShrink: 1 },
});
