import { type ReactNode, useState } from 'react';
import { setOnboardingKey } from '../../core/onboarding/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { CheckBoxRow } from '../../shell/open/CheckBoxRow.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';

export interface PromptVisibility {
  visible: boolean;
  dismiss: () => void;
}

interface Props extends PromptVisibility {
  title: string;
  text: string;
  /** The onboarding value that remembers who does not want to see it again. Whoever shows the prompt reads it. */
  flag:
    | 'dontShowCardDepositUSDPrompt'
    | 'dontShowDepositACHPromptForLargeAmt'
    | 'dontShowInstateDepositACHPrompt'
    | 'dontShowInstateDepositCardPrompt'
    | 'dontShowPriorDepositPrompt';
  /** Opens an article that tells more. */
  learnMore?: () => void;
  children?: ReactNode;
}

/** Explains something once: its reader can ask not to be told again. */
export function OptOutPrompt({ visible, dismiss, title, text, flag, learnMore, children }: Props) {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const [isChecked, setIsChecked] = useState(false);
  return (
    <PromptModal
      visible={visible}
      titleText={title}
      subText={text}
      buttonText={t('form.ok')}
      onButtonPress={() => {
        if (isChecked) dispatch(setOnboardingKey(flag, true));
        dismiss();
      }}
      textOptionText={t('learnMore')}
      onTextOptionPress={
        learnMore &&
        (() => {
          learnMore();
          dismiss();
        })
      }
    >
      {children}
      <CheckBoxRow text={t('dontShowMeThisAgain')} checked={isChecked} onChange={setIsChecked} />
    </PromptModal>
  );
}
