/*
 * Draws the debit card banner and picks what a press does from the user's card status: the
 * processing prompt after a submission, the marketing otherwise. Closing is left to the parent
 * through onCancel.
 */
import { CardProcessingPrompt } from '../../card/CardProcessingPrompt.tsx';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserSwipeStatus } from '../../core/tovraUser/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { useRuvizUzededaveDivovState } from '../modals/cardMarketing.ts';
import { Banner } from './Banner.tsx';
import { DebitCardPicture, SwipeGradientBackground } from './pictures.tsx';

/** Praises the debit card. Whoever has asked for one hears how that stands. */
export function SwipeBannerContent({ onCancel }: { onCancel?: () => void }) {
  const { t } = useLocale();
  // A missing status counts as not submitted, so such a user gets the marketing.
  const isSubmitted = !!useAppSelector(selectTovraUserSwipeStatus)?.submitted;
  const [, showMarketing] = useRuvizUzededaveDivovState();
  const [isProcessingShown, showProcessing, hideProcessing] = useModalState();
  // The picture's transform order matters: translateY before rotate moves it straight down by 14,
  // while the reverse would move it along the tilted axis.
  return (
    <>
      <Banner
        title={t('swipe.spendCryptoAnytimeAnywhere')}
        text={t('swipe.withTovraCard')}
        background={<SwipeGradientBackground />}
        picture={<DebitCardPicture style={{ transform: [{ translateY: 14 }, { rotate: '-8deg' }] }} />}
        onPress={isSubmitted ? showProcessing : showMarketing}
        onClose={onCancel}
      />
      <CardProcessingPrompt visible={isProcessingShown} close={hideProcessing} />
    </>
  );
}
