import { StyleSheet, View } from 'react-native';
import { copyText } from '../../device/clipboard.ts';
import { deviceInfo } from '../../device/info';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';

/** Under which the servers know this phone. Support asks for it. */
export function DeviceToken() {
  const { t, tLegacy } = useLocale();
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const copy = async () => {
    if (await copyText(deviceInfo.uniqueId)) showVLBanner({ message: tLegacy('settings_copied_to_clipboard') });
  };
  return (
    <Touchable onPress={() => void copy()} style={styles.box}>
      <View style={styles.texts}>
        <VLText textStyle="small" color={text2}>
          {t('token')}
        </VLText>
        <VLText textStyle="p" color={foreground} numberOfLines={1} ellipsizeMode="middle">
          {deviceInfo.uniqueId}
        </VLText>
      </View>
      <Icon name="duplicate" size={20} color={text2} />
    </Touchable>
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    box: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: space[12],
      margin: space[16],
      padding: space[16],
      borderRadius: radius.card,
      backgroundColor: colors.rules,
    },
    texts: { flex: 1, gap: space[4] },
  });
