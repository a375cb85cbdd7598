import { StyleSheet } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { radius } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  name: 'FullScreen' | 'ExitFullScreen';
  label: string;
  onPress: () => void;
}

/** Lies in the lower left corner of a chart; the candles shine through. */
export function ExpandButton({ name, label, onPress }: Props) {
  const { background, foreground, ui2 } = useThemeColors();
  return (
    <Touchable
      aria-label={label}
      onPress={onPress}
      style={[styles.round, { backgroundColor: `${background}66`, borderColor: ui2 }]}
    >
      {/* Only one of the two has clear space around its mark: both marks are 12 wide. */}
      <Icon name={name} size={name === 'FullScreen' ? 27 : 19} color={foreground} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  round: {
    position: 'absolute',
    bottom: 30,
    left: 11,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: radius.pill,
  },
});
