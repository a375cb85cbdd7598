import { useRef, useState } from 'react';
import type { ScrollViewInstance } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { ArgentinaTaxForm } from './ArgentinaTaxForm.tsx';
import { BrazilTaxIdForm } from './BrazilTaxIdForm.tsx';
import { useWireForm } from './flow.ts';

/** In wires within Brazil the tax number takes the place of the bank's code, in others it stands beside it. */
export function BrazilianTaxPage({ field, onNext }: { field: 'identifierCode' | 'taxId'; onNext: () => void }) {
  const { t } = useLocale();
  const [form, change] = useWireForm();
  const [wasTried, setWasTried] = useState(false);
  const [isValid, setIsValid] = useState(false);
  const press = () => {
    setWasTried(true);
    if (isValid) onNext();
  };
  return (
    <FormPage heading={t('confirmTaxInfo')} button={{ children: t('form.next'), onPress: press }}>
      <BrazilTaxIdForm
        taxId={form[field] ?? ''}
        setTaxId={(text) => change({ [field]: text })}
        nextPressed={wasTried}
        setRequiredTaxInfoIsValid={setIsValid}
      />
    </FormPage>
  );
}

export function ArgentineTaxPage({ onNext }: { onNext: () => void }) {
  const { t } = useLocale();
  const [cuitCuil, setCuitCuil] = useState('');
  const [cbuCvu, setCbuCvu] = useState('');
  const [wasTried, setWasTried] = useState(false);
  const [isValid, setIsValid] = useState(false);
  const page = useRef<ScrollViewInstance>(null);
  const press = () => {
    if (isValid) return onNext();
    setWasTried(true);
    // What is wrong stands at the end.
    page.current?.scrollToEnd();
  };
  return (
    <FormPage heading={t('enterBankingInfo')} button={{ children: t('form.next'), onPress: press }} scrollRef={page}>
      <ArgentinaTaxForm
        argentinianCuitCuil={cuitCuil}
        argentinianCbuCvu={cbuCvu}
        setArgentinianCuitCuil={setCuitCuil}
        setArgentinianCbuCvu={setCbuCvu}
        setRequiredTaxInfoIsValid={setIsValid}
        nextPressed={wasTried}
        showCbuCvuField
        hideLines
      />
    </FormPage>
  );
}
