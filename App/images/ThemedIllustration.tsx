import { type ComponentType, Suspense } from 'react';
import type { SvgProps } from 'react-native-svg';
import { selectTheme } from '../core/settings/selectors.ts';
import { useAppSelector } from '../core/store/hooks.ts';
import { lazyPart } from '../ui/utils/lazyPart.ts';
import { CandlestickFace, LineFace } from './illustrations/ChartFaces.tsx';
import {
  LightHeaderPlaceholder,
  LightVolumePlaceholder,
  NightHeaderPlaceholder,
  NightVolumePlaceholder,
} from './illustrations/ChartPlaceholders.tsx';
import { BuyIcon, FeeIcon, SellIcon, TransferIcon } from './illustrations/TradeIcons.tsx';

/** Long lists of icons come through this file, too: what is large is loaded only when it is shown. */
const onceShown = (load: () => Promise<ComponentType<SvgProps>>) => {
  const Part = lazyPart(load);
  return (props: SvgProps) => (
    <Suspense>
      <Part {...props} />
    </Suspense>
  );
};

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
  OnboardingSplash: onceShown(() => import('./OnboardingSplashLight.tsx').then((m) => m.OnboardingSplashLight)),
  VolumePlaceHolder: LightVolumePlaceholder,
};
export type IllustrationName = keyof typeof light;
const night: Record<IllustrationName, ComponentType<SvgProps>> = {
  ...bothThemes,
  CoinDetailHeaderPlaceholder: NightHeaderPlaceholder,
  OnboardingSplash: onceShown(() => import('./OnboardingSplashNight.tsx').then((m) => m.OnboardingSplashNight)),
  VolumePlaceHolder: NightVolumePlaceholder,
};

interface ThemedIllustrationProps extends SvgProps {
  name: IllustrationName;
}

export function ThemedIllustration({ name, ...props }: ThemedIllustrationProps) {
  const Picture = (useAppSelector(selectTheme) === 'light' ? light : night)[name];
  return <Picture {...props} />;
}
