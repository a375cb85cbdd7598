/*
 * Shows a bottom sheet, titled with the portfolio's name, from which the user goes on to the
 * settings of that portfolio or to its value over time. The parent owns the visibility and hears
 * through dismiss that the sheet should close. Both rows call dismiss before they open anything,
 * and both ways on are debounced by 500 ms, the settings here and the history inside its own hook.
 */
import { StyleSheet, View } from 'react-native';
import { mainNav } from '../../shell/open/mainNav.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { BottomModal } from '../../ui/modals/BottomModal.tsx';
import { SettingsModalChevronRow } from '../../ui/modals/SettingsModalChevronRow.tsx';
import { AutoScaleText } from '../../ui/text/AutoScaleText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { useOpenPortfolioHistory } from './useOpenPortfolioHistory.ts';

interface Props {
  visible: boolean;
  dismiss: () => void;
  portfolioId: string;
  portfolioName: string;
}

export function PortfolioSummaryMenu({ visible, dismiss, portfolioId, portfolioName }: Props) {
  const { foreground } = useThemeColors();
  const { t, tLegacy } = useLocale();
  const openHistory = useOpenPortfolioHistory(portfolioId);
  // Closing and navigating share one debounced callback, so quick repeated presses do not open the
  // settings stack several times.
  const openSettings = useDebouncedCallback(() => {
    dismiss();
    mainNav.navigate('Modal_PortfolioSettingsStack', { isEdit: true, portfolioId });
  }, 500);
  return (
    <BottomModal show={visible} dismiss={dismiss} label={portfolioName}>
      <View style={styles.heading}>
        <AutoScaleText role="heading" textStyle="H4" color={foreground}>
          {portfolioName}
        </AutoScaleText>
      </View>
      <SettingsModalChevronRow iconName="AccSettings" text={tLegacy('portfolio_settings')} onPress={openSettings} />
      <SettingsModalChevronRow
        iconName="graph"
        text={t('historicalGraph')}
        onPress={() => {
          // openHistory brings its own debounce, so dismiss alone runs on each press.
          dismiss();
          openHistory();
        }}
      />
      <View style={styles.end} />
    </BottomModal>
  );
}

const styles = StyleSheet.create({
  heading: { paddingHorizontal: edge.text, paddingBottom: space[12] },
  end: { height: space[16] },
});
