import type { ComponentType } from 'react';
import type { CoinViewParams } from '../../shell/open/routes.ts';
import { LoadingOverlay } from '../../ui/controls/LoadingOverlay.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { useResolvedParams } from './useResolvedParams.ts';

/** Opens a screen that needs a coin's id also by the coin's symbol. */
export const withCoinSymbolResolution = <Props extends CoinViewParams>(Screen: ComponentType<Props>) =>
  function WithCoinSymbolResolution(props: Props) {
    const { t } = useLocale();
    const params = useResolvedParams(props);
    if (params) return <Screen {...props} {...params} />;
    return (
      <SafeAreaScreen setInsets={{ top: true }}>
        <ScreenHeader title={t('loading...')} />
        <LoadingOverlay animate />
      </SafeAreaScreen>
    );
  };
