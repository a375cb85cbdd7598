import { type RouteProp, useRoute } from '@react-navigation/native';
import { PrizePage } from '../../invest/trade/PrizePage.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { ClaimPages } from './pages.ts';

export function PrizeRewarded() {
  const { color4 } = useThemeColors();
  const { prize } = useRoute<RouteProp<ClaimPages, 'PrizeRewarded'>>().params;
  return (
    <PrizePage
      prize={prize}
      color={color4}
      filledTextTransKey="rewards.prizeClaimed"
      subtextTransKey="rewards.keepCollectingPointsToEarnMoreRewards"
    />
  );
}
