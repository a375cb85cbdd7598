import { selectActiveIcoBanner } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { getPhoneCountry } from '../../device/locale.ts';

/** The ad for the portfolios, if there is one in this country now. */
export const useActiveBanner = () => useAppSelector(selectActiveIcoBanner)(getPhoneCountry());
