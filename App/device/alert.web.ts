import { useSyncExternalStore } from 'react';
import type { AlertButton } from './alert.ts';

export type { AlertButton };
export interface ShownAlert {
  title: string;
  message: string | undefined;
  buttons: AlertButton[];
  onDismiss: (() => void) | undefined;
}

let waiting: readonly ShownAlert[] = [];
const listeners = new Set<() => void>();

function update(next: readonly ShownAlert[]) {
  waiting = next;
  for (const listener of listeners) listener();
}
function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Drawn by `AlertHost`, one after the other. */
export function showAlert(title: string, message?: string, buttons?: AlertButton[], onDismiss?: () => void) {
  update([...waiting, { title, message, buttons: buttons?.length ? buttons : [{ text: 'OK' }], onDismiss }]);
}

export const getAlerts = () => waiting;
export const useCurrentAlert = () => useSyncExternalStore(subscribe, () => waiting[0]);

export function closeAlert(alert: ShownAlert, button: AlertButton | undefined) {
  update(waiting.filter((one) => one !== alert));
  if (button) button.onPress?.();
  else alert.onDismiss?.();
}

/** Escape, or a click beside the dialog: closes it only when there is an answer that this can mean. */
export function dismissAlert(alert: ShownAlert) {
  const cancel = alert.buttons.find(({ style }) => style === 'cancel');
  const only = alert.buttons.length === 1 ? alert.buttons[0] : undefined;
  if (alert.onDismiss) closeAlert(alert, undefined);
  else if (cancel ?? only) closeAlert(alert, cancel ?? only);
}
