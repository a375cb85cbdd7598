/*
 * Collects the home address by hand into the KYC form and lets the user on once the required
 * fields are filled and the postal code passes its own check. Each input writes straight to that
 * form, so what the address search has found can be corrected here. Canada is the special case:
 * its province is picked from a list instead of typed. The page serves two flows: the stack's own,
 * where the country decides the next page, and a caller that passes a callback of its own.
 */
import { useEffect, useRef, useState } from 'react';
import { Platform, type TextInputInstance } from 'react-native';
import { dismissKeyboard } from '../../device/keyboard';
import { useForm } from '../../ui/form/useForm.ts';
import { offerFocus } from '../../ui/inputs/offerFocus.ts';
import { WellButton } from '../../ui/inputs/WellButton.tsx';
import { WellInput, type WellInputProps } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { canadianProvincesFullName } from '../../ui/pages/regions.ts';
import { SelectorModal } from '../../ui/pages/SelectorModal.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { getPageAfterAddress, type IntlKycFormState, useIntlKycNavigation } from './pages.ts';
import { useIsPostalCodeRequiredAndValid } from './postalCode.ts';

interface Props {
  /** In place of the stack's next page. */
  onAdditionalKycNext?: () => void;
  /**
   * Goes to the button alone; it is for the caller's work after the callback, as this page does
   * nothing that takes time.
   */
  loading?: boolean;
}

/**
 * The fields that can be typed. The country is missing because it is picked from a list; the
 * province is here for the countries other than Canada.
 */
type TextField = 'addressLine1' | 'addressLine2' | 'city' | 'postalCode' | 'provinceOrRegion';

/** The exchange reads Latin letters only. */
const keyboardType = Platform.select({ ios: 'ascii-capable', android: 'visible-password' } as const);

