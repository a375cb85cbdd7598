import { StyleSheet } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { heights } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { getDurationLabel } from './pollDurations.ts';

interface Props {
  selectedPollDurationInHours: string;
  disabled: boolean;
  onPress: () => void;
}

export function PollDurationRow({ selectedPollDurationInHours, disabled, onPress }: Props) {
  const { foreground, text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <Touchable disabled={disabled} onPress={onPress} style={styles.row}>
      <VLText textStyle="small" color={text2}>
        {tLegacy('runs_for')}{' '}
        <VLText textStyle="small" color={foreground}>
          {getDurationLabel(selectedPollDurationInHours, tLegacy)}
        </VLText>
      </VLText>
    </Touchable>
  );
}

const styles = StyleSheet.create({ row: { height: heights.touch, justifyContent: 'center' } });
