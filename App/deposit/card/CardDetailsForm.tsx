/*
 * Takes the name, number, expiration and code of a card to be linked, and lets the user on once
 * they are valid. The fields write into the form that the linking pages share, and each render
 * works out from it anew what is invalid. Nothing is marked until a press on Next finds a fault;
 * from then on the borders and the message follow the typing.
 */
import { useRef, useState } from 'react';
import { Platform, StyleSheet, type TextInputInstance, View } from 'react-native';
import { useHiddenScreen } from '../../device/secureScreen.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useGetCircleCreditCardSupport } from '../options/paymentRails.ts';
import { findInvalidDetails, formatCardNumber, formatExpiration, isAcceptedCard, isForeignName } from './cardRules.ts';
import { type CardLinkForm, useCardLinkNavigation } from './pages.ts';

/** Cards are embossed with Latin letters. */
const latinKeyboard = Platform.select({ ios: 'ascii-capable', android: 'visible-password' } as const);

/** What stands on the card. */
export function CardDetailsForm() {
  useHiddenScreen();
  const { t } = useLocale();
  const [form, , replace] = useForm<CardLinkForm>();
  const { goForward } = useCardLinkNavigation();
  const takesCreditCards = useGetCircleCreditCardSupport();
  // Never set back, so after the first refused press a field loses its mark as soon as it becomes
  // valid, and regains it if it is spoiled again.
  const [wasTried, setWasTried] = useState(false);
  // Where the focus goes when the field before is submitted: last name, number, expiration, code.
  // The first name needs no ref, as no field leads to it.
  const lastName = useRef<TextInputInstance>(null);
  const number = useRef<TextInputInstance>(null);
  const expiration = useRef<TextInputInstance>(null);
  const code = useRef<TextInputInstance>(null);

  // Names of the fields that do not hold up; an empty set means that none is at fault.
  const invalid = findInvalidDetails(form);
  const isAccepted = isAcceptedCard(form.cardNumber);
  // Two separate conditions: a number can leave no field invalid and still belong to a card that
  // is not accepted.
  const isReady = isAccepted && invalid.size === 0;
  const isForeign = isForeignName(form.firstName) || isForeignName(form.lastName);
  // The message for an accepted card. One that is not accepted is told so first, so a foreign name
  // on such a card is mentioned only after the number has been changed.
  const problem = isForeign ? 'cards.pleaseUseLatinOnly' : 'allRequiredFieldsMustHaveValidInput';
  // Spread ahead of an input's other props, so that the number and the expiration can put a
  // formatting onChangeText in place of this one. Spread after them, it would store the raw text.
  const field = (name: 'firstName' | 'lastName' | 'cardNumber' | 'cardExpiration' | 'cardSecurityCode') => ({
    value: form[name],
    onChangeText: (text: string) => replace({ [name]: text }),
    highlightBorder: wasTried && invalid.has(name),
  });
  // For the three inputs that are typed in digits. "as const" keeps the literal types, since plain
  // strings would not fit the props.
  const pad = { keyboardType: 'number-pad', returnKeyType: 'done' } as const;

  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t(takesCreditCards ? 'cards.linkYourCard' : 'cards.linkYourDebitCard')}
      subtext={t(
        takesCreditCards ? 'cards.connectVisaOrMastercardToDeposit' : 'cards.connectDebitVisaOrMastercardToDeposit',
      )}
      button={{ children: t('form.next'), onPress: () => (isReady ? goForward() : setWasTried(true)) }}
    >
      <View style={styles.pair}>
        <WellInput
          {...field('firstName')}
          useMargin={false}
          placeholder={t('firstName')}
          keyboardType={latinKeyboard}
          autoComplete="given-name"
          textContentType="givenName"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => lastName.current?.focus()}
        />
        <WellInput
          {...field('lastName')}
          ref={lastName}
          useMargin={false}
          placeholder={t('lastName')}
          keyboardType={latinKeyboard}
          autoComplete="family-name"
          textContentType="familyName"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => number.current?.focus()}
        />
      </View>
      <WellInput
        {...field('cardNumber')}
        {...pad}
        ref={number}
        placeholder={t('cardNumber')}
        maxLength={19}
        autoComplete="cc-number"
        textContentType="creditCardNumber"
        onChangeText={(text) => replace({ cardNumber: formatCardNumber(text) })}
        onSubmitEditing={() => expiration.current?.focus()}
      />
      <View style={styles.pair}>
        <WellInput
          {...field('cardExpiration')}
          {...pad}
          ref={expiration}
          useMargin={false}
          placeholder={t('mm/yy')}
          maxLength={7}
          autoComplete="cc-exp"
          onChangeText={(text) => replace({ cardExpiration: formatExpiration(text) })}
          onSubmitEditing={() => code.current?.focus()}
        />
        <WellInput
          {...field('cardSecurityCode')}
          {...pad}
          ref={code}
          useMargin={false}
          placeholder={t('cvc')}
          maxLength={3}
          autoComplete="cc-csc"
        />
      </View>
      <FormError visible={wasTried && !isReady}>
        {t(isAccepted ? problem : 'cards.onlyVisaAndMastercardAccepted')}
      </FormError>
    </FormPage>
  );
}

/**
 * The pair has the outer margin, which is why the inputs inside it are told to use none.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: space[12], marginHorizontal: edge.box },
});
