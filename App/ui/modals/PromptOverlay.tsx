/*
 * Shows one prompt at a time, fed by `promptEvent` and not by props, so that code outside React
 * can ask for one. A request is stored in state and faded in; a press goes through `dismiss`,
 * which starts the fade out, runs the button's action at once, and leaves the removal to `clear`
 * when the fade has finished. `isLeaving` ties these together: it blocks a second press, and a
 * request that arrives meanwhile resets it so that the late `clear` does not remove the new
 * prompt.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Button } from '../buttons/Button.tsx';
import { Touchable } from '../buttons/Touchable.tsx';
import { ButtonSize } from '../buttons/types.ts';
import { Icon } from '../icons/Icon.tsx';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { radius, space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { asDialog } from './asDialog.ts';
import { DialogWindow } from './DialogWindow.tsx';
import { type PromptButton, type PromptRequest, promptEvent, showPrompt } from './prompt.ts';

const fade = { duration: 300, easing: Easing.linear };

/** Mounted once near the root; a new prompt takes the place of the one shown. */
function Overlay() {
  const [styles, colors] = useThemedStyles(createStyles);
  const [prompt, setPrompt] = useState<PromptRequest>();
  // A ref and not state, because two presses can come before the next render and the second must
  // already see the change. It is true from the accepted press until the next request.
  const isLeaving = useRef(false);
  const opacity = useSharedValue(0);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));

  // The effect returns what `on` gives back, and React calls that as the cleanup on unmount.
  // `opacity` keeps its identity between renders, so the overlay subscribes once. Over a prompt
  // that is fully shown the new one appears without a fade, as opacity runs from 1 to 1; over one
  // that is half gone it climbs from about 0.5.
  useEffect(
    () =>
      promptEvent.on((request) => {
        isLeaving.current = false;
        setPrompt(request);
        opacity.set(withTiming(1, fade));
      }),
    [opacity],
  );

  // Runs on the React thread some time after the fade has ended, so it looks at `isLeaving` again:
  // a request may have come in between, and its prompt must stay.
  const clear = () => {
    if (isLeaving.current) setPrompt(undefined);
  };
  /** A second press while the prompt fades does nothing: what a button does may cost money. */
  const dismiss = (then?: () => void) => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    // The fade starts before `then` runs, and this order matters. If the button's action asks for
    // another prompt, the fade to 1 replaces this one, which then ends with `finished` false and
    // schedules no `clear`. The other way round, the new prompt would be faded out.
    opacity.set(
      withTiming(0, fade, (finished) => {
        'worklet';
        if (finished) scheduleOnRN(clear);
      }),
    );
    // Runs while the prompt is still visible, not after the fade. Without an action the button
    // just closes the prompt.
    then?.();
  };

  // Comes after all hooks, since React needs the same ones in each render.
  if (!prompt) return null;
  // With neither buttons nor `additionalDismissableContent`, nothing drawn here calls `dismiss`:
  // such a prompt stays until another request replaces it.
  const { title, message, buttons = [], options = {} } = prompt;
  // Brings texts into one form: 'Hi' becomes ['Hi'], a list stays as it is, and an element or
  // nothing gives []. An element is drawn by itself below the paragraphs. Empty strings are
  // dropped when drawing, and `textColor` counts only for a single string, not for a list.
  const paragraphs = typeof message === 'string' ? [message] : Array.isArray(message) ? message : [];
  const size = options.buttonSize ?? ButtonSize.small;

  // Both "outline" and no style at all give the flat variant. In a row the buttons share the width
  // equally through `flex: 1`; with `buttonsVertical` each takes a full line.
  const drawButton = ({ text, style, onPress }: PromptButton, index: number) => (
    <View key={index} style={options.buttonsVertical ? styles.lineButton : styles.rowButton}>
      <Button
        size={size}
        variant={style === 'fill' ? 'primary' : 'flat'}
        textColor={style === 'fill' ? undefined : colors.foreground}
        onPress={() => dismiss(onPress)}
      >
        {text}
      </Button>
    </View>
  );

  return (
    <DialogWindow>
      <Animated.View {...asDialog} aria-label={title} style={[styles.dim, fading]}>
        <View style={styles.card}>
          {options.icon && (
            <Icon
              name={options.icon}
              size={options.iconSize ?? 72}
              color={options.iconColor ?? colors.foreground}
              style={[styles.icon, options.iconStyle]}
            />
          )}
          {options.image && (
            <Image
              source={{ uri: options.image }}
              resizeMode="contain"
              style={[styles.image, options.imageStyle as StyleProp<ImageStyle>]}
            />
          )}
          <VLText role="heading" textStyle="H4" color={colors.foreground} textAlign="center">
            {title}
          </VLText>
          {paragraphs.filter(Boolean).map((text, index) => (
            <VLText
              // biome-ignore lint/suspicious/noArrayIndexKey: paragraphs stay where they are while a prompt is shown.
              key={index}
              textStyle="p"
              textAlign="center"
              color={(typeof message === 'string' && options.textColor) || colors.text2}
            >
              {text}
            </VLText>
          ))}
          {typeof message === 'object' && !Array.isArray(message) && message}
          {buttons.length > 0 && (
            <View style={options.buttonsVertical ? styles.column : styles.row}>{buttons.map(drawButton)}</View>
          )}
          {options.additionalDismissableContent && (
            <Touchable onPress={() => dismiss()}>{options.additionalDismissableContent}</Touchable>
          )}
        </View>
      </Animated.View>
    </DialogWindow>
  );
}

/**
 * Lets callers write `PromptOverlay.alert(...)` without a ref or hook. The component and the
 * function meet only in `promptEvent`.
 */
export const PromptOverlay = Object.assign(Overlay, { alert: showPrompt });

/**
 * Where both lie in the same parent, `zIndex` 10 puts a prompt above the 5 of
 * `PromptModalContainer`.
 */
const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    dim: {
      ...StyleSheet.absoluteFill,
      zIndex: 10,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(0, 0, 0, 0.5)',
    },
    card: {
      width: '90%',
      maxWidth: 480,
      maxHeight: '90%',
      alignItems: 'center',
      gap: space[16],
      padding: space[24],
      borderRadius: radius.card,
      backgroundColor: colors.rules2,
    },
    icon: { opacity: 0.4 },
    image: { width: 46, height: 46 },
    row: { flexDirection: 'row', alignSelf: 'stretch', gap: 8, marginTop: space[8] },
    rowButton: { flex: 1 },
    column: { alignSelf: 'stretch', alignItems: 'center', marginTop: space[8] },
    lineButton: { alignSelf: 'stretch' },
  });
