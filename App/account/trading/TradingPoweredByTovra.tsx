import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { TovraLogo } from '../../images/TovraLogo.tsx';
import { TovraUSLogo } from '../../images/TovraUSLogo.tsx';
import { useOpenInAppBrowserCallback } from '../../shell/open/browser.ts';
import { CheckBox } from '../../ui/controls/CheckBox.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { useLegalPages } from '../registration/useLegalPages.ts';
import type { TradingForm } from './pages.ts';
import { useEnableTrading } from './useEnableTrading.ts';

/** Opens the account on the exchange, once its rules are agreed to. */
export function TradingPoweredByTovra() {
  const { t } = useLocale();
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const [region] = useForm<TradingForm['region']>('region');
  const { company, terms, privacy } = useLegalPages(region);
  const open = useOpenInAppBrowserCallback();
  const { enable } = useEnableTrading();
  const [isAgreed, setIsAgreed] = useState(false);
  const [wasTried, setWasTried] = useState(false);
  const [isBusy, setIsBusy] = useState(false);

  const submit = useAsyncCallbackWithLock(async () => {
    setWasTried(true);
    if (!isAgreed) return;
    setIsBusy(true);
    await enable();
    setIsBusy(false);
  });
  const link = (text: string, url: string) => (
    <VLText role="link" textStyle="smallBold" color={foreground} onPress={() => open(url)}>
      {text}
    </VLText>
  );
  return (
    <FormPage
      heading={t('enableTradingOnAccount')}
      button={{ children: t('form.next'), loading: isBusy, onPress: () => void submit() }}
    >
      <View style={styles.text}>
        {region === TOVRA_REGIONS.TOVRA_US ? (
          <TovraUSLogo width={132} height={28.5} textColor={foreground} />
        ) : (
          <TovraLogo width={93} height={28.5} textColor={foreground} />
        )}
      </View>
      <VLText textStyle="small" color={text2} style={styles.text}>
        {t('byUsingThisFeatureYouAgreeToRegion', { region: company })} {link(t('termsOfService'), terms)} {t('and')}{' '}
        {link(t('privacyPolicy'), privacy)}
      </VLText>
      <View style={styles.agreement}>
        <CheckBox
          aria-label={t('enableTrading.agreementNew', { region: company })}
          checked={isAgreed}
          error={wasTried && !isAgreed}
          onChange={setIsAgreed}
        />
        <VLText textStyle="small" color={text2} style={styles.grow}>
          {t('enableTrading.agreementNew', { region: company })}
        </VLText>
      </View>
      <FormError isUnderBox visible={wasTried && !isAgreed}>
        {t('form.legal.pleaseConfirm')}
      </FormError>
      <VLText textStyle="small" color={text2} style={styles.text}>
        {t('enableTrading.canChangeEmailLater')}
      </VLText>
    </FormPage>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    text: { marginHorizontal: small ? 32 : 40 },
    agreement: { flexDirection: 'row', gap: space[12], marginTop: space[12], marginHorizontal: small ? 32 : 40 },
    grow: { flex: 1 },
  });
