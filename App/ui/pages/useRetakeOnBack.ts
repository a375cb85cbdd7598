import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/** Going back means to take the photo again: the flow must forget the old one, so there is no other way out. */
export function useRetakeOnBack(onRetake: () => void) {
  const navigation = useNavigation();
  const latest = useRef(onRetake);
  useEffect(() => {
    latest.current = onRetake;
  });
  useFocusEffect(
    // The navigation library starts an effect anew for every new function.
    useCallback(() => {
      navigation.setOptions({ gestureEnabled: false });
      const listener = BackHandler.addEventListener('hardwareBackPress', () => {
        latest.current();
        return true;
      });
      return () => {
        navigation.setOptions({ gestureEnabled: true });
        listener.remove();
      };
    }, [navigation]),
  );
}
