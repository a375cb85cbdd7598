import { type NavigationProp, type ParamListBase, StackActions } from '@react-navigation/native';
import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { selectConfigValueThunk } from '../../core/remoteConfig/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { space } from '../../ui/theme/space.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { CoinViewContext } from '../coinView/CoinViewContext.ts';
import { AddTransactionButton } from './AddTransactionButton.tsx';
import { useWatching } from './useWatching.ts';

/** Watches the coin in the selected portfolio, or lets it go; and opens the transaction form. */
export function CoinWatchActions({ navigation }: { navigation: NavigationProp<ParamListBase> }) {
  const { coinId, exchangeId } = use(CoinViewContext);
  const { tLegacy } = useLocale();
  const unwatchText = useAppSelector(selectConfigValueThunk)('unwatchCoinText');
  const { isWatching, toggle } = useWatching();
  const onPress = useDebouncedCallback(toggle);
  /** There the user picks the pairs to watch. */
  const onLongPress = useDebouncedCallback(() =>
    navigation.dispatch(StackActions.push('Modal_WatchPairStack', { coinId, exchangeId })),
  );

  return (
    <View style={styles.row}>
      <View style={styles.watch}>
        {isWatching ? (
          <Button size="sm" variant="flat" onPress={onPress} onLongPress={onLongPress}>
            {tLegacy(unwatchText === 'remove' ? 'remove' : 'coin_form_watching')}
          </Button>
        ) : (
          <Button size="sm" variant="foreground" onPress={onPress} onLongPress={onLongPress}>
            {tLegacy('coin_form_watch')}
          </Button>
        )}
      </View>
      <View style={styles.add}>
        <AddTransactionButton navigation={navigation} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space[8] },
  watch: { flex: 2 },
  add: { flex: 3 },
});
