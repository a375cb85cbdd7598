/*
 * Builds the one object through which the app learns of links: the address that started it, later
 * addresses, and the navigation state a path leads to. Addresses from the device and from dynamic
 * links are tracked, rewritten and handed to useLinkedState, which cuts off the prefix and passes
 * the path back to getStateFromPath. The store is read at each call, so answers follow the current
 * state.
 */
import type { InitialState } from '@react-navigation/native';
import { useState } from 'react';
import { environment } from '../../core/environment.ts';
import type { Dispatch, GetState } from '../../core/requests/types.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { getInitialUrl, onUrl } from '../../device/links';
import { selectSplMintSymbolMap } from '../../invest/coins/selectors.ts';
import { getLinkStart } from '../../ui/utils/paths.ts';
import { dynamicLinks } from '../../vendors/firebase.ts';
import { segmentClient } from '../../vendors/segment.ts';
import { linkingConfig, tabNames } from '../open/linkFormats.ts';
import { transformCryptoLink, transformUniversalLink } from '../open/linkRewrite.ts';
import { selectNavigationTabIndex } from '../open/navigation/selectors.ts';
import { useFallbackInitialURL } from './fallbackInitialURL.ts';
import { handlePath } from './handlePath.ts';

const { dotComUrl, solanaScheme, tovraComUrl, tovraScheme, tovraUsUrl, vellarinScheme } = environment;

/**
 * pathOf takes the first entry that the address begins with. Entries ending in ":" or "://" count
 * as schemes and lose the slashes after them; web addresses keep theirs.
 */
const prefixes = [`${vellarinScheme}://`, `${tovraScheme}://`, `${solanaScheme}:`, dotComUrl, tovraUsUrl, tovraComUrl];

/** A source that fails or hangs must not hold the app on its loading screen. */
const within = <T>(answer: Promise<T>, ms = 1500): Promise<T | null> =>
  Promise.race([
    answer.catch(() => null),
    new Promise<null>((resolve) => {
      // The timer is not cancelled: when the answer wins the race, this later resolve has no
      // effect.
      setTimeout(() => resolve(null), ms);
    }),
  ]);

const trackLink = (url: string) => segmentClient.track('Deep Link Opened', { url: getLinkStart(url) });

function createLinking({ dispatch, getState }: { dispatch: Dispatch; getState: GetState }, fallbackUrl: string | null) {
  const rewrite = (url: string) =>
    transformCryptoLink(transformUniversalLink(url), { splMintSymbolMap: selectSplMintSymbolMap(getState()) });

  return {
    prefixes,
    config: linkingConfig,
    /** Where the app starts without a link: the tab that was last used. */
    getHomeState(): InitialState {
      // An index without a tab name gives undefined, and the start falls back to InvestTab.
      const name = tabNames[selectNavigationTabIndex(getState())] ?? 'InvestTab';
      return { routes: [{ name: 'Home', state: { routes: [{ name }] } }] };
    },
    /** The link that started the app, if any. */
    async getInitialURL(): Promise<string | null> {
      // Both sources are asked at once, so two that hang cost about 1500 ms together, not 3000.
      const [platformUrl, dynamicLink] = await Promise.all([
        within(getInitialUrl()),
        within(dynamicLinks.getInitialLink()),
      ]);
      const url = platformUrl || fallbackUrl;
      if (!url) return null;
      trackLink(url);
      return dynamicLink?.url || rewrite(url);
    },
    /** Gives the function that stops listening. */
    subscribe(listener: (url: string) => void): () => void {
      // Tracking comes before rewriting, so it sees the address as it arrived.
      const deliver = (url: string) => {
        trackLink(url);
        listener(rewrite(url));
      };
      const stops = [onUrl(deliver), dynamicLinks.onLink(({ url }) => deliver(url))];
      return () => {
        for (const stop of stops) stop();
      };
    },
    /** The place that a link leads to. It also does what the link asks for. */
    getStateFromPath: (path: string) => handlePath(path, { dispatch, getState }),
  };
}

export type AppLinking = ReturnType<typeof createLinking>;

export function useLinking(): AppLinking {
  const store = useAppStore();
  const fallbackUrl = useFallbackInitialURL();
  // The initializer runs on the first render only, which keeps the object's identity stable. The
  // effect in useLinkedState depends on it: a new object would subscribe again and ask for the
  // initial address again.
  const [linking] = useState(() => createLinking(store, fallbackUrl));
  return linking;
}
