import { type RefObject, use } from 'react';
import { Platform, TextInput, type TextInputInstance, type TextInputProps, type TextStyle } from 'react-native';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { RowLabelContext } from './RowLabelContext.ts';

export interface ThemedTextInputProps extends Omit<TextInputProps, 'ref'> {
  /** Grows downwards with its text. */
  enableAutoGrow?: boolean;
  textInputRef?: RefObject<TextInputInstance | null>;
}

/** Phones fit a field to its text by themselves; a browser is told to. */
export const fitsText = (Platform.OS === 'web' ? { fieldSizing: 'content' } : {}) as TextStyle;

export function ThemedTextInput({ enableAutoGrow = false, textInputRef, style, ...rest }: ThemedTextInputProps) {
  const { foreground, keyboardAppearance } = useThemeColors();
  const label = use(RowLabelContext);
  return (
    <TextInput
      ref={textInputRef}
      aria-label={label}
      keyboardAppearance={keyboardAppearance}
      selectionColor={foreground}
      multiline={enableAutoGrow}
      {...rest}
      style={[enableAutoGrow && fitsText, style]}
    />
  );
}
