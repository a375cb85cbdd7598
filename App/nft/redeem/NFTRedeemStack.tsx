/*
 * A redemption runs through a form stack of an optional address, optional notes and a
 * confirmation. The pages share one form, which starts with the id of the NFT and, for the
 * American region, a country. Going forward from the address sends nothing: the request leaves
 * from the notes page, which reads address and notes together. The confirmation is opened after an
 * accepted outcome.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useFormStackNavigation } from '../../ui/form/useFormStackNavigation.ts';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { WellInput } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { AddressFormPage } from '../../ui/pages/AddressFormPage.tsx';
import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { redeemNFT } from '../actions.ts';
import { useNftOrder } from '../useNftOrder.ts';
import { isWithoutAddress, type RedeemForm, writeAddress } from './address.ts';

interface RedeemPages {
  NFTRedeemAddress: undefined;
  NFTRedeemNotes: undefined;
  NFTRedeemConfirmation: undefined;
}
/**
 * Binds the page names to the generic hook once, so that both pages below get the same typed
 * navigation without a wrapper function.
 */
const useRedeemNavigation = useFormStackNavigation<RedeemPages>;

function RedeemAddress() {
  const { background } = useThemeColors();
  const [form] = useForm<RedeemForm>();
  const { goForward } = useRedeemNavigation();
  return (
    <AddressFormPage
      heading="optionalAddress"
      subtext="nft.ifRedeemingNFTRequresUsToSendSomethingPleaseEnterAddress"
      showBackArrow={false}
      buttonProps={{ variant: 'foreground', textColor: background }}
      // Half an address reaches nobody, and an NFT is redeemed only once.
      skippable={isWithoutAddress(form)}
      onNext={goForward}
    />
  );
}

function RedeemNotes() {
  const { t } = useLocale();
  const [form, , replace] = useForm<RedeemForm>();
  const { finish } = useRedeemNavigation();
  const { id, notes } = form;
  const { order, isSending } = useNftOrder(id);
  // The page is still there for a moment.
  const [isDone, setIsDone] = useState(false);
  const redeem = async () => {
    // A blank first address line makes `writeAddress` return undefined, so someone who skipped the
    // address sends none, even when the country was already filled in as USA.
    const outcome = await order(redeemNFT({ address: writeAddress(form), id, notes }), {
      isDone: ({ nft }) => !!nft.redeemed,
    });
    // After any other outcome the user stays here with the notes still in the form, and `isDone`
    // stays false, so the button does not remain loading on its account.
    if (outcome !== 'accepted') return;
    // Set before leaving, so that the button goes on showing as loading once `isSending` ends.
    setIsDone(true);
    finish('NFTRedeemConfirmation');
  };
  return (
    <FormPage
      heading={t('optionalNotes')}
      subtext={t('nft.optionalRedeemInformation')}
      button={{ variant: 'foreground', loading: isSending || isDone, children: t('redeem'), onPress: redeem }}
    >
      <WellInput
        variant={WellVariants.SingleField}
        placeholder={t('additionalNotesOptional')}
        value={notes}
        onChangeText={(text) => replace({ notes: text })}
        style={styles.input}
      />
    </FormPage>
  );
}

const RedeemConfirmation = () => <ConfirmationPage textTranslationKey="nft.redeemed" />;

/**
 * `satisfies` checks that each page name has a component. The last argument builds the form's
 * first state: the id comes with the stack, the country from the context that `NFTRedeemStack`
 * passes.
 */
const Stack = createFormStackSequence(
  'NFTRedeemStack',
  {
    NFTRedeemAddress: RedeemAddress,
    NFTRedeemNotes: RedeemNotes,
    NFTRedeemConfirmation: RedeemConfirmation,
  } satisfies FormStackScreens<RedeemPages>,
  ({ id }, { countryCode }: { countryCode: string }): RedeemForm => ({
    id,
    addressLine1: '',
    addressLine2: '',
    city: '',
    countryCode,
    postalCode: '',
    state: '',
    notes: '',
  }),
);

/** Exchanges an NFT for what its creator gives for it. */
export function NFTRedeemStack() {
  // Other regions start with an empty country, which the user can fill in.
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  return <Stack additionalFormInitialStateContext={{ countryCode: isAmerican ? 'USA' : '' }} />;
}

const styles = StyleSheet.create({ input: { flex: 1 } });
