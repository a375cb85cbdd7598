import { useSyncExternalStore } from 'react';
import { Keyboard, type KeyboardEvent, Platform, TextInput } from 'react-native';

/** Gives back what ends the listening. */
export function onKeyboardChange(listener: (isVisible: boolean) => void): () => void {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', () => listener(true)),
    Keyboard.addListener('keyboardDidHide', () => listener(false)),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

export const useKeyboardVisible = () => useSyncExternalStore(onKeyboardChange, () => Keyboard.isVisible());

export const dismissKeyboard = () => Keyboard.dismiss();

/** Where letters land now. */
export const getFocusedField = (): unknown => TextInput.State.currentlyFocusedInput();

/** Where the keyboard begins in the window; nothing while there is none. */
export const getKeyboardTop = (): number | undefined => Keyboard.metrics()?.screenY;

/**
 * Tells the same at each change. iPhones say it as the keyboard sets off: what the listener then changes moves along.
 * Gives back what ends the listening.
 */
export function onKeyboardMove(listener: (top: number | undefined) => void): () => void {
  const [shows, hides] =
    Platform.OS === 'ios'
      ? (['keyboardWillShow', 'keyboardWillHide'] as const)
      : (['keyboardDidShow', 'keyboardDidHide'] as const);
  const tell = (event: KeyboardEvent, top?: number) => {
    Keyboard.scheduleLayoutAnimation(event);
    listener(top);
  };
  const subscriptions = [
    Keyboard.addListener(shows, (event) => tell(event, event.endCoordinates.screenY)),
    Keyboard.addListener(hides, (event) => tell(event)),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}
