import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useNewsEnabled, useSignalsEnabled } from '../../core/region/gates.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectPortfolioIds, selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { AddCoinFAB } from '../../track/trackTab/AddCoinFAB.tsx';
import { HEADER_LEFT_HEIGHT } from '../../ui/headers/HeaderTitleLeft.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useInsets } from '../../ui/theme/useInsets.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { CoachMarks } from './CoachMarks.tsx';
import { withOnboardingGate } from './gate.tsx';
import { useStepState } from './useStepState.ts';

/** Points at the button that adds a coin. */
export function AddCoinFABTutorial() {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  // In the colour of the portfolio behind it.
  const shown = useAppSelector((state) => selectPortfolioIds(state).indexOf(selectSelectedPortfolioId(state)));
  const position = useSharedValue(Math.max(0, shown));
  return (
    <View style={styles.bottom}>
      <VLText textStyle="H6" color={foreground} textAlign="right" style={styles.line}>
        {t('onboarding.addCoinTutorialText')}
      </VLText>
      <AddCoinFAB disabled animatedValue={position} />
    </View>
  );
}

/** Points at the markets, the last page of the bar below the header. */
export function MarketsButtonTutorial() {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  const { top } = useInsets();
  const pages = [useNewsEnabled(), useSignalsEnabled(), true, true].filter(Boolean).length;
  return (
    <View style={{ paddingTop: top + HEADER_LEFT_HEIGHT }}>
      <View style={styles.bar}>
        <View style={[styles.page, { width: `${100 / pages}%` }]}>
          <VLText textStyle="smallBold" color={foreground}>
            {t('tabs.market')}
          </VLText>
        </View>
      </View>
      <VLText textStyle="H6" color={foreground} textAlign="right" style={[styles.line, styles.under]}>
        {t('onboarding.marketsTutorialText')}
      </VLText>
    </View>
  );
}

const steps = [AddCoinFABTutorial, MarketsButtonTutorial];

function Overlay({ modalIsVisible }: { modalIsVisible: boolean }) {
  const dispatch = useAppDispatch();
  const isExplained = useOnboardingValue('dismissedTrackTabPrompt');
  const isFinished = useOnboardingValue('finishedTrackOnboardingTutorial');
  // Without a portfolio there is no button to point at.
  const hasPortfolio = useAppSelector((state) => selectPortfolioIds(state).length > 0);
  const [step, advance, isDone] = useStepState(steps);
  useEffect(() => {
    if (isDone) dispatch(enableOnboardingKey('finishedTrackOnboardingTutorial'));
  }, [dispatch, isDone]);
  return (
    <CoachMarks visible={modalIsVisible && isExplained && !isFinished && hasPortfolio} step={step} advance={advance} />
  );
}

/** Shows once how portfolios grow, and where the markets are. */
export const TrackOnboarding = withOnboardingGate(Overlay);

const styles = StyleSheet.create({
  line: { lineHeight: 24 },
  // Left of the button, which is 56 wide.
  bottom: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'flex-end',
    paddingBottom: 20,
    paddingRight: 20 + 56 + space[16],
  },
  bar: { height: heights.pageTabs, flexDirection: 'row', justifyContent: 'flex-end', marginHorizontal: edge.box + 2 },
  page: { alignItems: 'center', justifyContent: 'center' },
  under: { marginTop: space[16], marginRight: 42 },
});
