import { useEffect } from 'react';
import { unasked } from '../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import { selectTovraUserSwipeStatus } from '../core/tovraUser/selectors.ts';
import { useContactSupport } from '../shell/open/useContactSupport.ts';
import { useLocale } from '../ui/locale/context.ts';
import { PromptModal } from '../ui/modals/PromptModal.tsx';
import { Portal } from '../ui/utils/Portal.tsx';
import { getSwipeStatus } from './actions.ts';

/** For whoever has asked for a card and waits for the answer. */
export function CardProcessingPrompt({ visible, close }: { visible: boolean; close: () => void }) {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const hasCard = !!useAppSelector(selectTovraUserSwipeStatus)?.approved;
  const contactSupport = useContactSupport('Tovra Card Application');
  // The card may be there by now: whoever has the app open would be told the same at the next press.
  useEffect(() => {
    if (visible) void dispatch(unasked(getSwipeStatus()));
  }, [dispatch, visible]);
  // Not only hidden: it would open by itself for whoever signs in next.
  useEffect(() => {
    if (visible && hasCard) close();
  }, [visible, hasCard, close]);
  return (
    <Portal>
      <PromptModal
        visible={visible}
        titleText={t('swipe.processing')}
        subText={t('swipe.youWillBeNotifiedAfterProcess')}
        buttonText={t('form.ok')}
        onButtonPress={close}
        textOptionText={t('contactSupport')}
        onTextOptionPress={() => {
          close();
          contactSupport();
        }}
      />
    </Portal>
  );
}
