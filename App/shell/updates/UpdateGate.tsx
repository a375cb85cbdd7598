/*
 * Fills a dialog window with the logo and a line of text while an update is put in place. The
 * stage picks the text, which is both shown and announced, and decides whether the progress bar is
 * there. Nothing here can be pressed or closed: the screen goes when its parent stops rendering it
 * or the app restarts.
 */
import { StyleSheet, View } from 'react-native';
import { liveRegion } from '../../device/screenReader.ts';
import { LogoMark } from '../../images/brand/LogoMark.tsx';
import { ProgressBar } from '../../ui/controls/ProgressBar.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { asDialog } from '../../ui/modals/asDialog.ts';
import { DialogWindow } from '../../ui/modals/DialogWindow.tsx';
import { VLStatusBar } from '../../ui/screens/VLStatusBar.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAnnouncement } from '../../ui/utils/useAnnouncement.ts';

/**
 * The progress counts during 'download' alone; in 'install' the bar is gone and the number is
 * ignored.
 */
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
  const text = t(isLoading ? 'updateAvailable.downloading' : 'updateAvailable.installing');
  // The text changes with the stage and not with the percentage, so progress steps bring no new
  // text to announce.
  useAnnouncement(text);
  return (
    <DialogWindow>
      <View {...asDialog} {...liveRegion} style={[styles.all, { backgroundColor: background }]}>
        <VLStatusBar backgroundColor={background} />
        <LogoMark size={81} />
        <VLText textStyle="H6" color={foreground}>
          {text}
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

/**
 * The fill stretches the view over the whole window, and the bar's 90% is measured against that
 * width.
 */
const styles = StyleSheet.create({
  all: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: space[16] },
  progress: { width: '90%' },
});
