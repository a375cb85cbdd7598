/*
 * Wraps SwipeBannerContent with a confirmation, so its close button opens a prompt instead of
 * dismissing at once. Removing dispatches the key that RotatingBanner reads as closed.debitCard;
 * once that is true, getBanners drops the name and this component unmounts together with its
 * prompt.
 */
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { Portal } from '../../ui/utils/Portal.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { useRuvizUzededaveDivovState } from '../modals/cardMarketing.ts';
import { SwipeBannerContent } from './SwipeBannerContent.tsx';

/** The debit card's banner. It asks before it goes for good. */
export function SwipeBanner() {
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const [, showMarketing] = useRuvizUzededaveDivovState();
  // Carousel repeats cards at both ends, so this state belongs to one copy of the banner and not
  // to all.
  const [isAsked, ask, close] = useModalState();
  return (
    <>
      <SwipeBannerContent onCancel={ask} />
      <Portal>
        <PromptModal
          visible={isAsked}
          titleText={t('swipe.card')}
          subText={t('swipe.areYouNotInterested')}
          buttonText={t('remove')}
          onButtonPress={() => dispatch(enableOnboardingKey('dismissedTovraCardBanner'))}
          textOptionText={t('learnMore')}
          onTextOptionPress={() => {
            // Unlike removal, this leaves the banner in place, so the prompt has to be closed by
            // hand.
            close();
            showMarketing();
          }}
        />
      </Portal>
    </>
  );
}
