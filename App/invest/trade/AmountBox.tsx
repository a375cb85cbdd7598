/*
 * Draws one side of a trade: the amount, or a skeleton while it is null, and the coin's symbol. It
 * keeps no state. The parent decides which box is active, wrong or disabled, and hears of presses
 * through the two callbacks. Where a coin can be picked, its symbol moves out of the touchable
 * area onto a button, so choosing the box and choosing the coin are separate presses.
 */
import { StyleSheet, View } from 'react-native';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { InputSkeleton } from '../../ui/inputs/InputSkeleton.tsx';
import { AutoScaleText } from '../../ui/text/AutoScaleText.tsx';
import { textStyles } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';

interface Props {
  /** What stands above the box: whether this is bought, or paid. */
  label: string;
  /** Null while it is worked out. */
  amount: string | null;
  /**
   * Also spoken as the last part of the box's label, wherever it is drawn.
   */
  symbol: string;
  /** The keypad writes here. */
  isActive: boolean;
  /**
   * Wins over isActive for the border, because its style comes later in the list.
   */
  isWrong?: boolean;
  /**
   * Stops the coin picker as well as the box.
   */
  disabled?: boolean;
  /**
   * Without it the box is no button to assistive technology, reports no selected state and cannot
   * be pressed.
   */
  onPress?: () => void;
  /** Without it the coin stays what it is. */
  onPickCoin?: () => void;
}

/** An amount and its coin. Only what opens a picker has a border and an arrow. */
export function AmountBox({ label, amount, symbol, isActive, isWrong, disabled, onPress, onPickCoin }: Props) {
  // The spoken label leaves out what is missing: "With", "25" and "USD" give "With 25 USD", while
  // a null amount gives "With USD".
  const [styles, colors] = useThemedStyles(createStyles);
  return (
    <View style={[styles.box, isActive && styles.active, isWrong && styles.wrong]}>
      <Touchable
        role={onPress ? 'button' : 'none'}
        aria-selected={onPress ? isActive : undefined}
        aria-label={[label, amount, symbol].filter(Boolean).join(' ')}
        disabled={disabled || !onPress}
        onPress={onPress}
        style={styles.touchable}
      >
        {amount === null ? (
          <InputSkeleton />
        ) : (
          <AutoScaleText
            textStyle="H3"
            color={isActive ? colors.foreground : colors.text2}
            style={[styles.amount, !isActive && styles.quiet]}
          >
            {amount}
          </AutoScaleText>
        )}
        {!onPickCoin && (
          <VLText textStyle="pBold" color={colors.foreground}>
            {symbol}
          </VLText>
        )}
      </Touchable>
      {onPickCoin && (
        <View style={styles.picker}>
          <GhostButton
            disabled={disabled}
            onPress={onPickCoin}
            style={styles.pickerButton}
            textStyle={styles.pickerText}
            icon={<Icon name="arrow_down" size={16} color={colors.text2} />}
          >
            {symbol}
          </GhostButton>
        </View>
      )}
    </View>
  );
}

/**
 * The border is 2 wide in every state and has the background's colour at rest, so becoming active
 * or wrong changes a colour and moves nothing. With the 14 of padding it makes up the 16 at which
 * texts stand.
 */
const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    box: {
      height: small ? 52 : 88,
      flexDirection: 'row',
      alignItems: 'center',
      marginHorizontal: edge.box,
      borderRadius: 20,
      borderWidth: 2,
      borderColor: colors.rules,
      backgroundColor: colors.rules,
    },
    active: { borderColor: colors.foreground },
    wrong: { borderColor: colors.down },
    // Texts stand 16 inside the box, of which the border is a part.
    touchable: {
      flex: 1,
      alignSelf: 'stretch',
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: space[12],
      paddingHorizontal: 14,
    },
    amount: { flex: 1 },
    quiet: { fontFamily: textStyles.p.fontFamily },
    picker: { marginRight: 14 },
    pickerButton: { borderColor: colors.ui2 },
    pickerText: { ...textStyles.pBold, color: colors.foreground },
  });
