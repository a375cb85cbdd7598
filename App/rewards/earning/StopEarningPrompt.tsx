import { useAppDispatch } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { Portal } from '../../ui/utils/Portal.tsx';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { changeYieldSetting } from '../yield/changeYieldSetting.ts';

interface Props {
  visible: boolean;
  /** As it is written where the user comes from. */
  rate: string | number;
  close: () => void;
  /** Once the answer has come. */
  onStop?: () => void;
}

/** Asks before the balances stop earning. */
export function StopEarningPrompt({ visible, rate, close, onStop }: Props) {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const stop = useAsyncCallbackWithLock(async () => {
    await dispatch(changeYieldSetting(false));
    close();
    onStop?.();
  });
  return (
    <Portal>
      <PromptModal
        visible={visible}
        titleText={t('yield.stopEarningRateOnAssets', { rate })}
        subText={t('yield.alreadyEarnedWillNotBeAffected')}
        buttonText={t('disable')}
        onButtonPress={() => void stop()}
        textOptionText={t('form.notNow')}
        onTextOptionPress={close}
      />
    </Portal>
  );
}
