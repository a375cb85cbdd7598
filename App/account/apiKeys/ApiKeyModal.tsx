import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectNewApiKey } from '../../core/tovraUser/selectors.ts';
import { useHiddenScreen } from '../../device/secureScreen.ts';
import { CopyContainer } from '../../ui/controls/CopyContainer.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  visible: boolean;
  /** Must forget the key. */
  dismiss: () => void;
}

/** The one time that the secret of a new key can be read. */
export function ApiKeyModal({ visible, dismiss }: Props) {
  const { t } = useLocale();
  const { foreground, text2 } = useThemeColors();
  const { key, secret } = useAppSelector(selectNewApiKey) ?? {};
  // A link may open another page: the secret is there again on the way back.
  const isInFront = useIsFocused();
  useHiddenScreen(visible);
  return (
    <BottomModal show={visible && isInFront} dismiss={dismiss} label={t('apiKeys.newApiKey')}>
      <View style={styles.content}>
        <VLText role="heading" textStyle="H4" color={foreground}>
          {t('apiKeys.newApiKey')}
        </VLText>
        <VLText textStyle="p" color={text2}>
          {t('apiKeys.beSureToWriteDownYourApiSecret')}
        </VLText>
        {[
          [t('apiKeys.apiKey'), key],
          [t('apiKeys.apiSecret'), secret],
        ].map(([label, value]) => (
          <View key={label} style={styles.value}>
            <VLText textStyle="small" color={text2}>
              {label}
            </VLText>
            <CopyContainer>{value ?? '****'}</CopyContainer>
          </View>
        ))}
      </View>
    </BottomModal>
  );
}

const styles = StyleSheet.create({
  content: { gap: space[16], paddingHorizontal: edge.text, paddingBottom: space[32] },
  value: { gap: space[4] },
});
