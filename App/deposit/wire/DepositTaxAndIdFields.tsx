import { useForm } from '../../ui/form/useForm.ts';
import { ArgentinaTaxForm } from '../../withdraw/wire/ArgentinaTaxForm.tsx';
import { BrazilTaxIdForm } from '../../withdraw/wire/BrazilTaxIdForm.tsx';
import type { DepositWireForm } from './form.ts';

interface Props {
  assetSymbol: string;
  requiresTaxId: boolean | undefined;
  nextPressed: boolean;
  setRequiredTaxInfoIsValid: (isValid: boolean) => void;
}

/** Two countries ask for a tax number with money from abroad. */
export function DepositTaxAndIdFields({ assetSymbol, requiresTaxId, ...verdict }: Props) {
  const [{ taxId, argentinianCuitCuil, argentinianCbuCvu }, , replace] = useForm<DepositWireForm>();
  if (!requiresTaxId) return null;
  if (assetSymbol === 'BRL' || assetSymbol === 'BRZ')
    return <BrazilTaxIdForm {...verdict} taxId={taxId} setTaxId={(number) => replace({ taxId: number })} />;
  if (assetSymbol !== 'ARS') return null;
  return (
    <ArgentinaTaxForm
      {...verdict}
      argentinianCuitCuil={argentinianCuitCuil}
      setArgentinianCuitCuil={(number) => replace({ argentinianCuitCuil: number })}
      argentinianCbuCvu={argentinianCbuCvu}
      setArgentinianCbuCvu={(number) => replace({ argentinianCbuCvu: number })}
      showCbuCvuField={false}
    />
  );
}
