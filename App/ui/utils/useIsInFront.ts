import { type NavigationProp, type ParamListBase, useNavigation, useRoute } from '@react-navigation/native';

/** Whether the page that calls is still in front of its stack: who has left it while it waited has changed their mind. */
export function useIsInFront() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { key } = useRoute();
  return () => {
    const state = navigation.getState();
    return state?.routes[state.index]?.key === key;
  };
}
