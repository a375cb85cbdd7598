/*
 * The first steps of level 1: name and date of birth, then the address by search or by hand. The
 * search picks the next page with the same function as the manual form, so a country leads to the
 * same place either way.
 */
import { AddressAutocompletePage } from '../../ui/pages/AddressAutocompletePage.tsx';
import { NameAndDoBFormPage } from '../../ui/pages/NameAndDoBFormPage.tsx';
import { useBackButtonAsCross } from '../useBackButtonAsCross.ts';
import { getPageAfterAddress, useIntlKycNavigation } from './pages.ts';

export function IntlNameAndDoBForm() {
  useBackButtonAsCross();
  const { navigate } = useIntlKycNavigation();
  return <NameAndDoBFormPage onNext={() => navigate('IntlAddressSearch')} />;
}

export function IntlAddressSearch() {
  const { navigate } = useIntlKycNavigation();
  return (
    <AddressAutocompletePage
      heading="homeAddress"
      subtext="weNeedYourAddressByLaw"
      onManualEntry={() => navigate('IntlKycAddressForm')}
      onNext={(countryCode) => navigate(getPageAfterAddress(countryCode))}
    />
  );
}
