import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getExchangeIntegrationDetails } from '../../markets/exchanges/actions.ts';
import { selectSupportedExchangeIds, selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { ExchangeLogo } from '../connectionForm/ExchangeLogo.tsx';
import { useConnectionNavigation } from '../connectionForm/useConnectionNavigation.ts';
import { selectConnectionsByExchangeIdThunk } from '../connections/selectors.ts';
import { selectSelectedPortfolioId } from '../portfolios/selectors.ts';

/** The exchanges that can enter the user's transactions by themselves. */
export function ConnectExchangeList() {
  const { foreground, rules, text2 } = useThemeColors();
  const dispatch = useAppDispatch();
  const navigation = useConnectionNavigation();
  const exchangeIds = useAppSelector(selectSupportedExchangeIds);
  const getExchange = useAppSelector(selectThunkGetExchangeById);
  const getConnections = useAppSelector(selectConnectionsByExchangeIdThunk);
  const portfolioId = useAppSelector(selectSelectedPortfolioId);

  useEffect(() => {
    void dispatch(getExchangeIntegrationDetails());
  }, [dispatch]);

  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.list}>
      {exchangeIds.map((exchangeId) => {
        const isConnected = getConnections({ exchangeId }).length > 0;
        const open = () =>
          isConnected
            ? navigation.navigate('Exchange Connection Home', { portfolioId })
            : navigation.push('Connection Details', {
                exchangeId,
                onSubmit: () => navigation.replace('Exchange Connection Home'),
              });
        return (
          <Touchable key={exchangeId} onPress={open} style={styles.entry}>
            <View style={[styles.circle, { backgroundColor: rules }]}>
              <ExchangeLogo exchangeId={exchangeId} style={styles.logo} />
              {isConnected && <Icon name="checked" size={16} color={foreground} style={styles.badge} />}
            </View>
            <VLText textStyle="xs" color={text2} textAlign="center" numberOfLines={2} style={styles.name}>
              {getExchange(exchangeId)?.name}
            </VLText>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { gap: space[16], minHeight: 87, paddingHorizontal: edge.text },
  entry: { width: 65, gap: space[8] },
  circle: { width: 65, height: 65, alignItems: 'center', justifyContent: 'center', borderRadius: 33 },
  // Into the room between the circles.
  name: { marginHorizontal: -space[4] },
  logo: { width: 30, height: 30 },
  badge: { position: 'absolute', right: 0, bottom: 0 },
});
