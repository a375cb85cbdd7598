import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { sharePicture } from '../../device/share.ts';
import { takePicture } from '../../device/takePicture.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';

export interface ScreenshotOptions {
  /** Each adds a hashtag. Without any, the message alone is shared, if there is one. */
  coins?: { symbol?: string; displaySymbol?: string }[];
  message?: string;
}

const title = 'via @tovra_app';

export function getShareText({ coins = [], message }: ScreenshotOptions = {}): string {
  if (!coins.length && message) return message;
  const hashtags = coins.length ? coins.map(getCoinDisplaySymbol) : ['bitcoin'];
  return [`${title}\n\n#crypto`, ...hashtags].join(' #');
}

/** Shares a picture of a mounted view. Whoever closes the share sheet hears nothing more of it. */
export async function takeScreenshot(view: ComponentRef<typeof View> | null, options?: ScreenshotOptions) {
  if (!view) return;
  AnalyticsLegacy.logEvent('Share Screenshot Tapped');
  const picture = await takePicture(view).catch(() => undefined);
  if (picture) await sharePicture(picture, { title, message: getShareText(options) });
}
