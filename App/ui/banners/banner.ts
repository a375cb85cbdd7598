import type { FailureAction } from '../../core/requests/types.ts';
import { announce } from '../../device/screenReader.ts';
import type { GlyphName } from '../icons/glyphs.ts';
import { LocaleManager } from '../locale/LocaleManager.ts';
import { createEvent } from '../utils/createEvent.ts';
import { getServerText, isApiError, isTovraError, isVLError, openErrorDetails } from './errors.ts';

export interface BannerParams {
  message: string;
  iconName?: GlyphName;
  onPress?: () => void;
}

export const bannerEvent = createEvent<BannerParams>();

/** What is being told. It waits while there is no host, and outlives the window in which it began. */
let told: BannerParams | undefined;
export const getBanner = () => told;
export const forgetBanner = () => {
  told = undefined;
};

export const bannerTakenBack = createEvent<void>();
/** Before another attempt: what was told of the last one would still stand over the page to which this one leads. */
export function takeBackBanner() {
  told = undefined;
  bannerTakenBack.emit();
}

/** Whoever raises a banner does not know the host. */
export function showVLBanner(params: BannerParams) {
  told = params;
  bannerEvent.emit(params);
  announce(params.message);
}

export const showVLSuccessBanner = (message: string) => showVLBanner({ iconName: 'Success', message });

function messageOf(action?: FailureAction): string {
  const t = LocaleManager.singleton.t;
  const payload = action?.payload;
  const status = (payload && 'status' in payload && payload.status) || 0;
  if (status === 429) return t('tooManyRequests');
  const isTheirs = (status >= 400 && status < 500) || (payload?.name === 'XHRError' && status === 0);
  if (!action || !isTheirs || !isApiError(action) || !(isTovraError(action) || isVLError(action)))
    return t('somethingWentWrongAlert.pleaseTryAgain');
  const error = getServerText(action);
  return error ? t('tapForMoreInfo', { error }) : t('somethingWentWrongAlert.tapForMoreInfo');
}

export type ErrorBannerParams = Partial<BannerParams> & { action?: FailureAction };

/** Given a failed request, it finds the words, and a tap opens the details; a `message` of the caller wins. */
export function showVLErrorBanner({ action, message, iconName, onPress }: ErrorBannerParams) {
  showVLBanner({
    iconName: iconName ?? 'Error',
    message: message ?? messageOf(action),
    onPress: action ? () => openErrorDetails(action) : onPress,
  });
}
