/*
 * Renders the sentence about the terms with a link inside it, as nested text, so that both wrap as
 * one paragraph. The caller sets colour and margins; size and alignment are fixed here.
 */
import type { ComponentProps } from 'react';
import { DOTCOM_TERMS_URL } from '../../core/constants.ts';
import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { useOpenInAppBrowserCallback } from '../../shell/open/browser.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';

/** What is agreed to by going on, and the way to its full text. */
export function TermsText({
  color,
  ...rest
}: Pick<ComponentProps<typeof VLText>, 'color' | 'style' | 'numberOfLines'>) {
  const { t, tLegacy } = useLocale();
  const open = useOpenInAppBrowserCallback();
  // The remote address wins; if it is missing or empty, the built-in one is opened. `String` is
  // there because the configured value need not be typed as text.
  const address = useRemoteConfigValue('termsUrl');
  return (
    <VLText {...rest} textStyle="xs" color={color} textAlign="center">
      {tLegacy('dialogs_terms_agreement')}{' '}
      <VLText
        role="link"
        textStyle="xsBold"
        color={color}
        onPress={() => open(String(address || DOTCOM_TERMS_URL), { safariFromBottom: false })}
      >
        {t('fullTextHere')}
      </VLText>
    </VLText>
  );
}
