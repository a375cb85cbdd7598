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

/** "all", or countries of two letters with commas in between. */
const selectStripeCountries = (state: RootState) => selectConfigValueThunk(state)('stripeCountries') ?? '';

const isListed = (countries: string, country: string | undefined) =>
  countries === 'all' || (!!country && countries.split(',').includes(country));

/** Of the country where the account is, else of the one that its identity papers name. */
const selectCountry = (state: RootState) => {
  const country = selectTovraCountryNoDefault(state);
  return country?.length === 2 ? country : getAlpha2(selectTovraUserKycFields(state).jurisdiction ?? '');
};

/** Who looks at the user's documents: Stripe, or else Jumio. */
export const selectStripeEnabledForUser = (state: RootState) =>
  selectTovraRegion(state) === TOVRA_REGIONS.TOVRA_US || isListed(selectStripeCountries(state), selectCountry(state));

export const useStripeEnabledForUser = () => useAppSelector(selectStripeEnabledForUser);

/** The same for any country, by its two letters. */
export function useShouldUseStripe() {
  const countries = useAppSelector(selectStripeCountries);
  return (country: string) => isListed(countries, country);
}
