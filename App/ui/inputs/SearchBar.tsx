/*
 * Draws a search field with an icon and, if asked, a "Cancel" button that appears on focus. The
 * text belongs to the caller or to the field itself, since `value` is simply passed on with
 * `rest`. Focusing logs the tap, reveals the button and then tells the caller; cancelling undoes
 * this in a fixed order and reports last.
 */
import { type RefObject, useRef, useState } from 'react';
import {
  Platform,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { VLEvent } from '../../core/analytics/events.ts';
import { Touchable } from '../buttons/Touchable.tsx';
import { Icon } from '../icons/Icon.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import { radius } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { inputText } from './inputText.ts';

interface Props extends Omit<TextInputProps, 'ref' | 'style'> {
  ref?: RefObject<TextInputInstance | null>;
  /** Focusing shows "Cancel". */
  showCancel?: boolean;
  /**
   * Cancelling then just leaves the field, and the results for the text can stay.
   */
  keepSearchOnCancel?: boolean;
  onCancel?: () => void;
  analyticsSourceKey?: string;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
}

// In a browser a press would first take the focus from the field, and its screen would take the search for over.
const keepsFocus = Platform.OS === 'web' ? { onMouseDown: (event: Event) => event.preventDefault() } : undefined;

/**
 * `onFocus` is taken out of `rest`, which is spread after the field's own handler and would
 * replace it.
 */
export function SearchBar({
  ref,
  showCancel = false,
  keepSearchOnCancel = false,
  onCancel,
  onFocus,
  analyticsSourceKey,
  backgroundColor,
  style,
  ...rest
}: Props) {
  const colors = useThemeColors();
  const { tLegacy } = useLocale();
  const own = useRef<TextInputInstance>(null);
  // `cancel` needs a ref even when the caller passes none.
  const input = ref ?? own;
  const [isCancelShown, setIsCancelShown] = useState(false);

  // `onCancel` comes last, so by then the caller has already been told of the empty text and may
  // close the screen.
  const cancel = () => {
    input.current?.blur();
    setIsCancelShown(false);
    if (!keepSearchOnCancel) {
      // Clearing empties the field itself; the call after it empties the caller's copy. With a
      // controlled `value`, clearing alone would leave the old search in the caller's state.
      input.current?.clear();
      rest.onChangeText?.('');
    }
    onCancel?.();
  };

  return (
    <View style={[styles.row, style]}>
      <View style={[styles.box, { backgroundColor: backgroundColor ?? colors.rules }]}>
        <Icon name="explore_selected" size={22} color={colors.text3} />
        <TextInput
          ref={input}
          role="searchbox"
          aria-label={rest.placeholder}
          allowFontScaling={false}
          // A Turkish keyboard's capital "İ" is found in no "Injective".
          autoCapitalize="none"
          autoCorrect={false}
          keyboardAppearance={colors.keyboardAppearance}
          placeholderTextColor={colors.text3}
          returnKeyType="done"
          selectionColor={colors.foreground}
          onFocus={(event) => {
            // Without a source key nothing is logged, though the rest of the handler still runs.
            if (analyticsSourceKey) {
              AnalyticsLegacy.logEvent(VLEvent.SEARCH_BAR_TAPPED, { Source: analyticsSourceKey });
            }
            // Blurring does not take the button away again, so it stays while the user scrolls
            // through results; only `cancel` hides it.
            if (showCancel) setIsCancelShown(true);
            onFocus?.(event);
          }}
          {...rest}
          style={[styles.input, { color: colors.foreground }]}
        />
      </View>
      {isCancelShown && (
        <Touchable hitSlop={14} onPress={cancel} {...keepsFocus}>
          <VLText textStyle="small" color={colors.foreground}>
            {tLegacy('buttons_cancel')}
          </VLText>
        </Touchable>
      )}
    </View>
  );
}

/**
 * The row is capped at the 40 of the input, and `flex: 1` on the box gives up width when "Cancel"
 * appears.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', maxHeight: 40, gap: 8 },
  box: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: 16, borderRadius: radius.button },
  input: {
    ...inputText('small'),
    flex: 1,
    minWidth: 0,
    height: 40,
    marginLeft: 6,
    paddingVertical: 0,
    paddingRight: 16,
  },
});
