import { useEffect, useRef } from 'react';
import {
  Dimensions,
  Keyboard,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  type ScrollViewInstance,
  TextInput,
  type TextInputInstance,
} from 'react-native';
import { space } from '../../ui/theme/space.ts';
import { accessoryHeight } from '../transactionInputs/phoneHeight.ts';
import { bottomBarHeight } from './layout.ts';

const getField = () =>
  Platform.OS === 'web'
    ? (TextInput.State.currentlyFocusedField() as unknown as TextInputInstance | null)
    : TextInput.State.currentlyFocusedInput();

/** Where the keyboard begins; in a browser, the form's buttons. */
const getFloor = () =>
  Platform.OS === 'web' ? Dimensions.get('window').height - bottomBarHeight : Keyboard.metrics()?.screenY;

/** Phones bring a field above the keyboard, but not above the bar that stands on it. Goes on the list and around its rows. */
export function useRevealField() {
  const list = useRef<ScrollViewInstance>(null);
  const offset = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const reveal = () =>
    getField()?.measureInWindow((_x, y, _width, height) => {
      const hidden = y + height + space[24] + accessoryHeight - (getFloor() ?? Number.POSITIVE_INFINITY);
      if (hidden > 0) list.current?.scrollTo({ y: offset.current + hidden });
    });
  return {
    list,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
    },
    /** Once the keyboard has come up. */
    onFocus: () => {
      clearTimeout(timer.current);
      timer.current = setTimeout(reveal, 350);
    },
  };
}
