import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { openSettings } from '../../device/links';
import { NotificationBadge } from '../../images/NotificationBadge.tsx';
import { ToggleButton } from '../../images/ToggleButton.tsx';
import { Button } from '../buttons/Button.tsx';
import { HeadingText } from '../headers/HeadingText.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';

/** For a page that needs notifications which only the phone's settings can allow: stands in place of its content. */
export function TurnOnSystemNotifications() {
  const [styles, { text2 }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  return (
    <>
      <ScrollView alwaysBounceVertical={false}>
        <HeadingText>{t('account.turnSystemNotificationsOn')}</HeadingText>
        <VLText textStyle="p" color={text2} style={styles.text}>
          {t('account.turnSystemNotificationsOnExplanation')}
        </VLText>
        <Step number="1." picture={<NotificationBadge />}>
          {t('account.turnSystemNotificationsOnStep1', { sectionName: `“${t('account.notifications')}”` })}
        </Step>
        <Step number="2." picture={<ToggleButton />}>
          {t('account.turnSystemNotificationsOnStep2', { settingName: `“${t('account.allowNotifications')}”` })}
        </Step>
      </ScrollView>
      <View style={styles.button}>
        <Button onPress={() => void openSettings()}>{t('openSettings')}</Button>
      </View>
    </>
  );
}

function Step({ number, picture, children }: { number: string; picture: ReactNode; children: string }) {
  const [styles, { foreground }] = useThemedStyles(createStyles);
  return (
    <View style={styles.step}>
      <VLText textStyle="pBold" color={foreground}>
        {number}
      </VLText>
      <View style={styles.picture}>{picture}</View>
      <VLText textStyle="p" color={foreground} style={styles.stepText}>
        {children}
      </VLText>
    </View>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) => {
  const edge = small ? 32 : 40;
  return StyleSheet.create({
    text: { marginTop: space[8], marginHorizontal: edge },
    step: { flexDirection: 'row', alignItems: 'center', marginTop: space[24], marginHorizontal: edge },
    picture: { width: 55, alignItems: 'center' },
    stepText: { flex: 1 },
    button: { height: small ? 52 : 64, marginHorizontal: space[16], marginVertical: space[16] },
  });
};
