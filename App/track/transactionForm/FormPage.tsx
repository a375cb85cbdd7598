import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Platform, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { TransactionNoteInput } from '../transactionInputs/TransactionNoteInput.tsx';
import { bottomBarHeight } from './BottomBar.tsx';
import { DATE_TIME_MODES } from './dates.ts';
import { SelectDateTime } from './SelectDateTime.tsx';

interface Values {
  dateTransacted: Date;
  note: string;
}
interface Props {
  values: Values;
  onChange: (changes: Partial<Values>) => void;
  /** Above the rows, from side to side. */
  banner?: ReactNode;
  /** The rows before the date. */
  children: ReactNode;
  /** Shown with the time and the note, once the user asks for more. */
  moreOptions?: ReactNode;
  buttons: ReactNode;
}

/** What every tab of the transaction form has: rows that scroll over the buttons, and a few that are rarely needed. */
export function FormPage({ values, onChange, banner, children, moreOptions, buttons }: Props) {
  const { tLegacy } = useLocale();
  const [isMoreShown, setIsMoreShown] = useState(false);
  const list = useRef<ScrollViewInstance>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  // The note is the last row. iPhones bring only its first line above the keyboard.
  const showNote = () => {
    if (Platform.OS === 'ios') list.current?.scrollToEnd();
  };
  const dateRow = {
    dateTransacted: values.dateTransacted,
    onChange: (dateTransacted: Date) => onChange({ dateTransacted }),
  };

  return (
    <View style={styles.page}>
      <ScrollView
        ref={list}
        automaticallyAdjustContentInsets={false}
        automaticallyAdjustKeyboardInsets
        keyboardDismissMode="interactive"
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        {banner}
        {children}
        <SelectDateTime {...dateRow} dateTimeMode={DATE_TIME_MODES.DATE} bottomBorder={isMoreShown} />
        {isMoreShown ? (
          <>
            <SelectDateTime {...dateRow} dateTimeMode={DATE_TIME_MODES.TIME} />
            {moreOptions}
            <TransactionNoteInput
              value={values.note}
              onChangeText={(note) => onChange({ note })}
              onFocus={() => {
                timer.current = setTimeout(showNote, 500);
              }}
              onContentSizeChange={showNote}
            />
          </>
        ) : (
          <View style={styles.more}>
            <GhostButton onPress={() => setIsMoreShown(true)}>{tLegacy('more_options')}</GhostButton>
          </View>
        )}
      </ScrollView>
      {buttons}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingTop: space[16], paddingBottom: bottomBarHeight + space[16] },
  more: { marginHorizontal: edge.text, marginBottom: space[16] },
});
