import type { ReactNode } from 'react';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { DismissContext, useDismiss } from '../../ui/utils/DismissContext.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';

/** Around the pages on which money may be on its way already: without a registration nobody knows whose it is. */
export function RegistrationReminder({ children }: { children: ReactNode }) {
  const { t } = useLocale();
  const close = useDismiss();
  const [isAsking, ask, stopAsking] = useModalState();
  return (
    <DismissContext value={(atOnce) => (atOnce ? close?.(true) : ask())}>
      {children}
      <PromptModal
        visible={isAsking}
        titleText={t('wireTransfers.registerYourDeposit')}
        subText={t('wireTransfers.ifInitiatedDepositRegisterIt')}
        buttonText={t('form.ok')}
        onButtonPress={stopAsking}
        textOptionText={t('wireTransfers.didntInitiateTransfer')}
        onTextOptionPress={() => {
          stopAsking();
          close?.(true);
        }}
      />
    </DismissContext>
  );
}
