import type { ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { FadeBottomSheet } from '../../ui/modals/FadeBottomSheet.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { SelectedCheckMark } from './SelectedCheckMark.tsx';
import { SheetRowDivider } from './SheetRowDivider.tsx';

interface Props<Item> {
  isVisible: boolean;
  closeModal: () => void;
  title?: string;
  /** What is picked. */
  label: string;
  items: readonly Item[];
  getKey: (item: Item) => string;
  selectedKey: string;
  onSelect: (key: string) => void;
  renderItem: (item: Item) => ReactNode;
}

/** The sheet from which the composer's fields are picked: a pick closes it. */
export function PickerSheet<Item>({
  isVisible,
  closeModal,
  title,
  label,
  items,
  getKey,
  selectedKey,
  onSelect,
  renderItem,
}: Props<Item>) {
  const { background, text2 } = useThemeColors();
  return (
    <FadeBottomSheet backgroundColor={background} isVisible={isVisible} closeModal={closeModal} label={label}>
      <FlatList
        data={items}
        keyExtractor={getKey}
        ListHeaderComponent={
          title ? (
            <VLText role="heading" textStyle="xs" color={text2} style={styles.title}>
              {title}
            </VLText>
          ) : undefined
        }
        ItemSeparatorComponent={SheetRowDivider}
        ListFooterComponent={SheetRowDivider}
        renderItem={({ item }) => {
          const key = getKey(item);
          return (
            <Touchable
              role="option"
              aria-selected={key === selectedKey}
              onPress={() => {
                onSelect(key);
                closeModal();
              }}
              style={styles.row}
            >
              <View style={styles.content}>{renderItem(item)}</View>
              <SelectedCheckMark currentItem={key} selectedItem={selectedKey} />
            </Touchable>
          );
        }}
        style={styles.list}
      />
    </FadeBottomSheet>
  );
}

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', paddingTop: space[8] },
  title: { paddingHorizontal: edge.coin, paddingTop: space[12], paddingBottom: space[4] },
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    paddingHorizontal: edge.coin,
    paddingVertical: space[8],
  },
  content: { flex: 1 },
});
