import { environment } from '../../core/environment.ts';
import { getExchangeUrl } from '../../core/requests/exchange.ts';
import type { ResultAction } from '../../core/requests/types.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { updateRegion } from '../../core/tovraUser/actions.ts';
import type { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useGeetestCaptcha } from './useGeetestCaptcha.tsx';
import { useRecaptcha } from './useRecaptcha.tsx';

interface Options {
  /** Of the account; the one chosen in the app unless told. */
  region?: TOVRA_REGIONS;
  /** Signing in goes without a captcha where the exchange allows it. */
  checkCanSkip?: boolean;
}

export const isCaptchaRefused = ({ error, payload }: ResultAction) =>
  !!error &&
  payload.name === 'ApiError' &&
  [payload.response.error, payload.response.message].some((text) => text?.includes('Invalid captcha'));

/**
 * Sends a request of the exchange with its captcha. Where the hidden one is refused, the user solves another, once: such
 * requests go without a banner, and the page tells of the refusal that is left.
 * Nothing comes back when he closed it, or knows that it failed: then nothing, or nothing more, has been sent. Nor does
 * it when `request` gives none.
 */
export function useCaptchaRequest(action: string, options: Options = {}) {
  const { dispatch, getState } = useAppStore();
  const chosen = useAppSelector(selectTovraRegion);
  const region = options.region ?? chosen;
  const geetest = useGeetestCaptcha(region, options.checkCanSkip);
  const domain = getExchangeUrl(region);
  const recaptcha = useRecaptcha({ siteKey: environment.recaptchaTovraSiteKey, domain, action, isReplaceable: true });
  const view = (
    <>
      {recaptcha.view}
      {geetest.view}
    </>
  );

  /** Gives no `captcha` where the exchange asks for none. */
  const solve = async () => {
    const isNeedless = await geetest.isNeedless();
    const captcha = isNeedless ? undefined : await geetest.startCaptcha();
    return { captcha, isOver: !isNeedless && !captcha };
  };
  const send = async <Answer,>(
    request: (captcha: object | undefined) => Promise<ResultAction<Answer> | undefined>,
  ): Promise<ResultAction<Answer> | undefined> => {
    const token = await recaptcha.take();
    const first = token ? undefined : await solve();
    if (first?.isOver) return undefined;
    let answer = await request(first?.captcha ?? { recaptcha_challenge: token });

    // What stands in for a captcha is refused for good: kept, it would lock this phone out.
    if (answer && isCaptchaRefused(answer) && options.checkCanSkip)
      dispatch(updateRegion(selectTovraRegion(getState())));
    if (token && answer && isCaptchaRefused(answer)) {
      const second = await solve();
      if (second.isOver) return undefined;
      answer = await request(second.captcha);
    }
    if (answer?.error) geetest.refreshChallenge();
    return answer;
  };
  return { view, send };
}
