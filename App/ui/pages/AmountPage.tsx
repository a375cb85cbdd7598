import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TovraCoin } from '../../invest/coins/types.ts';
import { Button, type ButtonProps } from '../buttons/Button.tsx';
import { Touchable } from '../buttons/Touchable.tsx';
import { ScreenHeader } from '../headers/ScreenHeader.tsx';
import { Icon } from '../icons/Icon.tsx';
import { NumberKeypad } from '../inputs/NumberKeypad.tsx';
import { typeAmount } from '../inputs/typeAmount.ts';
import { useLocale } from '../locale/context.ts';
import { Amount } from '../price/Amount.tsx';
import { SafeAreaScreen } from '../screens/SafeAreaScreen.tsx';
import { FittedText } from '../text/FittedText.tsx';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { edge, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';

interface Props {
  /** "Deposit ..." unless given. */
  title?: string;
  showBackArrow?: boolean;
  coin: (Pick<TovraCoin, 'id' | 'fiat'> & { name?: string; currencySign?: string | null }) | undefined;
  /** As the region writes it. */
  size: string;
  setSize: (size: string) => void;
  /** Of the amount: cents unless told. */
  decimals?: number;
  isWrong?: boolean;
  /** Below the amount, such as the limit. */
  children?: ReactNode;
  /** Above the keypad: where the money comes from. */
  source?: ReactNode;
  button: ButtonProps;
  /** Drawn over the page: its prompts and sheets. */
  overlay?: ReactNode;
}

/** The first page of most deposits: how much. */
export function AmountPage({
  title,
  showBackArrow = false,
  coin,
  size,
  setSize,
  decimals,
  isWrong = false,
  children,
  source,
  button,
  overlay,
}: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t, decimalSeparator } = useLocale();
  return (
    <SafeAreaScreen>
      <ScreenHeader
        title={title ?? t('depositAsset', { asset: coin?.name ?? '' })}
        showBackArrow={showBackArrow}
        showDismiss
      />
      <View style={styles.amount}>
        <FittedText textStyle="H1" color={isWrong ? colors.down : colors.foreground} textAlign="center">
          {coin && !coin.fiat ? `${size || 0} ${coin.id}` : `${coin?.currencySign ?? ''}${size || 0}`}
        </FittedText>
        {children}
      </View>
      {source}
      <NumberKeypad
        isSpoken
        variant="flat"
        maxDigits={9}
        value={size}
        onChangeText={(typed) => setSize(typeAmount(typed, decimalSeparator, decimals))}
      />
      <View style={styles.button}>
        <Button {...button} />
      </View>
      {overlay}
    </SafeAreaScreen>
  );
}

/** The most that can be deposited now, or a dash until that is known. A press tells why. */
export function MaximumLine({
  coin,
  isWrong,
  onPress,
  children: maximum,
}: {
  coin: TovraCoin | undefined;
  isWrong: boolean;
  onPress: () => void;
  children: number | undefined;
}) {
  const { down, text2 } = useThemeColors();
  const { t, formatFiatCurrency } = useLocale();
  const color = isWrong ? down : text2;
  return (
    <Touchable onPress={onPress} style={lineStyle.line}>
      <VLText textStyle="p" color={color}>
        {`${t('max')}: `}
        <Amount coin={coin} format={formatFiatCurrency}>
          {maximum}
        </Amount>
      </VLText>
      <Icon name="info" size={12} color={color} />
    </Touchable>
  );
}

const lineStyle = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', gap: space[4] } });

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    amount: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: space[8],
      marginHorizontal: edge.text + space[8],
    },
    button: { height: small ? 52 : 64, marginHorizontal: edge.box, marginVertical: space[8] },
  });
