/*
 * Opens ready-made pages one at a time in a single modal window, from a table that maps a name to
 * a render function. The chosen name is the only state: a press sets it, the window is visible
 * while it is set, and close clears it. The same close goes to the page, to the window's own close
 * request and to DismissContext, so these ways out end in one place. One more button leaves for
 * the example flow through navigation and doesn't touch the window.
 */
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { environment } from '../../core/environment.ts';
import { CompactButton } from '../buttons/CompactButton.tsx';
import { FormProvider } from '../form/FormProvider.tsx';
import { ModalWindow } from '../modals/ModalWindow.tsx';
import { AddressFormPage } from '../pages/AddressFormPage.tsx';
import { CheckVerificationEmail } from '../pages/CheckVerificationEmail.tsx';
import { ConfirmationPage } from '../pages/ConfirmationPage.tsx';
import { EnterAuthCode } from '../pages/EnterAuthCode.tsx';
import { KycPhoto } from '../pages/KycPhoto.tsx';
import { KycPhotoCheck } from '../pages/KycPhotoCheck.tsx';
import { KycPhotoMultipleCheck } from '../pages/KycPhotoMultipleCheck.tsx';
import { NameAndDoBFormPage } from '../pages/NameAndDoBFormPage.tsx';
import { ReferralUpdateForm } from '../pages/ReferralUpdateForm.tsx';
import { UserAttestationFormPage } from '../pages/UserAttestationFormPage.tsx';
import { VendorPageModal } from '../pages/VendorPageModal.tsx';
import { WireSelect } from '../pages/WireSelect.tsx';
import { VLText } from '../text/VLText.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { DismissContext } from '../utils/DismissContext.ts';
import { Line, Section } from './Section.tsx';

/**
 * A 40 by 60 rectangle as a data URI, so the photo pages need neither a file nor the network. The
 * encoding is needed because a raw # in a colour would start the URI's fragment and cut the
 * picture off, and because quotes, spaces and angle brackets don't belong in a URI.
 */
const picture = (color: string) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="40" height="60"><rect width="40" height="60" fill="${color}"/></svg>`)}`;
/**
 * For 'teal' this gives the name teal.svg with the teal rectangle as its uri. The type has to
 * agree with the one written into the data URI.
 */
const file = (color: string) => ({ name: `${color}.svg`, type: 'image/svg+xml', uri: picture(color) });

/**
 * Handed to WireSelect as a component, not as an element, so WireSelect renders it and supplies
 * error. Here the flag changes only the colour of the text.
 */
function SavedAddresses({ error }: { error: boolean }) {
  const { down, foreground } = useThemeColors();
  return (
    <VLText textStyle="p" textAlign="center" color={error ? down : foreground}>
      The withdrawal's list of saved addresses
    </VLText>
  );
}

/** Each page is handed what closes it. */
const pages: Record<string, (close: () => void) => ReactNode> = {
  // Finishing the page closes the window. Whatever the page passes to onNext is dropped, because
  // close takes no arguments.
  Address: (close) => <AddressFormPage heading="homeAddress" subtext="weNeedYourAddressByLaw" onNext={close} />,
  'Card address': (close) => <AddressFormPage addingCard heading="cards.card_address" onNext={close} />,
  'Name and birth': (close) => <NameAndDoBFormPage onNext={close} />,
  Attestation: (close) => <UserAttestationFormPage onNext={close} />,
  Referral: (close) => <ReferralUpdateForm onSubmit={close} />,
  // Takes no close, so a right code doesn't shut the window by itself; that is left to the
  // window's close request or DismissContext. '123456' resolves to true and other codes to false.
  Code: () => <EnterAuthCode onSubmit={async (code) => code === '123456'} resendEmail={() => {}} />,
  'E-mail': (close) => (
    <CheckVerificationEmail
      textTranslationKey="account.verificationEmailSent"
      enterCodeManually={close}
      resendEmail={close}
    />
  ),
  // The first change closes the window, and the photo isn't kept.
  Photo: (close) => <KycPhoto photoName="idFront" textTranslationKey="takePhotoOfFrontOfId" onChange={close} />,
  'Photo check': (close) => <KycPhotoCheck imageUri={picture('teal')} onNext={close} onRetakePhoto={close} />,
  'Several files': (close) => (
    <KycPhotoMultipleCheck fileArray={[file('teal'), file('plum')]} onNext={close} onRetakePhoto={close} />
  ),
  // The chosen id goes nowhere, as setSelectedId is empty. Going on and entering an address by
  // hand both just close the window.
  Wire: (close) => (
    <WireSelect
      assetSymbol="USD"
      setSelectedId={() => {}}
      onNext={close}
      enterAddressManually={close}
      SavedAddressList={SavedAddresses}
    />
  ),
  // The address is read from the environment when the page is rendered, not when this table is
  // built.
  Vendor: (close) => <VendorPageModal url={environment.requestCoinUrl} title="Somebody's page" dismiss={close} />,
  Done: () => <ConfirmationPage textTranslationKey="yourWithdrawalWasSuccessful" />,
};

export function PageSections() {
  // Undefined means that no page is open. The type is a plain string because the table is keyed by
  // string, not by a union of names.
  const [name, setName] = useState<string>();
  // Clearing the name hides the window and removes the page in the same render, since the page is
  // drawn only while a name is set.
  const close = () => setName(undefined);
  // The type lists just this one route, so a misspelt name in the call below fails to compile. A
  // navigator above must have a screen registered as ExampleFlow for the press to lead anywhere.
  const { navigate } = useNavigation<NavigationProp<{ ExampleFlow: undefined }>>();
  // The check on name comes before the lookup because undefined can't serve as a key, and the
  // optional call draws nothing for a name the table doesn't hold. The form is seeded with an
  // e-mail address around the page, so a page can read it from its first render.
  return (
    <Section title="Ready pages of a flow">
      <Line>
        {Object.keys(pages).map((each) => (
          <CompactButton key={each} onPress={() => setName(each)}>
            {each}
          </CompactButton>
        ))}
        <CompactButton onPress={() => navigate('ExampleFlow')}>Whole flow</CompactButton>
      </Line>
      <ModalWindow transparent={false} visible={name !== undefined} onRequestClose={close}>
        <DismissContext value={close}>
          <FormProvider initialState={{ email: 'mara@example.com' }}>{name && pages[name]?.(close)}</FormProvider>
        </DismissContext>
      </ModalWindow>
    </Section>
  );
}
