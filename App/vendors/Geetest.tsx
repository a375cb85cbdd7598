import { environment } from '../core/environment.ts';
import { WebView } from '../device/WebView';
import { captchaPage, quote } from './captchaPage.ts';

export interface GeetestChallenge {
  challenge: string;
  gt: string;
}
/** `solved` holds what proves it, for the server that gave the challenge. */
export type GeetestEnd = { solved: object } | 'closed' | 'failed';

interface Props {
  challenge: GeetestChallenge;
  /** The site of the server that gave the challenge. */
  domain: string;
  onLoad: () => void;
  onEnd: (end: GeetestEnd) => void;
}

const source = ({ challenge, gt }: GeetestChallenge, domain: string) =>
  environment.vendorPagesUrl
    ? { uri: `${environment.vendorPagesUrl}/geetest?${new URLSearchParams({ challenge, gt })}` }
    : captchaPage(
        domain,
        'https://static.geetest.com/static/js/gt.0.4.9.js',
        `initGeetest({ ...${quote({ challenge, gt, new_captcha: false })}, offline: false, product: 'bind' }, (captcha) =>
  captcha
    .onReady(() => captcha.verify())
    .onSuccess(() => say(JSON.stringify({ solved: captcha.getValidate() })))
    .onClose(() => say('closed'))
    .onError(() => say('failed')));`,
      );

/** The pages that stand in for it send the same words. */
function readEnd(text: string): GeetestEnd {
  if (text === 'closed') return text;
  try {
    const { solved } = JSON.parse(text);
    return solved ? { solved } : 'failed';
  } catch {
    return 'failed';
  }
}

/** A puzzle for the user. It covers the page that it is drawn on. */
export const Geetest = ({ challenge, domain, onLoad, onEnd }: Props) => (
  <WebView
    source={source(challenge, domain)}
    onLoadEnd={onLoad}
    onError={() => onEnd('failed')}
    onMessage={(text) => onEnd(readEnd(text))}
    style={{ backgroundColor: 'transparent' }}
  />
);
