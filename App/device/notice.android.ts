import { ToastAndroid } from 'react-native';

/** Goes by itself. */
export const showNotice = (text: string) => ToastAndroid.show(text, ToastAndroid.SHORT);
