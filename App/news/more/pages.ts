export interface MoreTabPage {
  key: 'news' | 'signals' | 'track' | 'markets';
  /** For the analytics. */
  pageName: string;
  titleKey: string;
}
export type MoreTabKey = MoreTabPage['key'];

/** In the order of the tabs. */
export const moreTabPages: readonly MoreTabPage[] = [
  { key: 'news', pageName: 'NewsTab', titleKey: 'tabs.news' },
  { key: 'signals', pageName: 'SignalsTab', titleKey: 'tabs.signal' },
  { key: 'track', pageName: 'TrackTab', titleKey: 'tabs.track' },
  { key: 'markets', pageName: 'MarketsTab', titleKey: 'tabs.market' },
];
