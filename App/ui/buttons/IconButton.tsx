import { StyleSheet } from 'react-native';
import type { GlyphName } from '../icons/glyphs.ts';
import { Icon } from '../icons/Icon.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { radius } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { raised } from './Button.tsx';
import { Touchable, type TouchableProps } from './Touchable.tsx';

interface Props extends Omit<TouchableProps, 'style' | 'children'> {
  name: GlyphName;
  variant: 'foreground' | 'dimmedForeground';
}

export function IconButton({ name, variant, ...rest }: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  return (
    <Touchable {...rest} style={[styles.square, styles[variant]]}>
      <Icon name={name} size={24} color={colors.background} />
    </Touchable>
  );
}

const createStyles = (colors: ThemeColors, small: boolean) => {
  const side = small ? 44 : 48;
  return StyleSheet.create({
    square: {
      width: side,
      height: side,
      maxWidth: side,
      maxHeight: side,
      borderRadius: radius.chip,
      alignItems: 'center',
      justifyContent: 'center',
      ...raised,
    },
    foreground: { backgroundColor: colors.foreground },
    dimmedForeground: { backgroundColor: 'grey' },
  });
};
