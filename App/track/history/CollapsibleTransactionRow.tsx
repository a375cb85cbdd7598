import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Collapsible } from '../../ui/controls/Collapsible.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  /** The line that a tap opens and closes. */
  renderUnexpandedTransaction: (collapsed: boolean) => ReactNode;
  /** Hears of the first state, too. */
  onCollapseToggle?: (collapsed: boolean) => void;
  children: ReactNode;
}

export function CollapsibleTransactionRow({ renderUnexpandedTransaction, onCollapseToggle, children }: Props) {
  const { background } = useThemeColors();
  const [collapsed, setCollapsed] = useState(true);
  const report = useEffectEvent(() => onCollapseToggle?.(true));
  useEffect(() => report(), []);
  const toggle = () => {
    onCollapseToggle?.(!collapsed);
    setCollapsed(!collapsed);
  };
  return (
    <View style={[styles.row, { backgroundColor: background }]}>
      <Touchable aria-expanded={!collapsed} onPress={toggle}>
        {renderUnexpandedTransaction(collapsed)}
      </Touchable>
      <Collapsible collapsed={collapsed}>{children}</Collapsible>
    </View>
  );
}

// Covers the line above while it is open.
const styles = StyleSheet.create({ row: { top: -1 } });
