/*
 * A round button that shows the selected team's logo and calls onPress. It changes no team itself;
 * that is up to the caller.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { edge } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { TeamLogo } from './TeamLogo.tsx';

export function TeamSwitchButton({ selectedTeamId, onPress }: { selectedTeamId: string; onPress: () => void }) {
  const { rules } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <Touchable
      aria-label={tLegacy('change_teams')}
      onPress={onPress}
      style={[styles.button, { backgroundColor: rules }]}
    >
      <TeamLogo selectedTeamId={selectedTeamId} style={styles.logo} />
    </Touchable>
  );
}

/**
 * The radius is half of 32, which makes a circle. The 17 by 17 logo replaces TeamLogo's default of
 * 39, which would not fit inside.
 */
const styles = StyleSheet.create({
  button: {
    width: 32,
    height: 32,
    marginLeft: edge.text,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
  },
  logo: { width: 17, height: 17 },
});
