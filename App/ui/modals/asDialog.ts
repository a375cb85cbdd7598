import type { HostInstance } from 'react-native';
import { readFrom } from '../../device/screenReader.ts';

let left: Element | null = null;

/**
 * The `ref` of a dialog. In a browser the keyboard's next stop is in the dialog, and afterwards where it was before. On a
 * phone the screen reader goes on in the dialog.
 */
function takeFocus(dialog: HostInstance | null) {
  if (process.env.EXPO_OS !== 'web') {
    if (dialog) readFrom(dialog);
  } else if (dialog) {
    left = document.activeElement;
    dialog.focus();
    // The frame is for what can be pressed. Around the whole screen it looks like a fault.
    if (dialog instanceof HTMLElement) dialog.style.outline = 'none';
  } else if (left instanceof HTMLElement) left.focus({ preventScroll: true });
}

/** Makes a view a dialog: browsers and iPhones then leave out what lies beside it. `DialogWindow` sees to Android. */
export const asDialog = {
  ref: takeFocus,
  tabIndex: -1,
  role: 'dialog',
  'aria-modal': true,
  accessibilityViewIsModal: true,
} as const;