export function IntlKycAddressForm({ onAdditionalKycNext, loading }: Props) {
  const { t, getLocalizedCountriesList, getLocalizedCountryName } = useLocale();
  const { navigate } = useIntlKycNavigation();
  const [form, , replace] = useForm<IntlKycFormState>();
  const { countryCode, addressLine1, city, provinceOrRegion } = form;
  const [, isPostalCodeValid] = useIsPostalCodeRequiredAndValid();
  // Set by the first press that fails and not reset afterwards, so from then on the borders and
  // the message follow the fields as they are edited.
  const [wasTried, setWasTried] = useState(false);
  const [isCountryShown, showCountries, hideCountries] = useModalState();
  const [isProvinceShown, showProvinces, hideProvinces] = useModalState();
  const line1 = useRef<TextInputInstance>(null);
  const line2 = useRef<TextInputInstance>(null);
  const cityInput = useRef<TextInputInstance>(null);
  const postalCode = useRef<TextInputInstance>(null);
  // Null while the country is Canada, because a button then stands in the input's place.
  const province = useRef<TextInputInstance>(null);

  const isCanada = countryCode === 'CAN';
  // The second address line is optional and has no part in this.
  const isValid = !!addressLine1 && !!city && !!countryCode && !!provinceOrRegion && isPostalCodeValid;

  // Also for what the search has found: it may name a province in another way.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of country makes a province wrong.
  useEffect(() => {
    // The keys of the list are the names that the selector writes, so a province picked there is
    // kept. Anything else, such as a region typed for another country, is emptied, and the form
    // stays invalid until a province is picked. The effect also runs on mount, which covers an
    // address that was already Canadian when the page opened.
    if (isCanada && !Object.hasOwn(canadianProvincesFullName, provinceOrRegion)) replace({ provinceOrRegion: '' });
  }, [isCanada]);

  // A failed press leaves the fields alone and just turns the marks on. With a callback given, the
  // stack's navigation is skipped altogether.
  const next = () => {
    if (!isValid) return setWasTried(true);
    if (onAdditionalKycNext) onAdditionalKycNext();
    else navigate(getPageAfterAddress(countryCode));
  };
  const openCountries = () => {
    dismissKeyboard();
    showCountries();
  };
  // Also called from the return key of the postal code, when the keyboard is still up; it has to
  // go before the list opens.
  const openProvinces = () => {
    dismissKeyboard();
    showProvinces();
  };
  // The props that the typed fields have in common. They are spread first, so a prop written after
  // them wins: the province replaces 'next' with 'done' as its return key. With submitBehavior
  // 'submit' an input keeps the focus on return, and the keyboard does not drop while the focus
  // moves on. A field without isWrong, like the optional second line, gets no mark.
  const input = (field: TextField, isWrong = false): WellInputProps => ({
    keyboardType,
    returnKeyType: 'next',
    submitBehavior: 'submit',
    value: form[field],
    // The key is computed, so typing "Oslo" into the city calls replace({ city: 'Oslo' }) and
    // leaves the other fields to their own inputs.
    onChangeText: (text) => replace({ [field]: text }),
    highlightBorder: wasTried && isWrong,
  });

  return (
    <FormPage
      heading={t('homeAddress')}
      subtext={t('weNeedYourAddressByLaw')}
      button={{ children: t('form.next'), onPress: next, loading }}
      overlay={
        <>
          <SelectorModal
            show={isCountryShown}
            dismiss={hideCountries}
            onModalHide={() => offerFocus(line1.current)}
            onSelect={(code) => replace({ countryCode: code })}
            // Americans have an exchange of their own.
            options={getLocalizedCountriesList().filter(([code]) => code !== 'USA')}
            value={countryCode}
            title={t('account.selectCountry')}
            placeholder={t('form.placeholder.search')}
            shouldSearchValues
          />
          <SelectorModal
            show={isProvinceShown}
            dismiss={hideProvinces}
            onSelect={(name) => replace({ provinceOrRegion: name })}
            options={Object.entries(canadianProvincesFullName)}
            value={provinceOrRegion}
            title={t('account.selectProvinceOrRegion')}
            placeholder={t('form.placeholder.search')}
            shouldSearchValues
          />
        </>
      }
    >
      <WellButton
        placeholder={t('country')}
        value={getLocalizedCountryName(countryCode)}
        onPress={openCountries}
        highlightBorder={wasTried && !countryCode}
      />
      <WellInput
        {...input('addressLine1', !addressLine1)}
        ref={line1}
        placeholder={t('addressLine1')}
        autoComplete="street-address"
        textContentType="streetAddressLine1"
        onSubmitEditing={() => line2.current?.focus()}
      />
      <WellInput
        {...input('addressLine2')}
        ref={line2}
        placeholder={t('addressLine2Optional')}
        textContentType="streetAddressLine2"
        onSubmitEditing={() => cityInput.current?.focus()}
      />
      <WellInput
        {...input('city', !city)}
        ref={cityInput}
        placeholder={t('city')}
        textContentType="addressCity"
        onSubmitEditing={() => postalCode.current?.focus()}
      />
      <WellInput
        {...input('postalCode', !isPostalCodeValid)}
        ref={postalCode}
        placeholder={t('postalCode')}
        autoComplete="postal-code"
        textContentType="postalCode"
        onSubmitEditing={() => (isCanada ? openProvinces() : province.current?.focus())}
      />
      {isCanada ? (
        <WellButton
          placeholder={t('provinceOrRegion')}
          value={provinceOrRegion}
          onPress={openProvinces}
          highlightBorder={wasTried && !provinceOrRegion}
        />
      ) : (
        <WellInput
          {...input('provinceOrRegion', !provinceOrRegion)}
          ref={province}
          placeholder={t('provinceOrRegion')}
          returnKeyType="done"
          onSubmitEditing={dismissKeyboard}
        />
      )}
      <FormError visible={wasTried && !isValid}>{t('allRequiredFieldsMustHaveValidInput')}</FormError>
    </FormPage>
  );
}
