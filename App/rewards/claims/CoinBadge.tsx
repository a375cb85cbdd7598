import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ExchangeCoinImage } from '../../ui/coins/ExchangeCoinImage.tsx';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { light } from '../../ui/theme/palettes.ts';

interface Props {
  coin: string | undefined;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** A coin's logo on a white disc, for coloured ground. */
export function CoinBadge({ coin, size = 48, style }: Props) {
  const side = Math.round(size * 0.7);
  return (
    <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }, style]}>
      <ExchangeCoinImage
        coin={useTovraCoinBySymbol(coin)}
        forceTheme={light}
        style={{ width: side, height: side, borderRadius: side / 2 }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#FFFFFF' },
});
