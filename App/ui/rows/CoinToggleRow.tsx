/*
 * Draws a coin's picture, name and symbol beside a switch that is labelled with the name. It keeps
 * no state: the switch shows `value`, and `onValueChange` goes straight to it, so the caller has
 * to pass the new value back.
 */
import { StyleSheet, View } from 'react-native';
import type { Coin } from '../../markets/coins/types.ts';
import { CoinImage } from '../coins/CoinImage.tsx';
import { getCoinDisplaySymbol } from '../coins/getCoinDisplaySymbol.ts';
import { Switch } from '../controls/Switch';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { createRowStyles } from './GenericRow.tsx';
import { RowTexts } from './RowTexts.tsx';

interface Props {
  coin: Coin;
  value: boolean;
  onValueChange: (value: boolean) => void;
}

export function CoinToggleRow({ coin, value, onValueChange }: Props) {
  const [row] = useThemedStyles(createRowStyles);
  return (
    <View style={row.inset}>
      <View style={[row.row, styles.row]}>
        <CoinImage coin={coin} />
        <View style={row.content}>
          <RowTexts text={coin.name} subText={getCoinDisplaySymbol(coin)} />
        </View>
        <Switch aria-label={coin.name} value={value} onValueChange={onValueChange} />
      </View>
    </View>
  );
}

/**
 * Comes after row.row in the style array, so this height wins over one set there.
 */
const styles = StyleSheet.create({ row: { height: 80 } });
