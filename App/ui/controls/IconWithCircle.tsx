import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { Icon } from '../icons/Icon.tsx';
import { isSmall } from '../theme/screen.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props extends ComponentProps<typeof Icon> {
  circleColor?: string;
  diameter?: number;
}

export function IconWithCircle({ circleColor, diameter = isSmall() ? 24 : 28, size = 16, color, ...rest }: Props) {
  const { text2, ui2 } = useThemeColors();
  return (
    <View
      style={{
        width: diameter,
        height: diameter,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 1,
        borderColor: circleColor ?? ui2,
        borderRadius: diameter / 2,
      }}
    >
      <Icon size={size} color={color ?? text2} {...rest} />
    </View>
  );
}
