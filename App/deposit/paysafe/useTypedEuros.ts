import { useForm } from '../../ui/form/useForm.ts';
import { useReadAmount } from '../amount/useReadAmount.ts';

export function useTypedEuros() {
  const read = useReadAmount();
  const [typed] = useForm<string>('amountToDeposit');
  return read(typed);
}
