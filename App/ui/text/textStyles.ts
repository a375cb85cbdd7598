import { Platform, StyleSheet, type TextStyle } from 'react-native';
import { isMid, isSmall } from '../theme/screen.ts';

/** A face is picked by its name and gets no weight: Android would thicken it again. */
export const fontFamily = {
  heavy: 'ApercuPro-Bold',
  medium: 'ApercuPro-Medium',
  regular: 'ApercuPro',
} as const;

export type TextStyleName =
  | 'H1'
  | 'H2'
  | 'H3'
  | 'H4'
  | 'H5'
  | 'H6'
  | 'button'
  | 'buttonM'
  | 'p'
  | 'pBold'
  | 'small'
  | 'smallBold'
  | 'xs'
  | 'xsBold';

/** Headings need a line height, too: the face's own is made for small text. */
type Size = [size: number, lineHeight?: number];

const small: Record<TextStyleName, Size> = {
  H1: [50, 58],
  H2: [34, 42],
  H3: [27, 34],
  H4: [22, 28],
  H5: [19, 24],
  H6: [17, 22],
  button: [16],
  buttonM: [13, 18],
  p: [13],
  pBold: [13, 18],
  small: [11],
  smallBold: [11],
  xs: [10],
  xsBold: [10],
};

const large: Record<TextStyleName, Size> = {
  H1: [70, 80],
  H2: [48, 56],
  H3: [32, 38],
  H4: [27, 34],
  H5: [22, 28],
  H6: [19, 24],
  button: [19],
  buttonM: [14, 18],
  p: [16, 22],
  pBold: [16, 22],
  small: [13, 16],
  smallBold: [13, 16],
  xs: [11, 14],
  xsBold: [11, 14],
};

const mid: Record<TextStyleName, Size> = { ...large, H4: [24, 30], p: [14, 22] };

const caption: Partial<Record<TextStyleName, TextStyle>> = {
  button: { letterSpacing: 2, textTransform: 'uppercase' },
  buttonM: { letterSpacing: 1, textTransform: 'uppercase' },
};

export const lightFaces: readonly TextStyleName[] = ['p', 'small', 'xs'];

// Phones find letters that a face lacks (Thai, Chinese ...) by themselves; a browser is told where to look.
const face = (name: string) => (Platform.OS === 'web' ? `${name}, system-ui, sans-serif` : name);

const styleOf = (name: TextStyleName, [fontSize, lineHeight]: Size): TextStyle => ({
  fontFamily: face(lightFaces.includes(name) ? fontFamily.medium : fontFamily.heavy),
  fontSize,
  ...(lineHeight ? { lineHeight } : {}),
  ...caption[name],
});

const sizes = isSmall() ? small : isMid() ? mid : large;

export const textStyles = StyleSheet.create(
  Object.fromEntries(
    Object.entries(sizes).map(([name, size]) => [name, styleOf(name as TextStyleName, size)]),
  ) as Record<TextStyleName, TextStyle>,
);

/** Figures in columns, and wherever a price ticks. */
export const tabular = { fontVariant: ['tabular-nums'], letterSpacing: -0.3 } satisfies TextStyle;
/** The same from size 27 up. */
export const tabularLarge = { fontVariant: ['tabular-nums'], letterSpacing: -0.9 } satisfies TextStyle;
