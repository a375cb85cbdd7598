import { useState } from 'react';
import { Circle, Line } from 'react-native-svg';
import { selectionTick } from '../../device/haptics.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { type DisplayCoin, safelyGetCurrencySign } from '../../ui/price/currencySign.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { PriceHistoryPoint } from '../candles/types.ts';
import type { ChartChildProps } from '../chart/Chart.tsx';
import { ChartTooltip } from '../chart/ChartBubble.tsx';
import { useChartData, useContainerData, useOnDrag } from '../chart/context.ts';
import { slotAt } from '../chart/scales.ts';

interface Props extends ChartChildProps {
  dateFormatter: (point: PriceHistoryPoint) => string;
  /** Prices are in this coin. */
  displayCoin?: DisplayCoin;
  hapticFeedbackEnabled: boolean;
  /** After a drag that pointed at something. */
  logDrag: () => void;
}

export function CoinChartTooltip({ dateFormatter, displayCoin, hapticFeedbackEnabled, logDrag }: Props) {
  const { width, height } = useContainerData();
  const { data, xScale, yScale } = useChartData<PriceHistoryPoint | undefined>();
  const { formatPrice } = useLocale();
  const { ui2 } = useThemeColors();
  const [selected, setSelected] = useState<number>();

  useOnDrag(
    (x) => {
      const place = slotAt(x, width, data.length);
      if (hapticFeedbackEnabled && place !== selected && data[place]) selectionTick();
      setSelected(place);
    },
    () => {
      if (selected !== undefined) logDrag();
      setSelected(undefined);
    },
  );

  const point = selected === undefined ? undefined : data[selected];
  if (selected === undefined || !point) return null;

  const x = xScale(selected);
  const y = yScale(point.price);
  const symbol = displayCoin?.symbol ?? '';
  const sign = safelyGetCurrencySign(displayCoin) || symbol;
  const amount = formatPrice(point.price, {
    isFiat: displayCoin?.fiat ?? false,
    useAbbreviation: true,
    useGrouping: true,
  });
  return (
    <>
      <Line x1={x} x2={x} y1={y + 6} y2={height} stroke={ui2} strokeWidth={1} strokeDasharray="4 4" />
      <Circle cx={x} cy={y} r={6} fill="#FFFFFF" />
      <ChartTooltip
        x={x}
        y={y}
        amount={sign === symbol ? `${amount} ${symbol}` : sign + amount}
        date={dateFormatter(point)}
      />
    </>
  );
}
