import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { VLEvent } from '../../core/analytics/events.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import type { GlyphName } from '../../ui/icons/glyphs.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useInsets } from '../../ui/theme/useInsets.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { type ScreenShotRef, ShareModal } from './ShareModal.tsx';
import type { ScreenshotOptions } from './takeScreenshot.ts';

interface Props {
  visible: boolean;
  dismiss: () => void;
  title: string;
  /** The rows of the screen: see `SettingsModalChevronRow` and `SettingsModalToggleRow`. */
  children?: ReactNode;
  /** Names the screen to analytics. */
  analyticsScreen?: string;
  /** What is shared as a picture. */
  shareRef?: ScreenShotRef;
  shareOptions?: ScreenshotOptions;
  onModalHide?: () => void;
}

/** The settings of one screen, and under them the ways that every screen offers. */
export function SettingsModal({
  visible,
  dismiss,
  title,
  children,
  analyticsScreen,
  shareRef,
  shareOptions,
  onModalHide,
}: Props) {
  const { t, tLegacy } = useLocale();
  const { foreground } = useThemeColors();
  const { bottom } = useInsets();
  const [isSharing, share, stopSharing] = useModalState();
  // Two sheets at once are more than a phone can show.
  const isShareWanted = useRef(false);

  useEffect(() => {
    if (visible) AnalyticsLegacy.logEvent(VLEvent.BOTTOM_MODAL_VIEW, { Screen: analyticsScreen });
  }, [visible, analyticsScreen]);

  const leaveFor = (go: () => void) => () => {
    dismiss();
    go();
  };
  const finishHiding = () => {
    if (isShareWanted.current) share();
    isShareWanted.current = false;
    onModalHide?.();
  };
  return (
    <>
      <BottomModal show={visible} dismiss={dismiss} onModalHide={finishHiding} label={title}>
        <VLText role="heading" textStyle="H4" color={foreground} style={styles.title}>
          {title}
        </VLText>
        {children}
        <Divider />
        <View style={[styles.ways, !bottom && { marginBottom: space[16] }]}>
          <Way
            icon="Profile"
            text={t('account.settings')}
            onPress={leaveFor(() => mainNav.navigate('Modal_SettingsStack'))}
          />
          <Way
            icon={process.env.EXPO_OS === 'android' ? 'shareAndroid' : 'shareiOS'}
            text={tLegacy('share')}
            onPress={leaveFor(() => {
              isShareWanted.current = true;
            })}
          />
          <Way icon="qr1" text={t('scanQR')} onPress={leaveFor(() => mainNav.navigate('QRScanner'))} />
        </View>
      </BottomModal>
      <ShareModal isVisible={isSharing} closeModal={stopSharing} screenShotRef={shareRef} shareOptions={shareOptions} />
    </>
  );
}

function Way({ icon, text, onPress }: { icon: GlyphName; text: string; onPress: () => void }) {
  const { foreground, text2 } = useThemeColors();
  return (
    <Touchable onPress={onPress} style={styles.way}>
      <Icon name={icon} size={24} color={text2} />
      <VLText textStyle="smallBold" color={foreground}>
        {text}
      </VLText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: space[16], paddingHorizontal: edge.text },
  ways: { flexDirection: 'row', justifyContent: 'space-evenly', paddingTop: space[16] },
  way: { minWidth: 72, minHeight: 56, alignItems: 'center', justifyContent: 'center', gap: space[8] },
});
