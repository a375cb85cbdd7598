import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { useLocale } from '../ui/locale/context.ts';
import { PromptModal } from '../ui/modals/PromptModal.tsx';
import { DismissContext } from '../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../ui/utils/useLeaveScreen.ts';
import { useModalState } from '../ui/utils/useModalState.ts';

interface Props {
  /** Nothing can be lost: the cross closes the flow at once. */
  isFree?: boolean;
  children: ReactNode;
}

/** Around an identity stack that is a screen of its own: the cross asks before everything typed is lost. */
export function LeaveConfirmation({ isFree = false, children }: Props) {
  const { t } = useLocale();
  const leave = useLeaveScreen();
  const [isAsking, ask, stopAsking] = useModalState();
  const navigation = useNavigation();
  useEffect(() => {
    // A swipe down the page, meant to scroll, would close it without asking.
    if (!isFree) navigation.setOptions({ gestureEnabled: false });
  }, [navigation, isFree]);
  return (
    <DismissContext value={(atOnce) => (atOnce || isFree ? leave() : ask())}>
      {children}
      <PromptModal
        visible={isAsking}
        titleText={t('areYouSureYouWantToLeave')}
        subText={t('allProgressWillBeLostAndNoUpgrade')}
        buttonText={t('yesImSure')}
        onButtonPress={() => {
          stopAsking();
          leave();
        }}
        textOptionText={t('noLetsKeepGoing')}
        onTextOptionPress={stopAsking}
      />
    </DismissContext>
  );
}
