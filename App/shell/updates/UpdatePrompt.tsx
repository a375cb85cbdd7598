/*
 * Asks whether to install an update now or later. It keeps no state: the parent decides through
 * `visible` whether it shows, and each of the two buttons just calls its callback. Texts and
 * colours come from the current locale and theme.
 */
import { StyleSheet } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModalContainer } from '../../ui/modals/PromptModalContainer.tsx';
import { PromptModalTextButton } from '../../ui/modals/PromptModalTextButton.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { CardButton } from '../open/CardButton.tsx';

/**
 * Neither callback closes the prompt by itself; whoever passes them must also turn `visible` off,
 * as `installNow` and `installLater` do first of all. `dismiss` belongs to 'Not now', which in
 * `UpdateLayer` still downloads the update in the background.
 */
interface Props {
  visible: boolean;
  onInstall: () => void;
  dismiss: () => void;
}

export function UpdatePrompt({ visible, onInstall, dismiss }: Props) {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  return (
    <PromptModalContainer label={t('updateAvailable')} visible={visible}>
      <VLText role="heading" textStyle="H4" color={foreground} textAlign="center" style={styles.title}>
        {t('updateAvailable')}
      </VLText>
      <VLText textStyle="p" color={text2} textAlign="center" style={styles.text}>
        {t('updateAvailable.codePushRecommended')}
      </VLText>
      <CardButton onPress={onInstall}>{t('updateAvailable.installUpdate')}</CardButton>
      <PromptModalTextButton text={t('form.notNow')} onPress={dismiss} />
    </PromptModalContainer>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: space[16], marginHorizontal: space[16], lineHeight: undefined },
  text: { marginBottom: space[16] },
});
