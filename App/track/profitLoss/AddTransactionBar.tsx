import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { AddTransactionLauncher } from '../../coin/actions/AddTransactionLauncher.tsx';
import { useAppSelector } from '../../core/store/hooks.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { BottomBar } from '../../ui/controls/BottomBar.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { edge } from '../../ui/theme/space.ts';
import { selectTransactionsByCoinIdThunk } from '../portfolios/selectors.ts';

/** At the foot of the coin view's pages about what is held. */
export function AddTransactionBar({ navigation }: { navigation: NavigationProp<ParamListBase> }) {
  const { tLegacy } = useLocale();
  const selectTransactionsObjForCoin = useAppSelector(selectTransactionsByCoinIdThunk);
  return (
    <BottomBar style={styles.bar}>
      <AddTransactionLauncher
        navigation={navigation as never}
        selectTransactionsObjForCoin={selectTransactionsObjForCoin}
      >
        {(open) => (
          <Button size="sm" variant="foreground" onPress={open}>
            {tLegacy('buttons_add_transaction')}
          </Button>
        )}
      </AddTransactionLauncher>
    </BottomBar>
  );
}

const styles = StyleSheet.create({ bar: { position: 'relative', paddingHorizontal: edge.coin } });
