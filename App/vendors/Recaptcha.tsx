import { StyleSheet, View } from 'react-native';
import { environment } from '../core/environment.ts';
import { WebView } from '../device/WebView';
import { captchaPage, quote } from './captchaPage.ts';

interface Props {
  siteKey: string;
  /** The site to which the key belongs. */
  domain: string;
  /** What the token is for. */
  action: string;
  /** Soon after it appears, and again before the token runs out. */
  onToken: (token: string) => void;
}

/** A token holds for two minutes. */
const lifetime = 110_000;

const source = ({ siteKey, domain, action }: Omit<Props, 'onToken'>) =>
  environment.vendorPagesUrl
    ? { uri: `${environment.vendorPagesUrl}/recaptcha?${new URLSearchParams({ action })}` }
    : captchaPage(
        domain,
        `https://www.google.com/recaptcha/api.js?render=${encodeURIComponent(siteKey)}`,
        `const ask = () => grecaptcha.execute(${quote(siteKey)}, { action: ${quote(action)} }).then(say);
grecaptcha.ready(() => { ask(); setInterval(ask, ${lifetime}); });`,
      );

/** Finds out by itself whether a person is at work. Nothing of it is seen. */
export const Recaptcha = ({ onToken, ...page }: Props) => (
  <View aria-hidden pointerEvents="none" style={styles.hidden}>
    <WebView source={source(page)} onMessage={(token) => token && onToken(token)} />
  </View>
);

const styles = StyleSheet.create({ hidden: { position: 'absolute', width: 0, height: 0, opacity: 0 } });
