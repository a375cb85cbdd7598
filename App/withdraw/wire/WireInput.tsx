import { WellInput, type WellInputProps } from '../../ui/inputs/WellInput.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import type { WireWithdrawForm } from '../wireInstructions.ts';
import { useWireForm } from './flow.ts';

type TextField = {
  [Field in keyof WireWithdrawForm]-?: WireWithdrawForm[Field] extends string | undefined ? Field : never;
}[keyof WireWithdrawForm];

interface Props extends Pick<WellInputProps, 'ref' | 'variant' | 'highlightBorder'> {
  field: TextField;
  label: string;
  /** The keyboard's next key. */
  onNext: () => void;
}

/** A text of the wire's form. */
export function WireInput({ field, label, onNext, ...input }: Props) {
  const { t } = useLocale();
  const [form, change] = useWireForm();
  return (
    <WellInput
      {...input}
      placeholder={t(label)}
      autoComplete="off"
      returnKeyType="next"
      submitBehavior="submit"
      value={form[field] ?? ''}
      onChangeText={(text) => change({ [field]: text })}
      onSubmitEditing={onNext}
    />
  );
}
