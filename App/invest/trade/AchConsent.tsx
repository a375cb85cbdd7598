import { StyleSheet } from 'react-native';
import { useLegalPages } from '../../account/registration/useLegalPages.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectCircleAchAccountByIdThunk } from '../../wallet/wallets/selectors.ts';
import type { TradeForm } from './form.ts';

/** What somebody agrees to whose bank account pays for a plan. */
export function AchConsent() {
  const { t, formatDateTime } = useLocale();
  const { text2 } = useThemeColors();
  const [{ quoteSymbol, recurringSourceId, toCoinSize }] = useForm<TradeForm>();
  const account = useAppSelector((state) => selectCircleAchAccountByIdThunk(state)(recurringSourceId));
  const { company } = useLegalPages(useAppSelector(selectTovraRegion));
  const sign = useTovraCoinBySymbol(quoteSymbol)?.currencySign;
  return (
    <VLText textStyle="xs" color={text2} style={styles.text}>
      {t('circleACH.authorization', {
        displayName: account?.billingInfo?.name ?? '',
        exchangeName: company,
        date: formatDateTime(Date.now(), 'MMM D, YYYY'),
        size: sign ? `${sign}${toCoinSize}` : `${toCoinSize} ${quoteSymbol}`,
      })}
    </VLText>
  );
}

const styles = StyleSheet.create({ text: { marginHorizontal: edge.text, marginVertical: space[16] } });
