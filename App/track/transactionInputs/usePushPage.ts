import { StackActions, useNavigation } from '@react-navigation/native';

/** Opens a page of the nearest stack that has it. A second tap, while the page comes in, opens no second one. */
export function usePushPage() {
  const navigation = useNavigation();
  return (route: string, params: object) => {
    if (navigation.isFocused()) navigation.dispatch(StackActions.push(route, params));
  };
}
