/*
 * Lays out a card that asks for one decision: picture and texts on top, then the caller's own
 * content, the main button, and a way to decline. Only the texts scroll, so on a low screen the
 * buttons remain in reach. Visibility and background are handed on to the container, which also
 * gets the title as its label.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../buttons/Button.tsx';
import { Touchable } from '../buttons/Touchable.tsx';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { PromptModalContainer } from './PromptModalContainer.tsx';
import { PromptModalTextButton } from './PromptModalTextButton.tsx';

interface Props {
  visible: boolean;
  transparentBackground?: boolean;
  svg?: ReactNode;
  /**
   * Also the name that the container gets, so a card without a title has no label from here.
   */
  titleText?: string;
  subText?: string;
  secondSubText?: string;
  /**
   * The second text appears only when both it and this handler are given, since it is a control
   * and not plain text.
   */
  onSecondSubText?: () => void;
  buttonText?: string;
  /**
   * The button is drawn with or without a handler.
   */
  onButtonPress?: () => void;
  /** What the button has begun is under way. Until it ends, nothing else can be chosen. */
  loading?: boolean;
  /** Between the texts and the button. */
  children?: ReactNode;
  /** Shown only with its handler: without both, the card cannot be declined. */
  textOptionText?: string;
  /**
   * While `loading`, the option is disabled, transparent and hidden from screen readers, but still
   * takes its space.
   */
  onTextOptionPress?: () => void;
}

/**
 * `container` collects what is not named here, which is `visible` and `transparentBackground`. A
 * new prop for the card must be named, or it ends up in the container.
 */
export function PromptModal({
  svg,
  titleText,
  subText,
  secondSubText,
  onSecondSubText,
  buttonText,
  onButtonPress,
  loading,
  textOptionText,
  onTextOptionPress,
  children,
  ...container
}: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  return (
    <PromptModalContainer label={titleText} {...container}>
      <ScrollView alwaysBounceVertical={false} style={styles.texts} contentContainerStyle={styles.content}>
        {svg && <View style={styles.picture}>{svg}</View>}
        <VLText role="heading" textStyle="H4" color={colors.foreground} textAlign="center" style={styles.title}>
          {titleText}
        </VLText>
        <VLText textStyle="p" color={colors.text2} textAlign="center">
          {subText}
        </VLText>
        {secondSubText && onSecondSubText && (
          <Touchable onPress={onSecondSubText} style={styles.second}>
            <VLText textStyle="pBold" color={colors.foreground} textAlign="center">
              {secondSubText}
            </VLText>
          </Touchable>
        )}
      </ScrollView>
      {children}
      <View style={[styles.button, !!children && styles.close]}>
        <Button loading={loading} onPress={onButtonPress}>
          {buttonText}
        </Button>
      </View>
      {textOptionText && onTextOptionPress && (
        // Its room stays, or the card would jump.
        <View aria-hidden={loading} style={[styles.option, loading && styles.gone]}>
          <PromptModalTextButton disabled={loading} text={textOptionText} onPress={onTextOptionPress} />
        </View>
      )}
    </PromptModalContainer>
  );
}

/**
 * The colours are not needed here; the parameter holds the first place so that `small` is the
 * second. `close` must come after `button` in the style list: it takes away the margin of 40, or
 * 30 on small screens, when content stands above the button. `flexGrow: 0` keeps the texts from
 * taking more height than they need.
 */
const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    texts: { flexGrow: 0, alignSelf: 'stretch' },
    content: { alignItems: 'center' },
    picture: { alignItems: 'center', marginBottom: 40 },
    title: { marginBottom: 16 },
    second: { marginTop: 8 },
    button: { alignSelf: 'stretch', height: small ? 52 : 64, marginTop: small ? 30 : 40 },
    close: { marginTop: 0 },
    option: { alignSelf: 'stretch', marginTop: 8 },
    gone: { opacity: 0 },
  });
