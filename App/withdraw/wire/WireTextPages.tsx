import { useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { WellVariants } from '../../ui/inputs/useWellVariantStyles.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { useWireForm } from './flow.ts';
import { WireInput } from './WireInput.tsx';

interface Step {
  onNext: () => void;
}

type Field =
  'intermediaryBankName' | 'intermediaryIdentifierCode' | 'furtherCreditAccountNumber' | 'furtherCreditAccountName';

/** Two fields of one page: the first leads to the second, and that to the next page. */
function Pair({
  fields,
  isMarked = false,
  onEnd,
}: {
  fields: [Field, string][];
  isMarked?: boolean;
  onEnd: () => void;
}) {
  const [form] = useWireForm();
  const last = useRef<TextInputInstance>(null);
  return fields.map(([field, label], position) => (
    <WireInput
      key={field}
      ref={position ? last : undefined}
      field={field}
      label={label}
      onNext={() => (position ? onEnd() : last.current?.focus())}
      highlightBorder={isMarked && !form[field]}
    />
  ));
}

/** The bank that passes the money on. */
export function WireIntermediaryBankInfo({
  assetSymbol,
  skippable = true,
  onNext,
}: Step & { assetSymbol?: string; skippable?: boolean }) {
  const { t } = useLocale();
  const [{ intermediaryBankName, intermediaryIdentifierCode }] = useWireForm();
  const [wasTried, setWasTried] = useState(false);
  const isValid = skippable || (!!intermediaryBankName && !!intermediaryIdentifierCode);
  const press = () => (isValid ? onNext() : setWasTried(true));
  const subtext = skippable
    ? 'wireTransfers.stronglyRecommendIntermediaryBankInfo'
    : assetSymbol === 'USD' && 'wireTransfers.internationalUSDWireTransfer';
  return (
    <FormPage
      heading={t('wireTransfers.intermediaryBankInfo')}
      subtext={subtext ? t(subtext) : undefined}
      button={{ children: t('form.next'), onPress: press }}
    >
      <Pair
        fields={[
          ['intermediaryBankName', 'wireTransfers.intermediaryBankName'],
          ['intermediaryIdentifierCode', 'wireTransfers.intermediaryBankSwiftBICCode'],
        ]}
        isMarked={wasTried && !isValid}
        onEnd={press}
      />
      <FormError visible={wasTried && !isValid}>{t('allRequiredFieldsMustHaveValidInput')}</FormError>
    </FormPage>
  );
}

/** For accounts at a bank that keeps its own at another one. */
export function WireFurtherCreditInfo({ onNext }: Step) {
  const { t } = useLocale();
  return (
    <FormPage
      heading={t('wireTransfers.furtherCreditInfo')}
      subtext={t('leaveBlankIfInapplicable')}
      button={{ children: t('form.next'), onPress: onNext }}
    >
      <Pair
        fields={[
          ['furtherCreditAccountNumber', 'wireTransfers.furtherCreditAccountNumber'],
          ['furtherCreditAccountName', 'wireTransfers.furtherCreditAccountName'],
        ]}
        onEnd={onNext}
      />
    </FormPage>
  );
}

export function WireReference({ onNext }: Step) {
  const { t } = useLocale();
  return (
    <FormPage
      heading={t('reference')}
      subtext={t('leaveBlankIfInapplicable')}
      button={{ children: t('form.next'), onPress: onNext }}
    >
      <WireInput variant={WellVariants.SingleField} field="reference" label="reference" onNext={onNext} />
    </FormPage>
  );
}

/** Under which name the bank account is saved. */
export function WireInfoName({ onNext }: Step) {
  const { t } = useLocale();
  const [{ wireInfoName = '' }] = useWireForm();
  const [wasTried, setWasTried] = useState(false);
  const isValid = wireInfoName.length > 3 && wireInfoName.length < 100;
  const press = () => (isValid ? onNext() : setWasTried(true));
  return (
    <FormPage heading={t('wireTransfers.wireInfoName')} button={{ children: t('form.next'), onPress: press }}>
      <WireInput
        variant={WellVariants.SingleField}
        field="wireInfoName"
        label="wireTransfers.wireName"
        onNext={press}
        highlightBorder={wasTried && !isValid}
      />
      <FormError visible={wasTried && !isValid}>{t('wireTransfers.mustBeLonger')}</FormError>
    </FormPage>
  );
}
