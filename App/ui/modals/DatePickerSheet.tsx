/*
 * Lets the user choose a date, a time or both, with a different flow on each platform. The wheels
 * report every turn through `onChange` at once, and the button only closes the sheet or confirms
 * the untouched date. The dialogs report once, at the end, and a cancelled one reports nothing.
 * The caller owns `value` and `visible` in both.
 */
import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Button } from '../buttons/Button.tsx';
import { useLocale } from '../locale/context.ts';
import { edge, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { BottomModal } from './BottomModal.tsx';

export interface DatePickerSheetProps {
  visible: boolean;
  value?: Date;
  /** Where the choice begins while there is no value: today, unless said otherwise. */
  initialDate?: Date;
  /**
   * May come many times while the wheels turn, so it should not be taken as the final choice.
   */
  onChange: (date: Date) => void;
  dismiss: () => void;
  mode?: 'date' | 'time' | 'datetime';
  minimumDate?: Date;
  maximumDate?: Date;
}

/** iPhones turn the wheels in our sheet; Android shows its own dialog. */
export function DatePickerSheet(props: DatePickerSheetProps) {
  return Platform.OS === 'android' ? <Dialog {...props} /> : <Wheels {...props} />;
}

/**
 * `limits` is what remains of the props, the earliest and latest date, and goes to the picker
 * unchanged.
 */
function Wheels({ visible, value, initialDate, onChange, dismiss, mode = 'date', ...limits }: DatePickerSheetProps) {
  const { foreground, theme } = useThemeColors();
  const { tLegacy, deviceLocale } = useLocale();
  // Fixed at the first render. A fresh `new Date()` in each render would move the wheels, and Done
  // could take another time than the one shown.
  const [opened] = useState(() => initialDate ?? new Date());
  return (
    <BottomModal show={visible} dismiss={dismiss} label={tLegacy(mode === 'time' ? 'time' : 'date')}>
      <DateTimePicker
        value={value ?? opened}
        mode={mode}
        display="spinner"
        locale={deviceLocale}
        themeVariant={theme === 'light' ? 'light' : 'dark'}
        textColor={foreground}
        onChange={(_event, date) => date && onChange(date)}
        {...limits}
      />
      <View style={styles.button}>
        <Button
          size="sm"
          variant="foreground"
          onPress={() => {
            // Done without turning a wheel takes the date that is shown.
            if (!value) onChange(opened);
            // With a `value` there is nothing left to report, as each turn has already done so.
            dismiss();
          }}
        >
          {tLegacy('buttons_done')}
        </Button>
      </View>
    </BottomModal>
  );
}

/** Android asks for the day and the time in two dialogs. */
function Dialog({ visible, value, initialDate, onChange, dismiss, mode = 'date', ...limits }: DatePickerSheetProps) {
  // The day from the first dialog, kept only until the second one ends.
  const [day, setDay] = useState<Date>();
  if (!visible) return null;
  // For 'datetime' this is 'date' first and 'time' once `day` is set. As the key changes with it,
  // a new picker is mounted and the second dialog opens.
  const step = mode === 'datetime' ? (day ? 'time' : 'date') : mode;
  return (
    <DateTimePicker
      key={step}
      value={day ?? value ?? initialDate ?? new Date()}
      mode={step}
      onChange={({ type }, date) => {
        // The first of two answers: nothing is reported or closed yet, and the time dialog starts
        // from this day.
        if (type === 'set' && date && mode === 'datetime' && !day) return setDay(date);
        setDay(undefined);
        dismiss();
        // Here `dismiss` comes before `onChange`, in the wheels after it, so a caller cannot build
        // on either order.
        if (type === 'set' && date) onChange(date);
      }}
      {...limits}
    />
  );
}

const styles = StyleSheet.create({ button: { paddingHorizontal: edge.text, paddingVertical: space[16] } });
