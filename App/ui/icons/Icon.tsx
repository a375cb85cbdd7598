import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { type GlyphName, glyphs } from './glyphs.ts';

interface Props extends Omit<ComponentProps<typeof Text>, 'children'> {
  name: GlyphName;
  size?: number;
  color?: string;
}

/** Small glyphs are drawn in bold lines, large ones in light lines: all look equally strong. */
const weight = (size: number) => (size < 19 ? 0x400 : size < 29 ? 0 : 0x800);

/** Hidden from screen readers unless it has a label: what stands around it speaks. */
export function Icon({ name, size = 24, color, style, ...rest }: Props) {
  const code = glyphs[name];
  return (
    <Text
      allowFontScaling={false}
      aria-hidden={!rest['aria-label']}
      selectable={false}
      {...rest}
      style={[{ fontFamily: 'icomoon', fontSize: size, lineHeight: size, color }, style]}
    >
      {code ? String.fromCodePoint(code + weight(size)) : ''}
    </Text>
  );
}
