import type { ComponentType } from 'react';
import type { SvgProps } from 'react-native-svg';
import { selectTheme } from '../core/settings/selectors.ts';
import { useAppSelector } from '../core/store/hooks.ts';
import { CandlestickFace, LineFace } from './illustrations/ChartFaces.tsx';
import {
  LightHeaderPlaceholder,
  LightVolumePlaceholder,
  NightHeaderPlaceholder,
  NightVolumePlaceholder,
} from './illustrations/ChartPlaceholders.tsx';
import { BuyIcon, FeeIcon, SellIcon, TransferIcon } from './illustrations/TradeIcons.tsx';

const bothThemes = {
  Buy: BuyIcon,
  CandlestickChart: CandlestickFace,
  Fee: FeeIcon,
  LineChart: LineFace,
  Sell: SellIcon,
  Transfer: TransferIcon,
};
const light = {
  ...bothThemes,
  CoinDetailHeaderPlaceholder: LightHeaderPlaceholder,
  VolumePlaceHolder: LightVolumePlaceholder,
};
export type IllustrationName = keyof typeof light;
const night: Record<IllustrationName, ComponentType<SvgProps>> = {
  ...bothThemes,
  CoinDetailHeaderPlaceholder: NightHeaderPlaceholder,
  VolumePlaceHolder: NightVolumePlaceholder,
};

interface ThemedIllustrationProps extends SvgProps {
  name: IllustrationName;
}

export function ThemedIllustration({ name, ...props }: ThemedIllustrationProps) {
  const Picture = (useAppSelector(selectTheme) === 'light' ? light : night)[name];
  return <Picture {...props} />;
}
