/*
 * Shows the card icon to holders of an approved card and to users who meet the conditions for one,
 * and hides it while the card status is unknown. A press leads to the card screen, a processing
 * prompt or the marketing, depending on how far the application has come. A badge marks news about
 * an approved card; pressing the icon stores its dismissal, which takes the badge away through the
 * same selector that showed it.
 */
import { CardProcessingPrompt } from '../../card/CardProcessingPrompt.tsx';
import { setOnboardingKey } from '../../core/onboarding/actions.ts';
import { select as selectOnboarding } from '../../core/onboarding/selectors.ts';
import { selectConfigValueThunk } from '../../core/remoteConfig/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { KYCLevel, TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import {
  selectTovraRegion,
  selectTovraUser,
  selectTovraUserKycFields,
  selectTovraUserSwipeStatus,
} from '../../core/tovraUser/selectors.ts';
import { useRuvizUzededaveDivovState } from '../../rewards/modals/cardMarketing.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { BadgeDot } from '../../ui/controls/BadgeDot.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { selectTotalPortfolioValue } from '../portfolioValue.ts';

/** The number of an approved card has changed, and its owner has not been here since. */
function selectHasCardNews(state: RootState) {
  const { dismissedSwipeUpdateBadge, manuallyUpdatedSwipe } = selectOnboarding(state);
  // The config value is a string, so only the exact text 'true' turns this on. A missing value
  // counts as off.
  const isOn = selectConfigValueThunk(state)('swipePostUpdateEnabled') === 'true';
  return isOn && !dismissedSwipeUpdateBadge && !manuallyUpdatedSwipe;
}

/** Verified Americans with something to spend. */
const selectMayHaveCard = (state: RootState) =>
  selectTovraRegion(state) === TOVRA_REGIONS.TOVRA_US &&
  ['US', 'USA'].includes(selectTovraUserKycFields(state).jurisdiction ?? '') &&
  (selectTovraUser(state)?.kycLevel ?? KYCLevel.ZERO) >= KYCLevel.ONE &&
  !!selectTotalPortfolioValue(state);

/** The debit card, for whoever has one or may ask for one. Nobody is told of it who may have one that is not known yet. */
export function SwipeHeaderIcon() {
  const dispatch = useAppDispatch();
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  const status = useAppSelector(selectTovraUserSwipeStatus);
  // The selector knows nothing of the card's status, so approval is added here. Without it the
  // badge could appear before there is a card.
  const hasNews = useAppSelector(selectHasCardNews) && !!status?.approved;
  // Four conditions must hold together: the region, a jurisdiction written 'US' or 'USA', at least
  // level ONE and a total value other than 0. A missing jurisdiction or level fails its test.
  const mayHaveCard = useAppSelector(selectMayHaveCard);
  const [, showMarketing] = useRuvizUzededaveDivovState();
  const [isProcessingShown, showProcessing, hideProcessing] = useModalState();
  // An approved card is enough by itself: its holder keeps the icon with an empty portfolio or in
  // another region. The early return comes after the hooks so that their order stays the same.
  if (!status || !(status.approved || mayHaveCard)) return null;

  // Approval is tested before submission, so a status with both flags set opens the card. Somebody
  // with neither sees the marketing.
  const open = () => {
    if (status.approved) mainNav.navigate('RoverIvorazed');
    else if (status.submitted) showProcessing();
    else showMarketing();
    // Written only when there is news, so an ordinary press does not touch the store.
    if (hasNews) dispatch(setOnboardingKey('dismissedSwipeUpdateBadge', true));
  };
  return (
    <>
      <Touchable aria-label={t('swipe.card')} onPress={open}>
        <Icon name="Card2" size={24} color={foreground} />
        {hasNews && <BadgeDot />}
      </Touchable>
      <CardProcessingPrompt visible={isProcessingShown} close={hideProcessing} />
    </>
  );
}
