import { useState } from 'react';
import { useForm } from '../form/useForm.ts';
import { WellInput } from '../inputs/WellInput.tsx';
import { useLocale } from '../locale/context.ts';
import { FormError, FormPage } from './FormPage.tsx';

interface Props {
  onNext: () => void;
  loading?: boolean;
}

// Not translated: it must be the same sentence for everybody.
const attestation = 'I am submitting this information voluntarily. I am not being instructed to do so by anyone else.';

const normalize = (text: string) => text.trim().toUpperCase();

export function UserAttestationFormPage({ onNext, loading = false }: Props) {
  const { t } = useLocale();
  const [, setSigned] = useForm<boolean>('signedAttestation');
  const [typed, setTyped] = useState('');
  const [wasTried, setWasTried] = useState(false);
  const matches = normalize(typed) === normalize(attestation);
  const next = () => {
    setWasTried(true);
    if (!matches) return;
    setSigned(true);
    onNext();
  };
  return (
    <FormPage
      heading={t('form.attestation.retypeThisToContinue')}
      subtext={attestation}
      button={{ loading, onPress: next, children: t('submit') }}
    >
      <WellInput
        autoFocus
        multiline
        placeholder={t('form.placeholder.typeHere')}
        value={typed}
        onChangeText={setTyped}
        highlightBorder={wasTried && !matches}
      />
      <FormError visible={wasTried && !matches}>{t('form.attestation.pleaseEnterTextExactly')}</FormError>
    </FormPage>
  );
}
