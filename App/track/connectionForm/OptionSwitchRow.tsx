import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Switch } from '../../ui/controls/Switch';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  title?: string;
  /** Below the title. */
  text: ReactNode;
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
}

export function OptionSwitchRow({ title, text, value, onValueChange, disabled = false }: Props) {
  const { foreground, text2, text3 } = useThemeColors();
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        {title ? (
          <VLText textStyle="pBold" color={disabled ? text3 : foreground}>
            {title}
          </VLText>
        ) : null}
        <VLText textStyle="small" color={disabled ? text3 : text2}>
          {text}
        </VLText>
      </View>
      <Switch aria-label={title} value={value} onValueChange={onValueChange} disabled={disabled} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space[16], paddingVertical: space[16] },
  texts: { flex: 1, gap: space[4] },
});
