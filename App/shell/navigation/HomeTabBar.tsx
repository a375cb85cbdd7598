import { BottomTabBar, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { type LayoutChangeEvent, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props extends BottomTabBarProps {
  onLayout?: (event: LayoutChangeEvent) => void;
}

export function HomeTabBar({ onLayout, ...props }: Props) {
  const { background, rules } = useThemeColors();
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      onLayout={onLayout}
      style={{ backgroundColor: background, borderTopColor: rules, borderTopWidth: 1, paddingBottom: bottom ? 0 : 16 }}
    >
      <BottomTabBar {...props} />
    </View>
  );
}
