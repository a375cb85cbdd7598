import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HeadingText } from '../headers/HeadingText.tsx';
import { ScreenHeader } from '../headers/ScreenHeader.tsx';
import { SafeAreaScreen } from '../screens/SafeAreaScreen.tsx';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';

interface Props {
  header?: ComponentProps<typeof ScreenHeader>;
  heading: string;
  subtext?: string;
  /** The answers: a `KYCRow` each. */
  children: ReactNode;
  /** Drawn over the page. */
  overlay?: ReactNode;
}

/** A question whose answer is one tap. */
export function ChoicePage({ header, heading, subtext, children, overlay }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  return (
    <SafeAreaScreen>
      <ScreenHeader showDismiss {...header} />
      <ScrollView alwaysBounceVertical={false}>
        <HeadingText>{heading}</HeadingText>
        {subtext !== undefined && (
          <VLText textStyle="p" color={colors.text2} style={styles.subtext}>
            {subtext}
          </VLText>
        )}
        <View style={styles.answers}>{children}</View>
      </ScrollView>
      {overlay}
    </SafeAreaScreen>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    subtext: { marginTop: space[8], marginBottom: space[24], marginHorizontal: small ? 32 : 40 },
    answers: { marginBottom: space[24] },
  });
