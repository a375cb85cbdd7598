/*
 * Wraps a label in a compact button that takes an equal share of its row; `onPress` and `disabled`
 * pass through the spread.
 */
import { StyleSheet } from 'react-native';
import { CompactButton } from '../../ui/buttons/CompactButton.tsx';

interface Props {
  label: string;
  onPress: () => void;
  disabled?: boolean;
}

/** Two fit side by side. */
export function SelectorChip({ label, ...rest }: Props) {
  return (
    <CompactButton height={32} style={styles.chip} {...rest}>
      {label}
    </CompactButton>
  );
}

const styles = StyleSheet.create({ chip: { flex: 1 } });
