import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { AddTransactionButton } from '../../coin/actions/AddTransactionButton.tsx';
import { BottomBar } from '../../ui/controls/BottomBar.tsx';
import { edge } from '../../ui/theme/space.ts';

/** At the foot of the coin view's pages about what is held. */
export function AddTransactionBar({ navigation }: { navigation: NavigationProp<ParamListBase> }) {
  return (
    <BottomBar style={styles.bar}>
      <AddTransactionButton navigation={navigation} />
    </BottomBar>
  );
}

const styles = StyleSheet.create({ bar: { position: 'relative', paddingHorizontal: edge.coin } });
