import { useLocale } from '../../ui/locale/context.ts';
import { PromptModalTextButton } from '../../ui/modals/PromptModalTextButton.tsx';
import { useGetWithdrawalPendingDeposits } from './heldDeposits.ts';
import { PendingDepositHeading, PendingDepositItem } from './PendingDepositItem.tsx';

/** In a prompt: the only deposit that cannot be withdrawn yet, or the way to the list of them. */
export function HeldDeposit({ seeAll }: { seeAll: () => void }) {
  const { t } = useLocale();
  const [first, ...others] = useGetWithdrawalPendingDeposits();
  if (!first || others.length)
    return <PromptModalTextButton text={t('deposit.seeAllPendingDeposits')} onPress={seeAll} />;
  return (
    <>
      <PendingDepositHeading />
      <PendingDepositItem deposit={first} />
    </>
  );
}
