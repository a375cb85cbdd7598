/*
 * A round button that floats over the lower right corner of its container and opens the screen for
 * writing a signal; for a user whom `selectIsSignalWriter` refuses, nothing is drawn.
 */
import { StyleSheet } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { lift } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectIsSignalWriter } from '../signalTeams/selectors.ts';

/** Only for those who write for a team. */
export function ComposeSignalButton() {
  const { color3, foreground2 } = useThemeColors();
  const { tLegacy } = useLocale();
  // This hook stands inside the condition but runs on each render, after the other two; a return
  // placed above any of them would change the number of hooks between renders.
  if (!useAppSelector(selectIsSignalWriter)) return null;
  return (
    <Touchable
      aria-label={tLegacy('compose_signal')}
      onPress={() => mainNav.navigate('Modal_ComposeSignalStack')}
      style={[styles.button, lift, { backgroundColor: color3 }]}
    >
      <Icon name="edit" size={24} color={foreground2} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 20,
    bottom: 20,
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
  },
});
