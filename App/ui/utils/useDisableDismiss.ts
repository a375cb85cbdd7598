import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { BackHandler } from 'react-native';

/** For screens that must not be left by the back swipe or the phone's back button. */
export function useDisableDismiss(enabled = true) {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    if (!enabled) return;
    navigation.setOptions({ gestureEnabled: false });
    const listener = BackHandler.addEventListener('hardwareBackPress', () => true);
    return () => {
      navigation.setOptions({ gestureEnabled: true });
      listener.remove();
    };
  }, [enabled, navigation]);
}
