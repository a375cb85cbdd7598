import type { ReactNode } from 'react';
import type { TextStyle } from 'react-native';
import { lightFaces, type TextStyleName, textStyles } from './textStyles.ts';

const thai = /[\u0E00-\u0E7F]/;
/** Thai, Korean, Japanese and Chinese: the app's faces lack them, and the system's letters step in, without a weight. */
const foreign = /[\u0E00-\u0E7F\u1100-\u11FF\u2E80-\u9FFF\uAC00-\uD7AF\uF900-\uFAFF\uFF00-\uFFEF]/;

// Latin letters beside them grow a little heavier, too; a text without foreign letters stays as its face draws it.
const heavy: TextStyle = { fontWeight: '700' };

/** Thai has marks above and below its letters, up to four storeys in all. */
const raise = ({ fontSize = 0, lineHeight }: TextStyle) =>
  lineHeight ? { lineHeight: Math.max(lineHeight, Math.ceil(fontSize * 1.45)) } : undefined;

/** What a text needs beyond its named style for the letters that it is written in. */
export function scriptStyle(name: TextStyleName, children: ReactNode) {
  const text = Array.isArray(children) ? children.filter((part) => typeof part === 'string').join('') : children;
  if (typeof text !== 'string' || !foreign.test(text)) return undefined;
  return [!lightFaces.includes(name) && heavy, thai.test(text) && raise(textStyles[name])];
}
