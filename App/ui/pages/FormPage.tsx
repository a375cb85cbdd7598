import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '../buttons/Button.tsx';
import { HeadingText } from '../headers/HeadingText.tsx';
import { ScreenHeader } from '../headers/ScreenHeader.tsx';
import { SafeAreaScreen } from '../screens/SafeAreaScreen.tsx';
import { VLText } from '../text/VLText.tsx';
import { light, type ThemeColors } from '../theme/palettes.ts';
import { space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { VLAvoidKeyboardScrollView } from '../utils/VLAvoidKeyboardScrollView.tsx';

interface Props {
  header?: ComponentProps<typeof ScreenHeader>;
  heading?: string;
  subtext?: ReactNode;
  /** Stays above the keyboard. */
  button: ButtonProps;
  scrollRef?: ComponentProps<typeof VLAvoidKeyboardScrollView>['innerRef'];
  children?: ReactNode;
  /** At the end of the page, right above the button, however little there is before it. */
  note?: ReactNode;
  /** Drawn over the page: its prompts and pickers. */
  overlay?: ReactNode;
}

/** One page of a form: a heading, a line, the fields, and the button that goes on. */
export function FormPage({ header, heading, subtext, button, scrollRef, children, note, overlay }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  return (
    <SafeAreaScreen>
      <ScreenHeader showDismiss {...header} />
      <VLAvoidKeyboardScrollView
        innerRef={scrollRef}
        accessoryComponent={
          <View style={styles.button}>
            <Button {...button} />
          </View>
        }
      >
        {heading !== undefined && <HeadingText>{heading}</HeadingText>}
        {subtext !== undefined && (
          <VLText textStyle="p" color={colors.text2} style={styles.subtext}>
            {subtext}
          </VLText>
        )}
        <View style={styles.fields}>{children}</View>
        {note !== undefined && <View style={styles.note}>{note}</View>}
      </VLAvoidKeyboardScrollView>
      {overlay}
    </SafeAreaScreen>
  );
}

interface ErrorProps {
  visible: boolean;
  /** Below something to tick off, which has no frame around its text. */
  isUnderBox?: boolean;
  children: string;
}

/** Under a field or a group of fields. Takes its space from the start, so that nothing jumps when it appears. */
export function FormError({ visible, isUnderBox = false, children }: ErrorProps) {
  const [styles, { down, theme }] = useThemedStyles(createStyles);
  return (
    <VLText
      textStyle={theme === light ? 'smallBold' : 'small'}
      color={down}
      role={visible ? 'alert' : undefined}
      aria-hidden={!visible}
      style={[isUnderBox ? styles.underBox : styles.error, !visible && styles.invisible]}
    >
      {children}
    </VLText>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) => {
  const edge = small ? 32 : 40;
  return StyleSheet.create({
    subtext: { marginTop: space[8], marginHorizontal: edge },
    fields: { marginTop: space[24], gap: space[12] },
    note: { flexGrow: 1, justifyContent: 'flex-end', gap: space[16], marginTop: space[24], marginHorizontal: edge },
    // On the text inside the field.
    error: { marginHorizontal: 42 },
    underBox: { marginHorizontal: edge },
    invisible: { opacity: 0 },
    button: { height: small ? 52 : 64, marginHorizontal: space[16], marginVertical: space[16] },
  });
};
