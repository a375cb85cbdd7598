let left: Element | null = null;

/** The `ref` of a dialog. In a browser the keyboard's next stop is in the dialog, and afterwards where it was before. */
export function takeFocus(dialog: { focus(): void } | null) {
  if (process.env.EXPO_OS !== 'web') return;
  if (dialog) {
    left = document.activeElement;
    dialog.focus();
    // The frame is for what can be pressed. Around the whole screen it looks like a fault.
    if (dialog instanceof HTMLElement) dialog.style.outline = 'none';
  } else if (left instanceof HTMLElement) left.focus({ preventScroll: true });
}
