import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { ScreenHeader } from '../headers/ScreenHeader.tsx';
import { WellInput } from '../inputs/WellInput.tsx';
import { useLocale } from '../locale/context.ts';
import { BottomModal } from '../modals/BottomModal.tsx';
import { SelectorsRow } from '../rows/SelectorsRow.tsx';
import { edge, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { DismissContext } from '../utils/DismissContext.ts';
import { findOptions, type SelectorOption } from './selectorOptions.ts';

interface ListProps {
  options: SelectorOption[];
  value?: string | null;
  onSelect: (key: string) => void;
  dismiss: () => void;
  title: string;
  /** Of the search field. */
  placeholder: string;
  /** "usa" finds the United States. */
  shouldSearchValues?: boolean;
}

interface Props extends ListProps {
  show: boolean;
  onModalHide?: () => void;
}

/** A long list to choose from, with a search. */
export function SelectorModal({ show, onModalHide, ...list }: Props) {
  const { background: backgroundColor } = useThemeColors();
  return (
    <BottomModal
      maxHeight
      show={show}
      dismiss={list.dismiss}
      onModalHide={onModalHide}
      label={list.title}
      style={{ backgroundColor }}
    >
      <DismissContext value={list.dismiss}>
        <SelectorList {...list} />
      </DismissContext>
    </BottomModal>
  );
}

function SelectorList({ options, value, onSelect, dismiss, title, placeholder, shouldSearchValues }: ListProps) {
  const { appLanguage } = useLocale();
  const [text, setText] = useState('');
  return (
    <>
      <ScreenHeader title={title} showBackArrow={false} showDismiss style={styles.header} />
      <View style={styles.search}>
        <WellInput placeholder={placeholder} value={text} onChangeText={setText} />
      </View>
      <FlatList
        data={findOptions(options, { text, value, searchKeys: shouldSearchValues, language: appLanguage })}
        keyExtractor={([key]) => key}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item: [key, label] }) => (
          <SelectorsRow
            text={label || key}
            selected={key === value}
            onPress={() => {
              onSelect(key);
              dismiss();
            }}
            style={styles.row}
          />
        )}
        contentContainerStyle={styles.list}
      />
    </>
  );
}

const styles = StyleSheet.create({
  header: { marginTop: 0 },
  search: { marginBottom: space[8] },
  row: { marginHorizontal: edge.text },
  list: { paddingBottom: space[24] },
});
