import { StyleSheet, View } from 'react-native';
import { ExchangeCoinImage } from '../../ui/coins/ExchangeCoinImage.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';

const wellKnown = ['BTC', 'ETH', 'SOL', 'DOGE', 'XRP', 'ADA', 'LTC', 'AVAX'];

function Logo({ coin }: { coin: string }) {
  return <ExchangeCoinImage coin={useTovraCoinBySymbol(coin)} style={styles.logo} />;
}

/** Decoration: what could be earned. */
export const CoinStrip = () => (
  <View aria-hidden style={styles.strip}>
    {wellKnown.map((coin) => (
      <Logo key={coin} coin={coin} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  strip: { height: 32, flexDirection: 'row', justifyContent: 'space-between', overflow: 'hidden' },
  logo: { width: 32, height: 32, borderRadius: 16 },
});
