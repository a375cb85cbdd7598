import type { ReactNode } from 'react';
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

function useBothCaptchas(action: string, { region, checkCanSkip }: Options) {
  const chosen = useAppSelector(selectTovraRegion);
  const geetest = useGeetestCaptcha(region ?? chosen, checkCanSkip);
  const domain = getExchangeUrl(region ?? chosen);
  const recaptcha = useRecaptcha({ siteKey: environment.recaptchaTovraSiteKey, domain, action });
  const view = (
    <>
      {recaptcha.view}
      {geetest.view}
    </>
  );
  return { recaptcha, geetest, view };
}

/**
 * What proves to the exchange that a person is at work: [view, get, refresh]. The view stands somewhere on the page. `get`
 * gives what to send as `captcha`, for one request; nothing when the user closed the captcha, or knows that it failed.
 * `refresh` follows each refused request.
 */
export function useTovraCaptcha(action: string, options: Options = {}) {
  const { recaptcha, geetest, view } = useBothCaptchas(action, options);
  const get = async (): Promise<object | undefined> => {
    const token = await recaptcha.take();
    return token || (await geetest.isNeedless()) ? { recaptcha_challenge: token } : geetest.startCaptcha();
  };
  return [view, get, geetest.refreshChallenge] as [view: ReactNode, get: typeof get, refresh: () => void];
}

/**
 * Sends a request of the exchange with its captcha. Where the hidden one is refused, the user solves another, once.
 * Nothing comes back when he closed it, or knows that it failed: then nothing, or nothing more, has been sent. Nor does
 * it when `request` gives none.
 */
export function useCaptchaRequest(action: string, options: Options = {}) {
  const { dispatch, getState } = useAppStore();
  const { recaptcha, geetest, view } = useBothCaptchas(action, options);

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
