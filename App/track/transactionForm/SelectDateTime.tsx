/*
 * Shows one part of a moment as a row, and opens a picker for it when pressed. The picked value is
 * merged with the held one according to the mode, and the result goes to the caller.
 */
import { useLocale } from '../../ui/locale/context.ts';
import { DatePickerSheet } from '../../ui/modals/DatePickerSheet';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { DATE_TIME_MODES, mergePicked } from './dates.ts';
import { SelectRow } from './SelectRow.tsx';

const { DATE, TIME } = DATE_TIME_MODES;
/**
 * Must have an entry for both modes, as the row looks its format up by mode.
 */
const formats = { [DATE]: 'MMMM D, YYYY', [TIME]: 'hh:mm a' };

interface Props {
  dateTimeMode: DATE_TIME_MODES;
  dateTransacted: Date;
  bottomBorder?: boolean;
  /**
   * Gets a whole Date, not just the part shown, so a date row and a time row can share one value.
   */
  onChange: (dateTransacted: Date) => void;
}

/** The day, or the time of day, of a moment. Past and future are both fine. */
export function SelectDateTime({ dateTimeMode, dateTransacted, bottomBorder, onChange }: Props) {
  const { formatDateTime, tLegacy } = useLocale();
  const [visible, show, hide] = useModalState();
  const isDate = dateTimeMode === DATE;
  return (
    <>
      <SelectRow
        label={tLegacy(isDate ? 'date' : 'time')}
        value={formatDateTime(dateTransacted, formats[dateTimeMode])}
        bottomBorder={bottomBorder}
        onPress={show}
      />
      <DatePickerSheet
        visible={visible}
        dismiss={hide}
        mode={isDate ? 'date' : 'time'}
        value={dateTransacted}
        onChange={(picked) => onChange(mergePicked(dateTransacted, picked, dateTimeMode))}
      />
    </>
  );
}
