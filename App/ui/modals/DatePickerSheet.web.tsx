/*
 * Shows the browser's date input in the sheet and translates between its text and a `Date`.
 * `toField` writes the shown date and the limits as the field's text, and `fromField` turns an
 * edit back into a date for the caller. An edit is reported at once; the button closes the sheet,
 * and reports only when there is no `value` yet.
 */
import { createElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../buttons/Button.tsx';
import { useLocale } from '../locale/context.ts';
import { textStyles } from '../text/textStyles.ts';
import { edge, heights, radius, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { BottomModal } from './BottomModal.tsx';
import type { DatePickerSheetProps } from './DatePickerSheet';
import { fromField, toField } from './dateField.ts';

/**
 * HTML knows no input type "datetime"; the one with both parts is "datetime-local".
 */
const types = { date: 'date', time: 'time', datetime: 'datetime-local' } as const;

/** The browser's own date field, in our sheet. */
export function DatePickerSheet({
  visible,
  value,
  initialDate,
  onChange,
  dismiss,
  mode = 'date',
  minimumDate,
  maximumDate,
}: DatePickerSheetProps) {
  const { foreground, rules, theme, ui1 } = useThemeColors();
  const { tLegacy } = useLocale();
  // Kept from the first render, so the field does not run on with the clock while there is no
  // `value`.
  const [opened] = useState(() => initialDate ?? new Date());
  // The field is controlled by this date. A caller that ignores `onChange` will see the edit fall
  // back to the old one.
  const shown = value ?? opened;
  const label = tLegacy(mode === 'time' ? 'time' : 'date');
  return (
    <BottomModal show={visible} dismiss={dismiss} label={label}>
      <View style={styles.content}>
        {createElement('input', {
          type: types[mode],
          'aria-label': label,
          value: toField(shown, mode),
          min: minimumDate && toField(minimumDate, mode),
          max: maximumDate && toField(maximumDate, mode),
          onChange: (event: { target: { value: string } }) => {
            // The text of a time field, such as "14:30", names no day, so the shown date is passed
            // along with it.
            const date = fromField(event.target.value, mode, shown);
            // A field that was emptied gives no date. The caller then hears nothing and keeps the
            // last one.
            if (date) onChange(date);
          },
          style: {
            ...(StyleSheet.flatten(textStyles.pBold) as object),
            lineHeight: undefined,
            boxSizing: 'border-box',
            width: '100%',
            height: heights.button,
            padding: `0 ${space[16]}px`,
            color: foreground,
            colorScheme: theme === 'light' ? 'light' : 'dark',
            backgroundColor: rules,
            border: `1px solid ${ui1}`,
            borderRadius: radius.button,
          },
        })}
        <Button
          size="sm"
          variant="foreground"
          onPress={() => {
            // Done without a change takes the date that is shown.
            if (!value) onChange(opened);
            // Comes after `onChange`, so the date is with the caller before the sheet is told to
            // close.
            dismiss();
          }}
        >
          {tLegacy('buttons_done')}
        </Button>
      </View>
    </BottomModal>
  );
}

const styles = StyleSheet.create({
  content: { gap: space[16], paddingHorizontal: edge.text, paddingBottom: space[24] },
});
