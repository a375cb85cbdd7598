import { SectionList, StyleSheet, View } from 'react-native';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { getCoinsAndStonks } from '../../invest/coins/actions.ts';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectAnybody, usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { getRewardTiers, getVellarinPoints } from '../rewards/actions.ts';
import { selectArePointsKnown, selectRewardTiers, selectVellarinPoints } from '../rewards/selectors.ts';
import { RewardsListItem } from './RewardsListItem.tsx';

/** All levels: those that the points are enough for, and the others. */
export function RewardsList() {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  const points = useAppSelector(selectVellarinPoints);
  const arePointsKnown = useAppSelector(selectArePointsKnown);
  const known = useAppSelector(selectRewardTiers);
  // Without the points nobody can say which of them are locked.
  const tiers = arePointsKnown ? known : [];
  const isSignedIn = useAppSelector(selectIsUserTovraAuthenticated);
  const load = usePersonalLoad(() => {
    // For the coins' names and logos.
    dispatch(unasked(getCoinsAndStonks()));
    return [getRewardTiers(), ...(isSignedIn ? [getVellarinPoints()] : [])];
  }, selectAnybody);

  const sections = [
    { title: 'rewards.redeemable', data: tiers.filter(({ threshold }) => threshold <= points) },
    { title: 'rewards.locked', data: tiers.filter(({ threshold }) => threshold > points) },
  ].filter(({ data }) => data.length);
  return (
    <SectionList
      sections={sections}
      keyExtractor={({ tier }) => String(tier)}
      stickySectionHeadersEnabled={false}
      renderSectionHeader={({ section }) => (
        <VLText role="heading" textStyle="H6" color={foreground} style={styles.heading}>
          {t(section.title)}
        </VLText>
      )}
      renderItem={({ item }) => <RewardsListItem reward={item} redeemable={item.threshold <= points} />}
      ItemSeparatorComponent={Gap}
      ListEmptyComponent={
        <EmptyList {...load} skeleton={<Waiting />} inset={edge.text - edge.box}>
          {null}
        </EmptyList>
      }
      contentContainerStyle={styles.list}
    />
  );
}

const Gap = () => <View style={styles.gap} />;

const Waiting = () => (
  <SkeletonShimmer
    skeleton={['1', '2', '3'].map((row) => (
      <View key={row} style={styles.skeleton}>
        <Skeleton height={83} />
      </View>
    ))}
  />
);

const styles = StyleSheet.create({
  list: { paddingHorizontal: edge.box, paddingBottom: 50 },
  heading: { marginTop: space[16], marginBottom: space[12], marginHorizontal: edge.text - edge.box },
  gap: { height: space[8] },
  skeleton: { marginBottom: space[8] },
});
