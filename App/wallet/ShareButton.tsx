import { Platform, StyleSheet } from 'react-native';
import { Touchable } from '../ui/buttons/Touchable.tsx';
import { Icon } from '../ui/icons/Icon.tsx';
import { useLocale } from '../ui/locale/context.ts';
import { VLText } from '../ui/text/VLText.tsx';
import { isSmall } from '../ui/theme/screen.ts';
import { space } from '../ui/theme/space.ts';
import { useThemeColors } from '../ui/theme/useThemeColors.ts';

interface Props {
  hideText?: boolean;
  iconColor?: string;
  onPress: () => void;
  /** Of the icon. */
  size?: number;
}

export function ShareButton({ hideText = false, iconColor, onPress, size = isSmall() ? 14 : 16 }: Props) {
  const { foreground } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <Touchable aria-label={tLegacy('share')} onPress={onPress} style={styles.button}>
      <Icon
        name={Platform.OS === 'android' ? 'shareAndroid' : 'shareiOS'}
        size={size}
        color={iconColor ?? foreground}
      />
      {!hideText && (
        <VLText textStyle="smallBold" color={foreground}>
          {tLegacy('share')}
        </VLText>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({ button: { flexDirection: 'row', alignItems: 'center', gap: space[8] } });
