import { selectConfigValueThunk } from '../../core/remoteConfig/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import {
  selectTovraCountryNoDefault,
  selectTovraRegion,
  selectTovraUserKycFields,
} from '../../core/tovraUser/selectors.ts';
import { getAlpha2 } from '../../ui/locale/countries.ts';

/** Whether Stripe looks at documents from a country of two letters. */
function useShouldUseStripe() {
  /** "all", or countries with commas in between. */
  const countries = useAppSelector((state) => selectConfigValueThunk(state)('stripeCountries')) ?? '';
  return (country: string | undefined) => countries === 'all' || (!!country && countries.split(',').includes(country));
}

/** Where the account is, else the country that its identity papers name. */
const selectCountry = (state: RootState) => {
  const country = selectTovraCountryNoDefault(state);
  return country?.length === 2 ? country : getAlpha2(selectTovraUserKycFields(state).jurisdiction ?? '');
};

/** Who looks at the user's documents: Stripe, or else Jumio. */
export function useStripeEnabledForUser() {
  const shouldUseStripe = useShouldUseStripe();
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const country = useAppSelector(selectCountry);
  return isAmerican || shouldUseStripe(country);
}
