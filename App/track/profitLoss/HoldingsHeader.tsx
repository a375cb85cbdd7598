import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { View } from 'react-native';
import { selectHideBalancesMode } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { edge } from '../../ui/theme/space.ts';
import { AddTransactionBar } from './AddTransactionBar.tsx';
import { ProfitLossList } from './ProfitLossList.tsx';
import { pnlStyles } from './pnlStyles.ts';

interface Props {
  navigation: NavigationProp<ParamListBase>;
  tabAnalyticsFunc: (pageKey: string, userRefreshed?: boolean) => void;
}

/** The coin view's page of profit and loss. */
export function HoldingsHeader({ navigation, tabAnalyticsFunc }: Props) {
  const { tLegacy } = useLocale();
  const balancesHidden = useAppSelector(selectHideBalancesMode);
  return (
    <View style={pnlStyles.flex1}>
      <View style={pnlStyles.flex1}>
        {balancesHidden ? (
          <EmptyState inset={edge.coin} title={tLegacy('hide_balance_title')} text={tLegacy('profit_loss_hidden')} />
        ) : (
          <ProfitLossList tabAnalyticsFunc={tabAnalyticsFunc} />
        )}
      </View>
      <AddTransactionBar navigation={navigation} />
    </View>
  );
}
