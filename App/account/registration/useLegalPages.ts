import { environment } from '../../core/environment.ts';
import { selectIsJapaneseCustomer } from '../../core/region/gates.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';

/** What a user of that platform agrees to, and who asks for it. */
export function useLegalPages(region: TOVRA_REGIONS) {
  const isJapanese = useAppSelector(selectIsJapaneseCustomer);
  if (region === TOVRA_REGIONS.TOVRA_US) return { company: 'Tovra US', ...environment.legal.us };
  return { company: 'Tovra', ...(isJapanese ? environment.legal.japan : environment.legal.international) };
}
