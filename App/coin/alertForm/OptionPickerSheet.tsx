import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FadeBottomSheet } from '../../ui/modals/FadeBottomSheet.tsx';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props<Value extends string> {
  listValues: readonly Value[];
  currentValue: Value;
  onSelectValue: (value: Value) => void;
  dismissBottomSheet: () => void;
  visible: boolean;
  label: string;
  /** The values are keys of the older catalogue. */
  shouldI18nValues?: boolean;
}

/** One of a few. */
export function OptionPickerSheet<Value extends string>({
  listValues,
  currentValue,
  onSelectValue,
  dismissBottomSheet,
  visible,
  label,
  shouldI18nValues = false,
}: Props<Value>) {
  const { foreground, rules2, ui1, up } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <FadeBottomSheet backgroundColor={rules2} isVisible={visible} closeModal={dismissBottomSheet} label={label}>
      <View role="radiogroup" style={styles.list}>
        {listValues.map((value) => {
          const isSelected = value === currentValue;
          return (
            <View key={value}>
              <Touchable
                role="radio"
                aria-checked={isSelected}
                onPress={() => {
                  onSelectValue(value);
                  dismissBottomSheet();
                }}
                style={styles.row}
              >
                <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
                  {shouldI18nValues ? tLegacy(value) : value}
                </VLText>
                {isSelected && <Icon name="check" size={24} color={up} />}
              </Touchable>
              <Divider lineColor={ui1} />
            </View>
          );
        })}
      </View>
    </FadeBottomSheet>
  );
}

const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', paddingTop: space[12] },
  row: { height: 56, flexDirection: 'row', alignItems: 'center', gap: space[8], paddingHorizontal: edge.text },
});
