import { StyleSheet, View } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import { Icon } from '../icons/Icon.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText, type VLTextProps } from '../text/VLText.tsx';
import { isSmall } from '../theme/screen.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { useCopy } from '../utils/useCopy.ts';

interface Props extends Omit<VLTextProps, 'children' | 'color'> {
  children: string;
  textColor?: string;
}

/** A value that copies itself when tapped, and says so for two seconds. */
export function CopyContainer({ children, textColor, style, ...rest }: Props) {
  const { foreground, up } = useThemeColors();
  const { t } = useLocale();
  const [copy, isCopied] = useCopy(children);
  const color = textColor ?? foreground;
  return (
    <Touchable onPress={copy} hitSlop={10} style={styles.row}>
      <VLText textStyle="pBold" color={color} {...rest} style={[styles.value, style]}>
        {children}
      </VLText>
      <View>
        <View role="status" aria-hidden={!isCopied} style={[styles.copied, !isCopied && styles.hidden]}>
          <VLText textStyle="small" color={up}>
            {t('form.Copied')}
          </VLText>
          <Icon name="Checkmark" size={18} color={up} />
        </View>
        <Icon
          name="Copy"
          size={isSmall() ? 18 : 24}
          color={color}
          style={[styles.copyIcon, isCopied && styles.hidden]}
        />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  value: { flexShrink: 1, minWidth: 0, marginRight: 17 },
  copied: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: 4 },
  copyIcon: { position: 'absolute', top: 0, right: 0 },
  hidden: { opacity: 0 },
});
