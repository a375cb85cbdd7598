/*
 * Draws one recurring purchase with its frequency, its amount and, where there is one, a warning.
 * The plan's period is turned back into a named frequency, which serves both as the text and as a
 * parameter for the details screen. The available balance from the store decides whether the plan
 * is reported as short of funds.
 */
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { periodsInSeconds, type RecurringBuyFrequencies } from '../../invest/enums.ts';
import { type RecurringPlan, RecurringPlanStatus } from '../../invest/recurring/types.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { tabular } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { PaidAmount } from '../PaidAmount.tsx';
import { selectAvailableOf } from '../wallets/selectors.ts';

/**
 * Looks the table up backwards, from a number of seconds to its key. The match must be exact; a
 * period that is not in the table gives undefined, so the line shows no frequency and the details
 * screen gets an empty string.
 */
const frequencyOf = (period: number) =>
  (Object.keys(periodsInSeconds) as RecurringBuyFrequencies[]).find((key) => periodsInSeconds[key] === period);

/** A plan that buys the asset. */
export function RecurringBuyItem({ item: plan }: { item: RecurringPlan }) {
  const { foreground, text2, down } = useThemeColors();
  const { t } = useLocale();
  const frequency = frequencyOf(plan.period);
  const coin = useTovraCoinBySymbol(plan.coin);
  // An unknown balance becomes NaN, and every comparison with NaN is false. With a size of 50, a
  // balance of 40 is short, while an unknown one is not; a default of 0 would warn before the
  // balance is known.
  const available = useAppSelector((state) => selectAvailableOf(state, plan.coin)) ?? Number.NaN;
  // A linked bank account pays by itself.
  const isShort = available < plan.size && !plan.achAccount;
  // Used just when the funds suffice: a plan that is both short and disabled shows the shortage.
  const isDisabled = plan.status === RecurringPlanStatus.DISABLED;
  return (
    <Touchable
      role="link"
      onPress={() => mainNav.navigate('RecurringPlanDetails', { periodString: frequency ?? '', itemId: plan.id })}
      style={styles.line}
    >
      <View style={styles.left}>
        <VLText textStyle="pBold" color={foreground}>
          {t('history.purchase')}
        </VLText>
        <VLText textStyle="small" color={text2}>
          {frequency && t(frequency)}
        </VLText>
      </View>
      <View style={styles.right}>
        <PaidAmount coin={coin} textStyle="pBold" color={foreground} style={tabular}>
          {plan.size}
        </PaidAmount>
        <VLText textStyle="small" color={isShort ? down : text2}>
          {isShort ? t('insufficientFunds') : isDisabled ? t('security.disabled') : ''}
        </VLText>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  line: {
    height: heights.rowWatch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    paddingHorizontal: edge.text,
  },
  left: { flex: 1, gap: 2 },
  right: { alignItems: 'flex-end', gap: 2 },
});
