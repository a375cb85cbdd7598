import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { CheckBox } from '../../ui/controls/CheckBox.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';

interface Props {
  /** The key of the text. */
  terms: string;
  toWhitelist?: boolean;
  /** Asks for the code that saves the account. If it fails, the next page can ask again. */
  onSaveAddress?: () => Promise<unknown>;
  additionalTermsComponent?: ReactNode;
  onNext: () => void;
}

export function WireTerms({ terms, toWhitelist = false, onSaveAddress, additionalTermsComponent, onNext }: Props) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const navigation = useNavigation();
  const openInstructions = useOpenUrlInAppBrowser(environment.wireHelpUrls[useAppSelector(selectTovraRegion)]);
  const [isChecked, setIsChecked] = useState(false);
  const [isMissed, setIsMissed] = useState(false);
  const [isSaving, setIsSaving] = useState(false);

  const press = useAsyncCallbackWithLock(async () => {
    if (!isChecked) return setIsMissed(true);
    if (toWhitelist && onSaveAddress) {
      setIsSaving(true);
      await onSaveAddress();
      setIsSaving(false);
      if (!navigation.isFocused()) return;
    }
    onNext();
  });
  const check = (isNow: boolean) => {
    setIsChecked(isNow);
    setIsMissed(!isNow);
  };
  const consent = t('wireTransfers.acknowledgeFiatWithdrawTerms');
  return (
    <FormPage
      heading={t('terms')}
      button={{
        children: t(toWhitelist ? 'withdrawalAddresses.saveAddress' : 'form.next'),
        loading: isSaving,
        onPress: press,
      }}
    >
      <View style={styles.texts}>
        <VLText textStyle="p" color={text2}>
          {t(terms)}
        </VLText>
        <View style={styles.details}>
          <VLText textStyle="p" color={text2}>
            {t('moreDetails')}
          </VLText>
          <Touchable role="link" hitSlop={12} onPress={openInstructions}>
            <VLText textStyle="pBold" color={foreground}>
              {t('wireInstructions')}
            </VLText>
          </Touchable>
        </View>
        {additionalTermsComponent}
        <View style={styles.consent}>
          <CheckBox aria-label={consent} checked={isChecked} error={isMissed} onChange={check} />
          <VLText textStyle="p" color={foreground} onPress={() => check(!isChecked)} style={styles.consentText}>
            {consent}
          </VLText>
        </View>
      </View>
      <FormError isUnderBox visible={isMissed}>
        {t('form.legal.pleaseConfirm')}
      </FormError>
    </FormPage>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    texts: { gap: space[16], marginHorizontal: small ? 32 : 40 },
    details: { flexDirection: 'row', flexWrap: 'wrap', gap: space[4] },
    consent: { flexDirection: 'row', alignItems: 'center', gap: space[12], marginTop: space[8] },
    consentText: { flex: 1 },
  });
