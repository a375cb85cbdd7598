import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { textOf } from './textOf.ts';
import { lightFaces, type TextStyleName } from './textStyles.ts';

const thai = /[\u0E00-\u0E7F]/;
/** Thai, Korean, Japanese and Chinese: the app's faces lack them, and the system's letters step in, without a weight. */
const foreign = /[\u0E00-\u0E7F\u1100-\u11FF\u2E80-\u9FFF\uAC00-\uD7AF\uF900-\uFAFF\uFF00-\uFFEF]/;

// Latin letters beside them grow a little heavier, too; a text without foreign letters stays as its face draws it.
const heavy: TextStyle = { fontWeight: '700' };

/** Thai has marks above and below its letters, up to four storeys in all. */
const raise = ({ fontSize = 0, lineHeight }: TextStyle) =>
  lineHeight ? { lineHeight: Math.max(lineHeight, Math.ceil(fontSize * 1.45)) } : undefined;

/** What a text needs beyond its whole style, a caller's line height included, for the letters that it is written in. */
export function scriptStyle(name: TextStyleName | undefined, style: StyleProp<TextStyle>, children: ReactNode) {
  const text = textOf(children);
  if (!foreign.test(text)) return undefined;
  return [name && !lightFaces.includes(name) && heavy, thai.test(text) && raise(StyleSheet.flatten(style) ?? {})];
}
