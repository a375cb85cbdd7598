import { NameAndDoBFormPage } from '../../ui/pages/NameAndDoBFormPage.tsx';
import { AddressAutocompletePage } from '../address/AddressAutocompletePage.tsx';
import { getPageAfterAddress, useIntlKycNavigation } from './pages.ts';

export function IntlNameAndDoBForm() {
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
