import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/**
 * For screens that must not be left by the back swipe or the phone's back button, while they are in front. The button
 * may do something else there.
 */
export function useDisableDismiss(enabled = true, onBackButton?: () => void) {
  const navigation = useNavigation();
  const latest = useRef(onBackButton);
  useEffect(() => {
    latest.current = onBackButton;
  });
  useFocusEffect(
    // The navigation library starts an effect anew for every new function.
    useCallback(() => {
      if (!enabled) return;
      navigation.setOptions({ gestureEnabled: false });
      const listener = BackHandler.addEventListener('hardwareBackPress', () => {
        latest.current?.();
        return true;
      });
      return () => {
        navigation.setOptions({ gestureEnabled: true });
        listener.remove();
      };
    }, [enabled, navigation]),
  );
}
