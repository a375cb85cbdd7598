let left: Element | null = null;

/** The `ref` of a dialog. In a browser the keyboard's next stop is in the dialog, and afterwards where it was before. */
export function takeFocus(dialog: { focus(): void } | null) {
  if (process.env.EXPO_OS !== 'web') return;
  if (dialog) {
    left = document.activeElement;
    dialog.focus();
  } else if (left instanceof HTMLElement) left.focus({ preventScroll: true });
}
