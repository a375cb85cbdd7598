import { Alert } from 'react-native';

export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

/** The phone's own dialog. `onDismiss` hears of one that was closed without a button; only then can it be. */
export function showAlert(title: string, message?: string, buttons?: AlertButton[], onDismiss?: () => void) {
  Alert.alert(title, message, buttons, { cancelable: !!onDismiss, onDismiss });
}
