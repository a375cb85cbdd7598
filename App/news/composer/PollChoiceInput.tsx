import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { heights, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { ComposerInput } from './ComposerInput.tsx';
import { Counter } from './Counter.tsx';
import type { ScrollViewRef } from './useReveal.ts';

const MAX_LENGTH = 20;

interface Props {
  index: number;
  text: string;
  /** Of the button beside it. */
  action?: 'add' | 'remove';
  disabled: boolean;
  highlightMissingFields: boolean;
  keyboardAwareScrollViewRef: ScrollViewRef;
  onChangeText: (text: string) => void;
  onAction: () => void;
  onFocus: () => void;
  onBlur: () => void;
}

export function PollChoiceInput({ index, text, action, disabled, highlightMissingFields, onAction, ...rest }: Props) {
  const { color1, text2, text3, ui1 } = useThemeColors();
  const { tLegacy } = useLocale();
  const number = index + 1;
  const label = tLegacy('choice_number', { number });
  return (
    <View style={styles.row}>
      <View style={[styles.field, { borderColor: highlightMissingFields && !text ? color1 : ui1 }]}>
        <ComposerInput
          {...rest}
          aria-label={label}
          editable={!disabled}
          value={text}
          maxLength={MAX_LENGTH}
          placeholder={action === 'remove' ? tLegacy('choice_number_optional', { number }) : label}
          placeholderTextColor={highlightMissingFields ? color1 : text3}
          style={styles.input}
        />
        <Counter length={text.length} long={16} max={MAX_LENGTH} />
      </View>
      {action && (
        <Touchable aria-label={`${tLegacy(action)}: ${label}`} onPress={onAction} style={styles.button}>
          <Icon name={action === 'add' ? 'plus' : 'cancel'} size={24} color={text2} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space[12] },
  field: {
    flex: 1,
    height: heights.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[8],
    paddingHorizontal: space[12],
    borderWidth: 1,
    borderRadius: radius.button,
  },
  input: { flex: 1, minWidth: 0, alignSelf: 'stretch', fontSize: 15 },
  button: { width: 24, height: 24 },
});
