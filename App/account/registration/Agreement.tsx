/*
 * Draws the tick box with the sentence on terms and privacy that a new user must accept, and the
 * error under it. It keeps no state: the parent holds the tick and decides when its lack counts as
 * missed. The region in the registration form picks the company name and both addresses, so
 * another platform changes the text and the links together.
 */
import { StyleSheet, View } from 'react-native';
import { useOpenInAppBrowserCallback } from '../../shell/open/browser.ts';
import { CheckBox } from '../../ui/controls/CheckBox.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import type { RegistrationForm } from './pages.ts';
import { useLegalPages } from './useLegalPages.ts';

interface Props {
  isGiven: boolean;
  onChange: (isGiven: boolean) => void;
  /** The user has tried to go on without it. */
  isMissed: boolean;
}

export function Agreement({ isGiven, onChange, isMissed }: Props) {
  const { appLanguage, t } = useLocale();
  // Only the part before the hyphen counts: 'zh-TW' is looked up as 'zh' and gives '。', while 'en'
  // is not in the table and gets '. ' with its space. The text after it adds no space of its own.
  const stop = stops[appLanguage.split('-')[0] ?? ''] ?? '. ';
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const [region] = useForm<RegistrationForm['region']>('region');
  const { company, terms, privacy } = useLegalPages(region);
  const open = useOpenInAppBrowserCallback();
  // Nested in the sentence's own text, so that the links wrap with the words around them. A press
  // on a link opens its page and leaves the tick as it was.
  const link = (text: string, url: string) => (
    <VLText role="link" textStyle="smallBold" color={foreground} onPress={() => open(url)}>
      {text}
    </VLText>
  );
  return (
    <View style={styles.all}>
      <View style={styles.row}>
        <CheckBox
          aria-label={`${t('account.agreeToTermsOf', { region: company })} ${t('termsOfService')}`}
          checked={isGiven}
          error={isMissed}
          onChange={onChange}
        />
        <VLText textStyle="small" color={text2} style={styles.text}>
          {t('account.agreeToTermsOf', { region: company })} {link(t('termsOfService'), terms)} {t('and')}{' '}
          {link(t('privacyPolicy'), privacy)}
          {stop}
          {t('account.privacyPolicyApplies', { region: company })}
        </VLText>
      </View>
      <FormError isUnderBox visible={isMissed}>
        {t('form.legal.pleaseConfirm')}
      </FormError>
    </View>
  );
}

/** What ends a sentence, where that is no full stop. */
const stops: Record<string, string> = { ja: '。', th: ' ', zh: '。' };

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    all: { gap: space[8] },
    row: { flexDirection: 'row', gap: space[12], marginHorizontal: small ? 32 : 40 },
    text: { flex: 1 },
  });
