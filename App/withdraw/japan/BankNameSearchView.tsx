import { FlatList, StyleSheet } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, heights } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { type BankEntry, findBanks } from './banks.ts';

interface Props {
  items: readonly BankEntry[];
  searchTerm: string;
  onSelect: (entry: BankEntry) => void;
}

const row = heights.rowWatch;

/** Banks or branches, by name or code. */
export function BankNameSearchView({ items, searchTerm, onSelect }: Props) {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  return (
    <FlatList
      data={findBanks(items, searchTerm)}
      keyExtractor={({ code }) => code}
      getItemLayout={(_, index) => ({ length: row, offset: row * index, index })}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      ListEmptyComponent={
        searchTerm ? undefined : (
          <VLText textStyle="p" color={text2} style={styles.empty}>
            {t('noMatchingItems')}
          </VLText>
        )
      }
      renderItem={({ item }) => (
        <Touchable onPress={() => onSelect(item)} style={styles.row}>
          <VLText textStyle="p" color={foreground} numberOfLines={1} style={styles.name}>
            {item.name.toUpperCase()}
          </VLText>
          <VLText textStyle="small" color={text2}>
            {item.code}
          </VLText>
        </Touchable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: { height: row, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: edge.text },
  name: { flex: 1 },
  empty: { margin: edge.text },
});
