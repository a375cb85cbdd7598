import { type ComponentRef, type RefObject, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { environment } from '../../core/environment.ts';
import { shareText } from '../../device/share.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FadeBottomSheet } from '../../ui/modals/FadeBottomSheet.tsx';
import { SheetIconRow } from '../../ui/modals/SheetIconRow.tsx';
import { edge } from '../../ui/theme/space.ts';
import { type ThemeProps, withThemeColors } from '../../ui/theme/withThemeColors.tsx';
import { ScreenShotContext } from './screenShotContext.ts';
import { type ScreenshotOptions, takeScreenshot } from './takeScreenshot.ts';

export type ScreenShotRef = RefObject<ComponentRef<typeof View> | null>;

interface Props extends ThemeProps {
  isVisible: boolean;
  closeModal: () => void;
  /** What the picture shows. */
  screenShotRef?: ScreenShotRef;
  shareOptions?: ScreenshotOptions;
}

/** A phone opens its own sheet only once ours is gone. */
const FADE = 300;

/** Shares a picture of the screen, or the app itself. */
export const ShareModal = withThemeColors(({ colors, isVisible, closeModal, screenShotRef, shareOptions }: Props) => {
  const { tLegacy } = useLocale();
  const { options } = use(ScreenShotContext);

  const sharePicture = () => {
    closeModal();
    void takeScreenshot(screenShotRef?.current ?? null, shareOptions ?? options);
  };
  const tellFriend = () => {
    AnalyticsLegacy.logEvent('Tell Friend Tapped');
    closeModal();
    const message = tLegacy('share_vellarin_message', { website: environment.dotComUrl });
    setTimeout(() => void shareText({ title: message, message }), FADE);
  };
  const icon = { iconColor: colors.text3, iconSize: 25 };
  return (
    <FadeBottomSheet
      backgroundColor={colors.rules}
      isVisible={isVisible}
      closeModal={closeModal}
      label={tLegacy('share')}
    >
      <View style={styles.rows}>
        <SheetIconRow
          icon="screenshot"
          {...icon}
          title={tLegacy('navigation_bar_settings_share_screenshot')}
          onPress={sharePicture}
        />
        <SheetIconRow
          icon="tell_friend"
          {...icon}
          title={tLegacy('tell_a_friend')}
          showBottomBorder={false}
          onPress={tellFriend}
        />
      </View>
    </FadeBottomSheet>
  );
});

const styles = StyleSheet.create({ rows: { alignSelf: 'stretch', paddingHorizontal: edge.text } });
