import { useAppDispatch } from '../../core/store/hooks.ts';
import { sendMFAEmail } from '../../core/tovraUser/actions.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';

/** Asks for the mail with a one-time code, as a link that does what the user is about to confirm. */
export function useMailedCode(createLink: () => string, showBanner: boolean) {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  return async () => {
    const result = await dispatch(sendMFAEmail(createLink()));
    if (showBanner && !result.error) showVLSuccessBanner(t('emailSent'));
    return result;
  };
}
