import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { BackHandler } from 'react-native';

/** For screens that must not be left by the back swipe or the phone's back button, while they are in front. */
export function useDisableDismiss(enabled = true) {
  const navigation = useNavigation();
  useFocusEffect(
    useCallback(() => {
      if (!enabled) return;
      navigation.setOptions({ gestureEnabled: false });
      const listener = BackHandler.addEventListener('hardwareBackPress', () => true);
      return () => {
        navigation.setOptions({ gestureEnabled: true });
        listener.remove();
      };
    }, [enabled, navigation]),
  );
}
