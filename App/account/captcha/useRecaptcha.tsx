import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Deferred } from '../../core/Deferred.ts';
import { environment } from '../../core/environment.ts';
import { Recaptcha } from '../../vendors/Recaptcha.tsx';

interface Options {
  siteKey: string;
  /** The site to which the key belongs. */
  domain: string;
  action: string;
  /** Another captcha stands in for it: then nobody waits a second time. */
  isReplaceable?: boolean;
}

/** Milliseconds that a press waits for a token that is on its way, and once more for that of a page loaded anew. */
const patience = 5000;
/** The view renews it earlier; a phone that slept could not. */
const lifetime = 118_000;

/**
 * Tokens of the hidden captcha, whose view stands somewhere on the page. `take` gives one away, or "" when none can be
 * had; it serves one request, and the next one is fetched at once. Whoever closes the page meanwhile hears nothing more.
 */
export function useRecaptcha({ siteKey, domain, action, isReplaceable = false }: Options): {
  view: ReactNode;
  take: () => Promise<string>;
} {
  const [visit, setVisit] = useState(0);
  const held = useRef({ token: '', domain: '', until: 0 });
  const awaited = useRef<Deferred | null>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const keep = (token: string) => {
    held.current = { token, domain, until: Date.now() + lifetime };
    awaited.current?.resolve();
  };
  const isHeld = () => held.current.domain === domain && Date.now() < held.current.until;
  const loadAnew = () => setVisit((last) => last + 1);
  const wait = async () => {
    awaited.current = new Deferred();
    timer.current = setTimeout(awaited.current.resolve, patience);
    await awaited.current.promise;
    clearTimeout(timer.current);
  };

  const take = async () => {
    if (!siteKey) return '';
    if (!isHeld() && !environment.bypassCaptcha) {
      // One that ran out while the phone slept is not renewed by itself.
      if (held.current.until) loadAnew();
      await wait();
      // A page that could not load in an outage stays as it is. On a slow line it may be nearly there: so not earlier.
      if (!isHeld()) {
        loadAnew();
        if (!isReplaceable) await wait();
      }
    }
    const token = isHeld() ? held.current.token : '';
    held.current = { token: '', domain: '', until: 0 };
    // What is still on its way serves the next press.
    if (token) loadAnew();
    return token;
  };
  const view = siteKey ? (
    <Recaptcha key={`${visit} ${domain}`} siteKey={siteKey} domain={domain} action={action} onToken={keep} />
  ) : null;
  return { view, take };
}
