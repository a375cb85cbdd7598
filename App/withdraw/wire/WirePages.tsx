import { type ComponentType, useState } from 'react';
import { useMFAType } from '../../account/useMFAType.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { requestSmsCode } from '../../core/tovraUser/actions.ts';
import { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion, selectTovraUserWithdrawalPasswordEnabled } from '../../core/tovraUser/selectors.ts';
import { useEnableMFAModal } from '../../shell/open/enableMFAModal.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { AddressFormPage } from '../../ui/pages/AddressFormPage.tsx';
import { judgeCode } from '../../ui/pages/codeVerdict.ts';
import { WireSelect } from '../../ui/pages/WireSelect.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { SavedAddressList } from '../crypto/SavedAddressList.tsx';
import { BRL_INTL_BASE_FEE, INTL_USD_WITHDRAWAL_MIN } from '../enums.ts';
import { useUSDToOtherFiat } from '../limits/useUSDToOtherFiat.ts';
import { ProofByCode, ProofByMail } from '../ProofPages.tsx';
import { useNext, useWireFlow, useWireForm } from './flow.ts';
import type { WirePage } from './stacks.ts';
import { ArgentineTaxPage, BrazilianTaxPage } from './TaxPages.tsx';
import { useFetchTaxIdAndRelated } from './useFetchTaxIdAndRelated.ts';
import { useWireMail } from './useWireMails.ts';
import { useSaveWireWithdraw, useSubmitWireWithdraw } from './useWireSubmission.ts';
import { WireBankInfo } from './WireBankInfo.tsx';
import { WireTerms } from './WireTerms.tsx';
import { WireFurtherCreditInfo, WireInfoName, WireIntermediaryBankInfo, WireReference } from './WireTextPages.tsx';
import { WireWithdrawReview } from './WireWithdrawReview.tsx';
import { WithdrawSizePage } from './WithdrawSizePage.tsx';

function SavedAddress() {
  const { coin, goOn } = useWireFlow();
  const [, change] = useWireForm();
  const [selectedId, setSelectedId] = useState<number | null>(null);
  return (
    <WireSelect
      assetSymbol={coin}
      SavedAddressList={SavedAddressList}
      selectedId={selectedId}
      setSelectedId={(id) => setSelectedId(Number(id))}
      onNext={() => {
        change({ savedAddressId: selectedId });
        // It stands for all that is asked up to there.
        goOn('name');
      }}
      enterAddressManually={() => {
        // Or the money would go there all the same.
        change({ savedAddressId: null });
        goOn('savedAddress');
      }}
    />
  );
}

function Bank() {
  const { stack, coin } = useWireFlow();
  const hasTaxPage = Object.values(stack.pages).some((page) => page === 'brazilianTax' || page === 'argentineTax');
  useFetchTaxIdAndRelated(coin, hasTaxPage && !stack.asksAmount);
  return (
    <WireBankInfo
      {...stack.bank}
      {...(coin === 'CHF' && { accountNumberTranslationKey: 'wireTransfers.IBAN' })}
      onNext={useNext('bank')}
    />
  );
}

const BeneficiaryAddress = () => (
  <AddressFormPage
    nestedKey="beneficiaryAddress"
    heading="wireTransfers.beneficiaryAddress"
    onNext={useNext('beneficiaryAddress')}
  />
);

function IntermediaryAddress() {
  const { stack } = useWireFlow();
  return (
    <AddressFormPage
      nestedKey="intermediaryAddress"
      heading="wireTransfers.intermediaryBankAddress"
      subtext={stack.intermediaryNote ?? 'leaveBlankIfInapplicable'}
      skippable
      onNext={useNext('intermediaryAddress')}
    />
  );
}

function BrazilianTax() {
  const { stack } = useWireFlow();
  const field = stack.bank.noIdentifierRequired ? 'identifierCode' : 'taxId';
  return <BrazilianTaxPage field={field} onNext={useNext('brazilianTax')} />;
}

const ArgentineTax = () => <ArgentineTaxPage onNext={useNext('argentineTax')} />;
const IntermediaryBank = () => <WireIntermediaryBankInfo onNext={useNext('intermediaryBank')} />;
const FurtherCredit = () => <WireFurtherCreditInfo onNext={useNext('furtherCredit')} />;
const Reference = () => <WireReference onNext={useNext('reference')} />;
const Name = () => <WireInfoName onNext={useNext('name')} />;

function Amount() {
  const { coin } = useWireFlow();
  useFetchTaxIdAndRelated(coin, true);
  return (
    <WithdrawSizePage
      assetSymbol={coin}
      withdrawMinimum={useUSDToOtherFiat(coin, INTL_USD_WITHDRAWAL_MIN) + BRL_INTL_BASE_FEE}
      buttonTextTranslationKey="form.next"
      onNext={useNext('amount')}
    />
  );
}

function Terms() {
  const { color8 } = useThemeColors();
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const { stack, isSaving } = useWireFlow();
  const region = useAppSelector(selectTovraRegion);
  const mfa = useMFAType();
  const [, showMFAPrompt] = useEnableMFAModal();
  const mail = useWireMail(false);
  const next = useNext('terms');
  return (
    <WireTerms
      terms={stack.terms[region]}
      toWhitelist={isSaving}
      onSaveAddress={async () => {
        if (mfa === TOVRA_MFA.EMAIL) await mail();
        if (mfa === TOVRA_MFA.SMS) await dispatch(requestSmsCode());
      }}
      additionalTermsComponent={
        stack.fee && (
          <VLText textStyle="smallBold" color={color8}>
            {t(stack.fee.note)}
          </VLText>
        )
      }
      // The review asks the same of who withdraws: without a second factor no code would ever come.
      onNext={() => (isSaving && !mfa ? showMFAPrompt(true) : next())}
    />
  );
}

function CheckEmail() {
  const { isSaving } = useWireFlow();
  const text = isSaving ? 'vellarin:we_sent_confirmation' : 'withdraw.sentEmailToVerify';
  return <ProofByMail text={text} enterCode={useNext('checkEmail')} mail={useWireMail(true)} />;
}

function Code() {
  const { coin, transferType, isSaving } = useWireFlow();
  const [form] = useWireForm();
  const hasPassword = useAppSelector(selectTovraUserWithdrawalPasswordEnabled);
  const [withdraw] = useSubmitWireWithdraw(coin, transferType);
  const [save] = useSaveWireWithdraw(coin, transferType);

  const takeCode = async (code: string) => {
    if (!hasPassword) return judgeCode(await (isSaving ? save : withdraw)({ code }, form));
    // Above this page: another code can be had here.
    mainNav.navigate(isSaving ? 'SaveWireWithdrawEnterPassword' : 'WireWithdrawEnterPassword', {
      authCode: code,
      assetSymbol: coin,
      transferType,
      formDataParam: form,
    });
    return true;
  };
  return <ProofByCode takeCode={takeCode} mail={useWireMail(true)} toWhitelist={isSaving} />;
}

/** What stands behind the pages of all wires. */
export const wirePages: Record<WirePage, ComponentType> = {
  savedAddress: SavedAddress,
  bank: Bank,
  beneficiaryAddress: BeneficiaryAddress,
  intermediaryBank: IntermediaryBank,
  intermediaryAddress: IntermediaryAddress,
  brazilianTax: BrazilianTax,
  argentineTax: ArgentineTax,
  furtherCredit: FurtherCredit,
  reference: Reference,
  name: Name,
  amount: Amount,
  terms: Terms,
  review: WireWithdrawReview,
  checkEmail: CheckEmail,
  code: Code,
};
