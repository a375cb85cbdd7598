import { StyleSheet, View } from 'react-native';
import { LogoMark } from '../../images/brand/LogoMark.tsx';
import { ProgressBar } from '../../ui/controls/ProgressBar.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { DialogWindow } from '../../ui/modals/DialogWindow.tsx';
import { VLStatusBar } from '../../ui/screens/VLStatusBar.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  stage: 'download' | 'install';
  /** Percent. */
  downloadProgress: number;
}

/** Covers the app until it starts anew. */
export function UpdateGate({ stage, downloadProgress }: Props) {
  const { background, foreground } = useThemeColors();
  const { t } = useLocale();
  const isLoading = stage === 'download';
  return (
    <DialogWindow>
      <View role="dialog" aria-modal aria-live="polite" style={[styles.all, { backgroundColor: background }]}>
        <VLStatusBar backgroundColor={background} />
        <LogoMark size={81} />
        <VLText textStyle="H6" color={foreground}>
          {t(isLoading ? 'updateAvailable.downloading' : 'updateAvailable.installing')}
        </VLText>
        {isLoading && (
          <View style={styles.progress}>
            <ProgressBar height={4} progress={downloadProgress} />
          </View>
        )}
      </View>
    </DialogWindow>
  );
}

const styles = StyleSheet.create({
  all: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: space[16] },
  progress: { width: '90%' },
});
