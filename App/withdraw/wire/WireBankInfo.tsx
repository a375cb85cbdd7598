import { createRef, useRef, useState } from 'react';
import type { ScrollViewInstance, TextInputInstance } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormError, FormPage } from '../../ui/pages/FormPage.tsx';
import { useFirstRouteInStack } from '../../ui/utils/useFirstRouteInStack.ts';
import { useWireForm } from './flow.ts';
import { isAccountNumber } from './iban.ts';
import type { WireBankFields } from './stacks.ts';
import { WireInput } from './WireInput.tsx';

/** As the keyboard's next key leads through them. */
const order = [
  'bankName',
  'bankCode',
  'beneficiaryName',
  'beneficiaryAccount',
  'bankAddress',
  'bankBranchNumber',
  'identifierCode',
] as const;
type Field = (typeof order)[number];

interface Shown {
  label?: string;
  isOptional?: boolean;
  isIban?: boolean;
}

/** From top to bottom. */
function findFields(options: WireBankFields): Partial<Record<Field, Shown>> {
  const beneficiaryName = { label: 'wireTransfers.beneficiaryName' };
  const account = options.accountNumberTranslationKey ?? 'wireTransfers.accountNumber';
  if (options.justBeneficiaryName) return { beneficiaryName };
  return {
    ...(options.inclBankName && { bankName: { label: 'wireTransfers.bankName', isOptional: true } }),
    ...(options.inclBankCode && { bankCode: { label: 'wireTransfers.bankCode' } }),
    beneficiaryAccount: { label: account, isIban: account.endsWith('IBAN') },
    ...(options.inclBankAddress && { bankAddress: { label: 'wireTransfers.bankAddress' } }),
    ...(options.inclBankBranchNumber && { bankBranchNumber: { label: 'wireTransfers.bankBranchNumber' } }),
    ...(!options.noIdentifierRequired && { identifierCode: { label: options.identifierCodeTranslationKey } }),
    beneficiaryName,
  };
}

/** Whose account gets the money, and at which bank. */
export function WireBankInfo({ onNext, ...options }: WireBankFields & { onNext: () => void }) {
  const { t } = useLocale();
  const [form] = useWireForm();
  const isFirst = useFirstRouteInStack();
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const [wasTried, setWasTried] = useState(false);
  const [inputs] = useState(() => new Map(order.map((field) => [field, createRef<TextInputInstance>()])));

  const shown = findFields(options);
  const fields = Object.entries(shown) as [Field, Shown][];
  const typed = order.filter((field) => shown[field]);
  const wrong = fields.flatMap(([field, { isOptional, isIban }]) => {
    const text = form[field] ?? '';
    return (isIban ? isAccountNumber(text) : isOptional || text) ? [] : [field];
  });
  const isValid = !wrong.length;
  const page = useRef<ScrollViewInstance>(null);
  const press = () => {
    if (isValid) return onNext();
    setWasTried(true);
    // What is wrong stands at the end.
    page.current?.scrollToEnd();
  };
  return (
    <FormPage
      header={{ showBackArrow: !isFirst }}
      heading={t('wireTransfers.bankInfo')}
      subtext={t('wireTransfers.youCanOnlyWireToYourself', { platform: isAmerican ? 'Tovra US' : 'Tovra' })}
      button={{ children: t('form.next'), onPress: press }}
      scrollRef={page}
    >
      {fields.map(([field, { label = '' }]) => {
        const next = typed[typed.indexOf(field) + 1];
        return (
          <WireInput
            key={field}
            ref={inputs.get(field)}
            field={field}
            label={label}
            onNext={() => (next ? inputs.get(next)?.current?.focus() : press())}
            highlightBorder={wasTried && wrong.includes(field)}
          />
        );
      })}
      <FormError visible={wasTried && !isValid}>{t('allRequiredFieldsMustHaveValidInput')}</FormError>
    </FormPage>
  );
}
