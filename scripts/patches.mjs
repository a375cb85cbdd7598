// Runs after each installation of the packages, and mends in them what cannot be set from outside.
import { readFileSync, writeFileSync } from 'node:fs';

const webView = 'node_modules/react-native-webview/android/src';
const java = 'java/com/reactnativecommunity/webview';

/**
 * On Android a page in a web view may film and listen without a question as soon as the app itself may: who has scanned a
 * QR code once could be watched by any article. Here "deny" counts there as it does on iOS.
 */
const patches = [
  {
    file: `${webView}/main/${java}/RNCWebView.java`,
    after: 'protected boolean messagingEnabled = false;',
    add: 'protected boolean deniesMediaCapture = false;',
  },
  {
    file: `${webView}/newarch/com/reactnativecommunity/webview/RNCWebViewManager.java`,
    after: 'public void setMediaCapturePermissionGrantType(RNCWebViewWrapper view, @Nullable String value) {',
    add: 'view.getWebView().deniesMediaCapture = "deny".equals(value);',
  },
  {
    file: `${webView}/main/${java}/RNCWebChromeClient.java`,
    after: 'public void onPermissionRequest(final PermissionRequest request) {',
    add: 'if (mWebView.deniesMediaCapture) { request.deny(); return; }',
  },
];

for (const { file, after, add } of patches) {
  const code = readFileSync(file, 'utf8');
  if (code.includes(add)) continue;
  if (!code.includes(after)) throw new Error(`${file} has changed: look whether scripts/patches.mjs is still needed`);
  writeFileSync(file, code.replace(after, `${after} ${add}`));
}
