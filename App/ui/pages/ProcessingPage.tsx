import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CircledSpinner } from '../controls/CircledSpinner.tsx';
import { ScreenHeader } from '../headers/ScreenHeader.tsx';
import { SafeAreaScreen } from '../screens/SafeAreaScreen.tsx';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';

interface Props {
  heading: string;
  text?: string;
  /** The page has to be waited out. */
  isHeld?: boolean;
  /** Nothing is under way. */
  isIdle?: boolean;
  showBackArrow?: boolean;
  /** What the user can do in the meantime. */
  children?: ReactNode;
}

/** The exchange or a vendor is at work, and the user waits. */
export function ProcessingPage({
  heading,
  text,
  isHeld = false,
  isIdle = false,
  showBackArrow = false,
  children,
}: Props) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  return (
    <SafeAreaScreen>
      <ScreenHeader showBackArrow={showBackArrow} showDismiss={!isHeld} />
      <View style={styles.middle}>
        {!isIdle && <CircledSpinner />}
        <VLText role="heading" textStyle="H4" color={foreground} textAlign="center" style={styles.heading}>
          {heading}
        </VLText>
        <VLText aria-live="polite" textStyle="p" color={text2} textAlign="center">
          {text}
        </VLText>
      </View>
      <View style={styles.end}>{children}</View>
    </SafeAreaScreen>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    middle: { flex: 1, alignItems: 'center', justifyContent: 'center', marginHorizontal: small ? 32 : 40 },
    heading: { marginTop: space[32], marginBottom: space[16] },
    end: { minHeight: 96, gap: space[16], marginHorizontal: small ? 32 : 40, marginBottom: space[32] },
  });
