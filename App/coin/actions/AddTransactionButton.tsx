import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTransactionsByCoinIdThunk } from '../../track/portfolios/selectors.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { AddTransactionLauncher } from './AddTransactionLauncher.tsx';

export function AddTransactionButton({ navigation }: { navigation: NavigationProp<ParamListBase> }) {
  const { tLegacy } = useLocale();
  const selectTransactionsObjForCoin = useAppSelector(selectTransactionsByCoinIdThunk);
  return (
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
  );
}
