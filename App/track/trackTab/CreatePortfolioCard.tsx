import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonSize } from '../../ui/buttons/types.ts';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { nightColors } from '../../ui/theme/palettes.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { selectPortfolioIds } from '../portfolios/selectors.ts';
import { usePortfoliosLoad } from '../portfolios/usePortfoliosLoad.ts';
import { CoinWatchListSkeleton } from './CoinWatchListSkeleton.tsx';
import { EmptyStateText } from './EmptyStateText.tsx';
import { pageEdge, portfolioCardHeight, portfolioWidth } from './layout.ts';

/** The page after the last portfolio, or the only one. Until it is known which there are, it stands for them. */
export function CreatePortfolioCard() {
  return (
    <View style={styles.page}>
      <EmptyList {...usePortfoliosLoad()} skeleton={outline} inset={pageEdge.text}>
        <Invitation />
      </EmptyList>
    </View>
  );
}

function Invitation() {
  const hasPortfolios = useAppSelector((state) => selectPortfolioIds(state).length > 0);
  const { t, tLegacy } = useLocale();
  return (
    <>
      <View style={[styles.card, { backgroundColor: nightColors.ui1 }]} />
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
    </>
  );
}

const styles = StyleSheet.create({
  page: { width: portfolioWidth },
  card: {
    height: portfolioCardHeight,
    marginHorizontal: pageEdge.box,
    borderRadius: radius.card,
  },
  button: { marginTop: space[32], marginHorizontal: pageEdge.text },
});

const outline = (
  <>
    <View style={styles.card}>
      <SkeletonShimmer skeleton={<Skeleton height={portfolioCardHeight} borderRadius={radius.card} />} />
    </View>
    <CoinWatchListSkeleton animating />
  </>
);
