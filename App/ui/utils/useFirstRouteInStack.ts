import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

/** Whether the page opened as the first of its stack. Then there is nothing in it to go back to. */
export function useFirstRouteInStack() {
  const navigation = useNavigation();
  const [isFirst] = useState(() => (navigation.getState()?.index ?? 0) === 0);
  return isFirst;
}
