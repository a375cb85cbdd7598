import { StyleSheet, View } from 'react-native';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** Until the pages of the first start are loaded: nobody sees the app for a moment, and then its greeting. */
export function FirstRunCover() {
  const { background } = useThemeColors();
  if (useOnboardingValue('dismissedOnboardingPrompt')) return null;
  return <View style={[StyleSheet.absoluteFill, { backgroundColor: background }]} />;
}
