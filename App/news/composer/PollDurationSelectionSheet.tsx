import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { PickerSheet } from './PickerSheet.tsx';
import { POLL_DURATION_OPTIONS } from './pollDurations.ts';

interface Props {
  isVisible: boolean;
  selectedPollDurationInHours: string;
  onSelectPollDuration: (hours: string) => void;
  closeModal: () => void;
}

export function PollDurationSelectionSheet({ selectedPollDurationInHours, onSelectPollDuration, ...sheet }: Props) {
  const { foreground } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <PickerSheet
      {...sheet}
      label={tLegacy('runs_for')}
      items={POLL_DURATION_OPTIONS}
      getKey={({ value }) => value}
      selectedKey={selectedPollDurationInHours}
      onSelect={onSelectPollDuration}
      renderItem={({ name }) => (
        <VLText textStyle="pBold" color={foreground}>
          {tLegacy(name)}
        </VLText>
      )}
    />
  );
}
