import { StyleSheet, View } from 'react-native';
import type { TovraCoin } from '../../invest/coins/types.ts';
import { useWriteAvailable } from '../../invest/trade/AmountLabel.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { WithdrawLimitError } from '../enums.ts';

interface Props {
  coin: TovraCoin | undefined;
  label: 'min' | 'max';
  /** NaN as long as nobody can say. */
  children: number;
  isWrong: boolean;
  /** Why less can leave than there is. */
  reason: WithdrawLimitError | null;
  /** Tells more about the limit, where there is one. */
  onPress?: () => void;
  takeMaximum: { text: string; onPress: () => void };
}

/** Under an amount: how much may leave, and the way to enter that. */
export function LimitLine({ coin, label, children: limit, isWrong, reason, onPress, takeMaximum }: Props) {
  const { color8, down, foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const write = useWriteAvailable(coin);
  const color = isWrong ? down : reason === WithdrawLimitError.PENDING_DEPOSIT ? color8 : text2;
  return (
    <View style={styles.line}>
      <Touchable
        role={onPress ? 'button' : 'none'}
        disabled={!onPress}
        hitSlop={12}
        onPress={onPress}
        style={styles.limit}
      >
        {/* Why "Review" leads nowhere is also said. */}
        <VLText role={isWrong ? 'alert' : undefined} textStyle="p" color={color}>
          {`${t(label)}: ${write(limit)}`}
        </VLText>
        {onPress && <Icon name="info" size={12} color={color} />}
      </Touchable>
      <VLText aria-hidden textStyle="p" color={text2}>
        {'| '}
      </VLText>
      <Touchable hitSlop={12} onPress={takeMaximum.onPress}>
        <VLText textStyle="pBold" color={foreground}>
          {takeMaximum.text}
        </VLText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: space[4] },
  limit: { flexDirection: 'row', alignItems: 'center', gap: space[4] },
});
