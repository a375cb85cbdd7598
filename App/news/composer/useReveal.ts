import { type RefObject, useEffect, useRef } from 'react';
import { Platform, type ScrollViewInstance, type TextInputInstance } from 'react-native';
import { PHONE_MEETS_HEIGHT_REQS } from '../../track/transactionInputs/phoneHeight.ts';

export type ScrollViewRef = RefObject<ScrollViewInstance | null>;

/** iOS leaves a field below the keyboard, and below the bar that stands on it. */
export function useReveal(scrollView: ScrollViewRef) {
  const input = useRef<TextInputInstance>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const reveal = () => {
    if (Platform.OS !== 'ios' || !input.current?.isFocused()) return;
    const extraHeight = PHONE_MEETS_HEIGHT_REQS ? 200 : 150;
    scrollView.current?.scrollResponderScrollNativeHandleToKeyboard(input.current, extraHeight, true);
  };
  /** Once the keyboard has come up. */
  const revealSoon = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(reveal, 500);
  };
  return { input, reveal, revealSoon };
}
