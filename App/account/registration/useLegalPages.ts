import { environment } from '../../core/environment.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraCountryNoDefault } from '../../core/tovraUser/selectors.ts';

/** What a new user of that platform agrees to, and who asks for it. */
export function useLegalPages(region: TOVRA_REGIONS) {
  const isInJapan = useAppSelector(selectTovraCountryNoDefault) === 'JP';
  if (region === TOVRA_REGIONS.TOVRA_US) return { company: 'Tovra US', ...environment.legal.us };
  return { company: 'Tovra', ...(isInJapan ? environment.legal.japan : environment.legal.international) };
}
