import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { clearSpace, type GlyphName, glyphs } from './glyphs.ts';

interface Props extends Omit<ComponentProps<typeof Text>, 'children'> {
  name: GlyphName;
  size?: number;
  color?: string;
  /** At the side of a screen or row: the glyph's line, not its box, meets that edge. */
  flush?: 'left' | 'right';
}

/** Small glyphs are drawn in bold lines, large ones in light lines: all look equally strong. */
const weight = (size: number) => (size < 19 ? 0x400 : size < 29 ? 0 : 0x800);

/** Hidden from screen readers unless it has a label: what stands around it speaks. */
export function Icon({ name, size = 24, color, flush, style, ...rest }: Props) {
  const code = glyphs[name];
  const [left, right] = clearSpace[name] ?? [0, 0];
  const shift = flush === 'left' ? -left : flush === 'right' ? right : 0;
  return (
    <Text
      allowFontScaling={false}
      aria-hidden={!rest['aria-label']}
      selectable={false}
      {...rest}
      style={[
        { fontFamily: 'icomoon', fontSize: size, lineHeight: size, color },
        shift !== 0 && { transform: [{ translateX: Math.round(shift * size) }] },
        style,
      ]}
    >
      {code ? String.fromCodePoint(code + weight(size)) : ''}
    </Text>
  );
}
