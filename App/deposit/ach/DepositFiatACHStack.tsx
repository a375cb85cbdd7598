import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { createFormStackSequence, type FormStackScreens } from '../../ui/form/createFormStackSequence.tsx';
import { HeadingText } from '../../ui/headers/HeadingText.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { useLeaveScreen } from '../../ui/utils/useLeaveScreen.ts';
import { nothingTyped } from '../amount/typed.ts';
import { DepositFiatACHConfirmation, DepositFiatACHConfirmNeeded, ProcessingDeposit } from './AchResultPages.tsx';
import { useDefaultAchAccount } from './accounts.ts';
import { DepositFiatACHFormView } from './DepositFiatACHFormView.tsx';
import { DepositFiatACHReview } from './DepositFiatACHReview.tsx';
import type { AchDepositForm, AchDepositPages } from './pages.ts';
import { selectIsAchOffered } from './useOpenPlaid.ts';

const Stack = createFormStackSequence(
  'DepositFiatACHStack',
  {
    DepositFiatACHFormView,
    DepositFiatACHReview,
    DepositFiatACHConfirmNeeded,
    DepositFiatProcessingDeposit: ProcessingDeposit,
    DepositFiatACHConfirmation,
  } satisfies FormStackScreens<AchDepositPages>,
  ({ id }, known: Pick<AchDepositForm, 'sourceId'>): AchDepositForm => ({
    assetSymbol: 'USD',
    sourceId: id ?? known.sourceId,
    ...nothingTyped,
  }),
);

/** Dollars from a linked bank account. */
export function DepositFiatACHStack() {
  const isEnabled = useRemoteConfigValue('circleDepositEnabled') === true;
  const isOffered = useAppSelector(selectIsAchOffered);
  const known = { sourceId: useDefaultAchAccount()?.id ?? '' };
  return isEnabled && isOffered ? <Stack additionalFormInitialStateContext={known} /> : <DepositFiatACHDisabled />;
}

function DepositFiatACHDisabled() {
  const { t } = useLocale();
  const { text2 } = useThemeColors();
  return (
    <DismissContext value={useLeaveScreen()}>
      <SafeAreaScreen>
        <ScreenHeader showBackArrow={false} showDismiss />
        <HeadingText>{t('circleACH.disabled')}</HeadingText>
        <VLText textStyle="p" color={text2} style={{ marginHorizontal: 40, marginTop: 8 }}>
          {t('weApologizeForTheInconvenienceTryLater')}
        </VLText>
      </SafeAreaScreen>
    </DismissContext>
  );
}
