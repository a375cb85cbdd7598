import { Platform, StyleSheet, type TextStyle } from 'react-native';
import { type TextStyleName, textStyles } from '../text/textStyles.ts';

/** Browsers draw a frame around a field in use; here its caret and its well say so. */
const noFrame = Platform.OS === 'web' ? ({ outlineStyle: 'none' } as unknown as TextStyle) : {};

/** A named type style for a text field. On phones, a line height would push typed text out of its place. */
export const inputText = (name: TextStyleName): TextStyle => ({
  ...StyleSheet.flatten(textStyles[name]),
  lineHeight: undefined,
  ...noFrame,
});
