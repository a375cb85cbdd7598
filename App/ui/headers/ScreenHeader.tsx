/*
 * Draws a centred title between two sides: a back arrow at the left by default, and at the right a
 * dismiss cross when it is asked for and possible. A component from the caller can replace either.
 * The arrow goes back in the navigation, guarded against quick repeated taps, while the cross
 * calls the dismiss function of the enclosing context. A provider of header overrides further up
 * can hide the cross.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useRef } from 'react';
import { type GestureResponderEvent, Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { useDismiss } from '../utils/DismissContext.ts';
import { HeaderButton } from './HeaderButton.tsx';
import { useHeaderOverrides } from './headerOverrides.ts';

interface Props {
  /**
   * Without it the title box still stands and holds the sides apart, but it loses its heading
   * role, so screen readers do not meet an empty heading.
   */
  title?: string;
  showBackArrow?: boolean;
  /** Stands in place of the back arrow. */
  leftComponent?: ReactNode;
  /**
   * Only a wish: the cross also needs a dismiss function around it and no hideDismiss from above.
   */
  showDismiss?: boolean;
  /** What the enclosing stack's dismiss is called with. */
  dismissArg?: boolean;
  /** Stands in place of the dismiss cross. */
  rightComponent?: ReactNode;
  /**
   * Comes after the row's own style and so overrides it.
   */
  style?: StyleProp<ViewStyle>;
}

export function ScreenHeader({
  title,
  showBackArrow = true,
  leftComponent,
  showDismiss = false,
  dismissArg = false,
  rightComponent,
  style,
}: Props) {
  const [styles, { foreground }] = useThemedStyles(createHeaderStyles);
  const { t, tLegacy } = useLocale();
  const navigation = useNavigation();
  const dismiss = useDismiss();
  const { hideDismiss } = useHeaderOverrides();
  // Minus infinity lets the first tap through whatever the clock says, since the difference is
  // then infinite. A ref keeps the time across renders without causing one.
  const lastTaken = useRef(Number.NEGATIVE_INFINITY);

  // A second tap while the screen is still leaving would close the one below it, too.
  const goBack = ({ nativeEvent }: GestureResponderEvent) => {
    // Only differences between these times count, so it does not matter from what moment the
    // event's clock starts.
    const time = nativeEvent?.timestamp ?? Date.now();
    // A tap exactly 250 ms after the last one that counted is still dropped.
    if (time - lastTaken.current <= 250) return;
    // Set only for a tap that counts. If dropped taps moved it as well, someone who kept tapping
    // quickly would never get back another screen.
    lastTaken.current = time;
    navigation.goBack();
  };

  // A side component of null or undefined falls back to the standard button, but false does not:
  // it leaves that side empty.
  return (
    <View style={[styles.row, style]}>
      <View style={styles.left}>
        {leftComponent ??
          (showBackArrow && (
            <HeaderButton side="left" name="Arrow" label={t('back')} onPress={goBack} style={styles.leftIcon} />
          ))}
      </View>
      <VLText
        role={title ? 'heading' : undefined}
        textStyle="H6"
        color={foreground}
        textAlign="center"
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.8}
        style={styles.title}
      >
        {title}
      </VLText>
      <View style={styles.right}>
        {rightComponent ??
          (showDismiss && !hideDismiss && dismiss && (
            <HeaderButton
              side="right"
              name="Cancel"
              label={tLegacy('close')}
              onPress={() => dismiss(dismissArg)}
              style={styles.rightIcon}
            />
          ))}
      </View>
    </View>
  );
}

/**
 * Shared with ProgressHeader. The equal flex of both sides keeps the title centred whatever they
 * hold: a row 360 wide splits 1 : 4 : 1 into 60, 240 and 60, and a button of 24 with its margin of
 * 25 fits into the 60. The vertical margin is 8 on small screens and on all Android devices,
 * otherwise 18.
 */
export const createHeaderStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      // That of its buttons: what follows stands at the same height without them.
      minHeight: 24,
      marginVertical: small || Platform.OS === 'android' ? 8 : 18,
      zIndex: 1,
    },
    left: { flex: 1 },
    title: { flex: 4 },
    right: { flex: 1, alignItems: 'flex-end' },
    leftIcon: { marginLeft: 25 },
    rightIcon: { marginRight: 25 },
  });
