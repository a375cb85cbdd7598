/** A web page inside a screen. */
export { WebView } from 'react-native-webview';
