import { type ReactNode, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { VRKeyboardAvoidingView } from '../../ui/utils/VRKeyboardAvoidingView.tsx';
import { TransactionNoteInput } from '../transactionInputs/TransactionNoteInput.tsx';
import { DATE_TIME_MODES } from './dates.ts';
import { SelectDateTime } from './SelectDateTime.tsx';
import { useRevealField } from './useRevealField.ts';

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
  const { list, onFocus, onScroll } = useRevealField();
  const dateRow = {
    dateTransacted: values.dateTransacted,
    onChange: (dateTransacted: Date) => onChange({ dateTransacted }),
  };

  return (
    // Lists of iPhones make room for the keyboard by themselves, and there it covers the buttons.
    <VRKeyboardAvoidingView enabled={Platform.OS === 'android'} style={styles.page}>
      <ScrollView
        ref={list}
        automaticallyAdjustContentInsets={false}
        automaticallyAdjustKeyboardInsets
        keyboardDismissMode="interactive"
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        onScroll={onScroll}
        scrollEventThrottle={16}
        contentContainerStyle={styles.content}
      >
        <View onFocus={onFocus}>
          {banner}
          {children}
          <SelectDateTime {...dateRow} dateTimeMode={DATE_TIME_MODES.DATE} bottomBorder={isMoreShown} />
          {isMoreShown ? (
            <>
              <SelectDateTime {...dateRow} dateTimeMode={DATE_TIME_MODES.TIME} />
              {moreOptions}
              <TransactionNoteInput value={values.note} onChangeText={(note) => onChange({ note })} />
            </>
          ) : (
            <View style={styles.more}>
              <GhostButton onPress={() => setIsMoreShown(true)}>{tLegacy('more_options')}</GhostButton>
            </View>
          )}
        </View>
      </ScrollView>
      {buttons}
    </VRKeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: space[16] },
  content: { paddingBottom: space[32] },
  more: { marginHorizontal: edge.text, marginBottom: space[16] },
});
