import { useRemoteConfigValue } from '../core/remoteConfig/useRemoteConfigValue.ts';
import { useAppSelector } from '../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../core/tovraUser/selectors.ts';

/** The collections that the Invest tab shows: each region has its own. */
export function useGetFeaturedCollections(): string[] {
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const names = useRemoteConfigValue(isAmerican ? 'featuredNftCollections' : 'featuredIntlNftCollections');
  return names === undefined ? [] : String(names).split(',');
}
