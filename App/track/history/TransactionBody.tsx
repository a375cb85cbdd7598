import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CompactButton } from '../../ui/buttons/CompactButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { TransactionNote } from './TransactionNote.tsx';
import { textEdge } from './TransactionSummary.tsx';

interface Props {
  note?: string | null;
  onEdit: () => void;
  children: ReactNode;
}

/** What opens below a summary: its figures, the whole note, and the way into the form. */
export function TransactionBody({ note, onEdit, children }: Props) {
  const { tLegacy } = useLocale();
  return (
    <>
      {children}
      <View style={styles.note}>
        <TransactionNote note={note} />
      </View>
      <View style={styles.edit}>
        <CompactButton onPress={onEdit}>{tLegacy('coin_form_edit_transaction')}</CompactButton>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  note: { paddingLeft: textEdge - edge.coin },
  edit: { alignItems: 'center', paddingTop: space[16], paddingBottom: space[24] },
});
