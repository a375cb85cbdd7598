import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize } from '../../ui/buttons/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { nightColors } from '../../ui/theme/palettes.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { selectPortfolioIds } from '../portfolios/selectors.ts';
import { EmptyStateText } from './EmptyStateText.tsx';
import { pageEdge, portfolioCardHeight, portfolioWidth } from './layout.ts';

/** The page after the last portfolio, or the only one. */
export function CreatePortfolioCard() {
  const hasPortfolios = useAppSelector((state) => selectPortfolioIds(state).length > 0);
  const { t, tLegacy } = useLocale();
  return (
    <View style={styles.page}>
      <View style={styles.card} />
      <EmptyStateText
        headerText={hasPortfolios ? t('createOtherPortfolios') : t('onboarding.track')}
        subText={t('createOtherPortfolios.subText')}
      />
      <View style={styles.button}>
        <Button
          size={ButtonSize.small}
          onPress={() => mainNav.navigate('Modal_PortfolioSettingsStack', { isEdit: false })}
        >
          {tLegacy('portfolio_create_new_portfolio')}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: portfolioWidth },
  card: {
    height: portfolioCardHeight,
    marginHorizontal: pageEdge.box,
    borderRadius: radius.card,
    backgroundColor: nightColors.ui1,
  },
  button: { marginTop: space[32], marginHorizontal: pageEdge.text },
});
