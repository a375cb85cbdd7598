import { useTovraJurisdiction } from '../../core/region/gates.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { updateRegion } from '../../core/tovraUser/actions.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { TradableAssetFilters } from '../../invest/enums.ts';
import { useTradableContent } from '../../invest/tradableContent.ts';
import { useLocale } from '../../ui/locale/context.ts';

/** What the two platforms of the exchange are called, and whom they are for. */
export function usePlatforms() {
  const { t } = useLocale();
  const international = useTovraJurisdiction();
  return {
    [TOVRA_REGIONS.TOVRA_US]: { name: 'Tovra US', note: t('settings.tovraUSPlatform') },
    [TOVRA_REGIONS.TOVRA_COM]: { name: t(international), note: t('settings.tovraPlatform') },
  };
}

/** From then on the app talks to that platform. Its lists start with what both have: coins. */
export function useChoosePlatform() {
  const dispatch = useAppDispatch();
  const [, chooseFilter] = useTradableContent();
  return (region: TOVRA_REGIONS) => {
    dispatch(updateRegion(region));
    chooseFilter(TradableAssetFilters.CRYPTO);
  };
}
