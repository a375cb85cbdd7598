import { StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { CheckBox } from '../../ui/controls/CheckBox.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  agreed: boolean;
  setAgreed: (agreed: boolean) => void;
  error: boolean;
}

/** The box agrees to what the payment service does with the user's data; the sentence beside it opens that. */
export function ProviderConsent({ agreed, setAgreed, error }: Props) {
  const { t } = useLocale();
  const { down, foreground, text2 } = useThemeColors();
  const openPolicy = useOpenUrlInAppBrowser(environment.paymentProviderPrivacyUrl);
  const [before, link, after] = [t('deposit.agreeToProviderPolicy'), t('privacyPolicy'), t('deposit.policyOfProvider')];
  return (
    <View style={styles.row}>
      <CheckBox aria-label={`${before} ${link} ${after}`} checked={agreed} error={error} onChange={setAgreed} />
      <VLText role="link" textStyle="p" color={error ? down : text2} onPress={openPolicy} style={styles.text}>
        {`${before} `}
        <VLText textStyle="pBold" color={error ? down : foreground}>
          {link}
        </VLText>
        {` ${after}`}
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: space[12] },
  text: { flex: 1 },
});
