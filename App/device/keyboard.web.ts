import { useSyncExternalStore } from 'react';

// A browser does not tell whether a keyboard is up. Where text can be typed, it is taken to be.

const TYPED = /^(|text|search|email|password|number|tel|url|date|time)$/;
const isTyped = (element: EventTarget | null) =>
  element instanceof HTMLTextAreaElement || (element instanceof HTMLInputElement && TYPED.test(element.type));

const isVisible = () => typeof document !== 'undefined' && isTyped(document.activeElement);

/** Gives back what ends the listening. */
export function onKeyboardChange(listener: (isVisible: boolean) => void): () => void {
  const focus = (event: FocusEvent) => isTyped(event.target) && listener(true);
  const blur = (event: FocusEvent) => isTyped(event.target) && !isTyped(event.relatedTarget) && listener(false);
  document.addEventListener('focusin', focus);
  document.addEventListener('focusout', blur);
  return () => {
    document.removeEventListener('focusin', focus);
    document.removeEventListener('focusout', blur);
  };
}

export const useKeyboardVisible = () => useSyncExternalStore(onKeyboardChange, isVisible, () => false);

export const dismissKeyboard = () => {
  const { activeElement } = document;
  if (activeElement instanceof HTMLElement && isTyped(activeElement)) activeElement.blur();
};

/** Where letters land now. */
export const getFocusedField = (): unknown => (isVisible() ? document.activeElement : null);

// A browser makes room for its keyboard by itself.
export const getKeyboardTop = (): number | undefined => undefined;
export const onKeyboardMove =
  (_listener: (top: number | undefined) => void): (() => void) =>
  () => {};
