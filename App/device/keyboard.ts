import { useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';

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

export const useKeyboardVisible = () => useSyncExternalStore(onKeyboardChange, Keyboard.isVisible);

export const dismissKeyboard = () => Keyboard.dismiss();
