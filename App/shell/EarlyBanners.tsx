import { useEffect } from 'react';
import { type BannerParams, bannerEvent } from '../ui/banners/banner.ts';

const early: BannerParams[] = [];
const stop = bannerEvent.on((banner) => early.push(banner));

/** Stands behind the banner's host, and hands on what a link had to say before the first screen stood. */
export function EarlyBanners() {
  useEffect(() => {
    stop();
    for (const banner of early.splice(0)) bannerEvent.emit(banner);
  }, []);
  return null;
}
