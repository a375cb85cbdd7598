import type { ComponentProps } from 'react';
import type { TextStyle } from 'react-native';
import { PlatformText } from './PlatformText';
import { scriptStyle } from './scripts.ts';
import { type TextStyleName, textStyles } from './textStyles.ts';

export interface VLTextProps extends ComponentProps<typeof PlatformText> {
  textStyle?: TextStyleName;
  color?: string;
  textAlign?: TextStyle['textAlign'];
}

/** The app's text. It keeps its named size whatever the phone's text size, and the caller's style wins. */
export function VLText({ textStyle, color, textAlign, style, ...rest }: VLTextProps) {
  const base = (color || textAlign || textStyle) && [{ color, textAlign }, textStyle && textStyles[textStyle]];
  const whole = base ? [base, style] : style;
  const script = scriptStyle(textStyle, whole, rest.children);
  return <PlatformText allowFontScaling={false} {...rest} style={script ? [whole, script] : whole} />;
}
