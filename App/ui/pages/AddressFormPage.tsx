import { useRef, useState } from 'react';
import { Platform, StyleSheet, type TextInputInstance, View } from 'react-native';
import { dismissKeyboard } from '../../device/keyboard';
import type { ButtonProps } from '../buttons/Button.tsx';
import { useForm } from '../form/useForm.ts';
import { offerFocus } from '../inputs/offerFocus.ts';
import { WellButton } from '../inputs/WellButton.tsx';
import { WellInput, type WellInputProps } from '../inputs/WellInput.tsx';
import { useLocale } from '../locale/context.ts';
import { space } from '../theme/space.ts';
import { useModalState } from '../utils/useModalState.ts';
import { type Address, type AddressField, findInvalidFields, findSettledFields, keepsState } from './address.ts';
import { FormError, FormPage } from './FormPage.tsx';
import { canadianProvinces, canadianProvincesFullName, usStates } from './regions.ts';
import { SelectorModal } from './SelectorModal.tsx';

interface Props {
  heading?: string;
  subtext?: string;
  /** The form field that holds the address; without it, the address is the form's own fields. */
  nestedKey?: string;
  onNext: () => void;
  buttonText?: string;
  buttonProps?: ButtonProps;
  loading?: boolean;
  showBackArrow?: boolean;
  /** The user may go on without an address. */
  skippable?: boolean;
  disableFieldsWithInitialValues?: boolean;
  billingAddress?: boolean;
  addingCard?: boolean;
}

/** Banks and cards read Latin letters only. */
const keyboardType = Platform.select({ ios: 'ascii-capable', android: 'visible-password' } as const);

export function AddressFormPage({
  heading,
  subtext,
  nestedKey,
  onNext,
  buttonText = 'form.next',
  buttonProps,
  loading = false,
  showBackArrow = true,
  skippable = false,
  disableFieldsWithInitialValues = false,
  billingAddress = false,
  addingCard = false,
}: Props) {
  const { t, getLocalizedCountriesList, getLocalizedCountryName } = useLocale();
  const [form, update] = useForm();
  const address: Address = (nestedKey ? form[nestedKey] : form) ?? {};
  const { countryCode, state } = address;
  const setAddress = (fields: Address) => update(nestedKey ? { [nestedKey]: fields } : fields);

  const [settled, setSettled] = useState(() =>
    disableFieldsWithInitialValues ? findSettledFields(address) : new Set<AddressField>(),
  );
  const [wasTried, setWasTried] = useState(false);
  const invalid = skippable ? new Set<AddressField>() : findInvalidFields(address);
  const isMarked = wasTried && invalid.size > 0;

  const [isCountryShown, showCountries, hideCountries] = useModalState();
  const [isStateShown, showStates, hideStates] = useModalState();
  const line1 = useRef<TextInputInstance>(null);
  const line2 = useRef<TextInputInstance>(null);
  const city = useRef<TextInputInstance>(null);
  const postalCode = useRef<TextInputInstance>(null);
  const region = useRef<TextInputInstance>(null);

  const isUS = countryCode === 'USA';
  const picksState = isUS || countryCode === 'CAN';
  const provinces = billingAddress || addingCard ? canadianProvinces : canadianProvincesFullName;

  const chooseCountry = (code: string) => {
    if (code === countryCode || keepsState(code, state)) return setAddress({ countryCode: code });
    setAddress({ countryCode: code, state: '' });
    setSettled(new Set([...settled].filter((field) => field !== 'state')));
  };
  const openCountries = () => {
    dismissKeyboard();
    showCountries();
  };
  const openStates = () => {
    dismissKeyboard();
    showStates();
  };

  const look = (field: AddressField) => ({
    disabled: settled.has(field),
    highlightBorder: isMarked && invalid.has(field),
  });
  const input = (field: AddressField): WellInputProps => ({
    ...look(field),
    keyboardType,
    returnKeyType: 'next',
    submitBehavior: 'submit',
    value: address[field] ?? '',
    onChangeText: (text) => setAddress({ [field]: text }),
  });

  const postalCodeInput = (
    <WellInput
      {...input('postalCode')}
      ref={postalCode}
      placeholder={t(isUS ? 'postalCode' : 'postalCodeOptional')}
      autoComplete="postal-code"
      textContentType="postalCode"
      useMargin={!isUS}
      returnKeyType={picksState ? 'done' : 'next'}
      onSubmitEditing={() => (picksState ? dismissKeyboard() : region.current?.focus())}
    />
  );
  const stateButton = (
    <WellButton
      {...look('state')}
      placeholder={t(isUS ? 'state' : 'provinceOrRegion')}
      value={state}
      useMargin={!isUS}
      onPress={openStates}
    />
  );

  return (
    <FormPage
      header={{ showBackArrow }}
      heading={heading && t(heading)}
      subtext={subtext && t(subtext)}
      button={{
        ...buttonProps,
        loading,
        children: t(buttonText),
        onPress: () => (invalid.size === 0 ? onNext() : setWasTried(true)),
      }}
      overlay={
        <>
          <SelectorModal
            show={isCountryShown}
            dismiss={hideCountries}
            onModalHide={() => offerFocus(line1.current)}
            onSelect={chooseCountry}
            options={getLocalizedCountriesList()}
            value={countryCode}
            title={t('account.selectCountry')}
            placeholder={t('form.placeholder.search')}
            shouldSearchValues
          />
          <SelectorModal
            show={isStateShown}
            dismiss={hideStates}
            onModalHide={() => isUS && offerFocus(postalCode.current)}
            onSelect={(code) => setAddress({ state: code })}
            options={Object.entries(isUS ? usStates : provinces)}
            value={state}
            title={t(isUS ? 'account.selectState' : 'account.selectProvinceOrRegion')}
            placeholder={t('form.placeholder.search')}
            shouldSearchValues
          />
        </>
      }
    >
      <WellButton
        {...look('countryCode')}
        placeholder={t('country')}
        value={getLocalizedCountryName(countryCode)}
        onPress={openCountries}
      />
      <WellInput
        {...input('addressLine1')}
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
        onSubmitEditing={() => city.current?.focus()}
      />
      <WellInput
        {...input('city')}
        ref={city}
        placeholder={t('city')}
        textContentType="addressCity"
        onSubmitEditing={() => (isUS ? openStates() : postalCode.current?.focus())}
      />
      {isUS ? (
        <View style={styles.row}>
          <View style={styles.half}>{stateButton}</View>
          <View style={styles.half}>{postalCodeInput}</View>
        </View>
      ) : (
        postalCodeInput
      )}
      {!picksState && (
        <WellInput
          {...input('state')}
          ref={region}
          placeholder={t('provinceOrRegion')}
          returnKeyType="done"
          onSubmitEditing={dismissKeyboard}
        />
      )}
      {countryCode === 'CAN' && stateButton}
      <View>
        <FormError visible={isMarked}>{t('allRequiredFieldsMustHaveValidInput')}</FormError>
        {addingCard && <FormError visible={isMarked}>{t('cards.pleaseUseLatinOnly')}</FormError>}
      </View>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space[16], marginHorizontal: space[16] },
  half: { flex: 1 },
});
