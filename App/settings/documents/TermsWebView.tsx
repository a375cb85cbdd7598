import { DOTCOM_TERMS_URL } from '../../core/constants.ts';
import { selectConfigValueThunk } from '../../core/remoteConfig/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { WebPage } from './WebPage.tsx';

export function TermsWebView() {
  const { tLegacy } = useLocale();
  const url = useAppSelector((state) => selectConfigValueThunk(state)('termsUrl')) || DOTCOM_TERMS_URL;
  return <WebPage title={tLegacy('settings_terms_setting')} url={url} />;
}
