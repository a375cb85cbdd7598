import { CommonActions, useNavigation, useRoute } from '@react-navigation/native';

/**
 * Leaves the screen that calls it, and no other: a late answer finds its form closed, or covered by a screen that was
 * opened since.
 */
export function useLeaveScreen(): () => void {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () => {
    if (navigation.isFocused()) return navigation.goBack();
    const state = navigation.getState();
    if (state?.routes.some((route) => route.key === key))
      navigation.dispatch({ ...CommonActions.goBack(), source: key, target: state.key });
  };
}
