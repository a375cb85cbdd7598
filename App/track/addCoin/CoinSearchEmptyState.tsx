import { StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { openUrlInAppBrowser } from '../../shell/open/browser.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { windowDimensions } from '../../ui/theme/screen.ts';

export function CoinSearchEmptyState() {
  const { t, tLegacy } = useLocale();
  const { requestCoinUrl } = environment;
  return (
    <View style={styles.all}>
      <EmptyState title={tLegacy('no_coins_found')} text={t('search.clearEntryTrySomethingElse')}>
        {requestCoinUrl ? (
          <Button size="sm" variant="foreground" onPress={() => openUrlInAppBrowser(requestCoinUrl)}>
            {tLegacy('request_new_coin')}
          </Button>
        ) : null}
      </EmptyState>
    </View>
  );
}

// As high as the window, so that the search field can stay at the top.
const styles = StyleSheet.create({ all: { height: windowDimensions.height } });
