import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ScrollViewInstance, View } from 'react-native';
import { useOpenInAppBrowserCallback } from '../../shell/open/browser.ts';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { CheckBox } from '../../ui/controls/CheckBox.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { createDepositWireStyles } from '../../withdraw/wire/styles.ts';
import { DepositTaxAndIdFields } from './DepositTaxAndIdFields.tsx';
import type { DepositWireForm, WireDetails } from './form.ts';
import { InstructionCard } from './InstructionCard.tsx';
import { useDepositWireNavigation } from './pages.ts';
import { RegistrationReminder } from './RegistrationReminder.tsx';
import { TRANSFER_INFO, type WireDetail } from './types.ts';
import { useRegisterFiatWire } from './useRegisterFiatWire.ts';
import { useWireDetails } from './useWireDetails.ts';
import { WireInfoSection } from './WireInfoSection.tsx';

/** Where the money goes, and what has to stand in the transfer. */
export function DepositWireBankingInstructions() {
  const { t } = useLocale();
  const { dismiss } = useDepositWireNavigation();
  const [form] = useForm<DepositWireForm>();
  const details = useWireDetails(form);

  const leave = useEffectEvent(() => {
    showVLErrorBanner({ message: t('somethingWentWrongAlert.pleaseTryAgain') });
    dismiss();
  });
  const isGone = !details;
  useEffect(() => {
    if (isGone) leave();
  }, [isGone]);
  return details ? <Details {...details} /> : null;
}

function Details({ method, info, memo, shortMemo }: WireDetails) {
  const [styles, colors] = useThemedStyles(createDepositWireStyles);
  const { t } = useLocale();
  const { navigate } = useDepositWireNavigation();
  const open = useOpenInAppBrowserCallback();
  const { isRegistering, register } = useRegisterFiatWire();
  const [{ assetSymbol, methodName, confirmedCode }, , replace] = useForm<DepositWireForm>();
  const [showShortMemo, setShowShortMemo] = useState(false);
  const [isTaxInfoValid, setIsTaxInfoValid] = useState(true);
  const [isSubmitted, setIsSubmitted] = useState(false);
  const scroll = useRef<ScrollViewInstance>(null);

  const isShort = showShortMemo && !!shortMemo;
  const code = isShort ? shortMemo : memo;
  const isConfirmed = !memo || confirmedCode === code;
  const isValid = isConfirmed && isTaxInfoValid;
  const isConfirmationMissing = isSubmitted && !isConfirmed;
  const sections = Object.entries(method).filter(
    (entry): entry is [string, WireDetail[]] => entry[0] !== TRANSFER_INFO && Array.isArray(entry[1]) && !!entry[1][0],
  );

  const goOn = () => {
    setIsSubmitted(true);
    // What is missing stands at the end of a long page.
    if (!isValid) return scroll.current?.scrollToEnd();
    if (info.requiresProof) navigate('DepositWireTransferProofRequest');
    else void register();
  };
  const { partner } = info;
  const confirmation = t('wireTransfers.wireTransferMemoConfirmation', { code, transferType: methodName });
  return (
    <RegistrationReminder>
      <FormPage
        scrollRef={scroll}
        heading={t('wireTransfers.methodInstructions', { method: methodName })}
        button={{
          loading: isRegistering,
          onPress: goOn,
          children: t(info.requiresProof ? 'wireTransfers.submitProof' : 'wireTransfers.registerDeposit'),
        }}
      >
        {partner?.text && (
          <VLText
            role={partner.url ? 'link' : undefined}
            textStyle={partner.url ? 'pBold' : 'p'}
            color={partner.url ? colors.foreground : colors.text2}
            onPress={partner.url ? () => open(partner.url) : undefined}
            style={styles.partner}
          >
            {partner.text}
          </VLText>
        )}
        {!!(memo || info.longNote) && (
          <InstructionCard
            memo={memo}
            shortMemo={shortMemo}
            showShortMemo={isShort}
            setShowShortMemo={setShowShortMemo}
            extraText={info.longNote}
          />
        )}
        {sections.map(([title, detailRows]) => (
          <WireInfoSection key={title} title={title} detailRows={detailRows} collapse={info.collapse ?? []} />
        ))}
        <View style={styles.vSpacer} />
        <DepositTaxAndIdFields
          assetSymbol={assetSymbol}
          requiresTaxId={info.requiresTaxId}
          nextPressed={isSubmitted}
          setRequiredTaxInfoIsValid={setIsTaxInfoValid}
        />
        {!!memo && (
          <View style={styles.confirmation}>
            <CheckBox
              aria-label={confirmation}
              checked={isConfirmed}
              error={isConfirmationMissing}
              onChange={(isTicked) => replace({ confirmedCode: isTicked ? code : '' })}
            />
            <VLText
              textStyle="p"
              color={isConfirmationMissing ? colors.down : colors.foreground}
              onPress={() => replace({ confirmedCode: isConfirmed ? '' : code })}
              style={styles.confirmationText}
            >
              {confirmation}
            </VLText>
          </View>
        )}
        <FormError visible={isSubmitted && !isValid}>{t('allRequiredFieldsMustHaveValidInput')}</FormError>
      </FormPage>
    </RegistrationReminder>
  );
}
