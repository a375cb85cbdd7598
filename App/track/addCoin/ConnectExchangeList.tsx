import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getExchangeIntegrationDetails } from '../../markets/exchanges/actions.ts';
import { selectSupportedExchangeIds, selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { CompactButton } from '../../ui/buttons/CompactButton.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, heights, space } from '../../ui/theme/space.ts';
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
  const { t } = useLocale();

  const [outcome, setOutcome] = useState<'loaded' | 'failed'>();
  const load = async (request: ReturnType<typeof getExchangeIntegrationDetails>) => {
    setOutcome(undefined);
    const { error } = await dispatch(request);
    setOutcome(error ? 'failed' : 'loaded');
  };
  const loadFirst = useEffectEvent(() => load(unasked(getExchangeIntegrationDetails())));
  useEffect(() => void loadFirst(), []);

  if (exchangeIds.length === 0)
    return (
      <View style={styles.missing}>
        {outcome === 'failed' ? (
          <CompactButton
            height={heights.outlined}
            textStyle="smallBold"
            onPress={() => load(getExchangeIntegrationDetails())}
          >
            {t('retry')}
          </CompactButton>
        ) : outcome ? null : (
          <SkeletonShimmer skeleton={outline} />
        )}
      </View>
    );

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
  missing: { height: 87, alignItems: 'flex-start', paddingHorizontal: edge.text, overflow: 'hidden' },
  outline: { flexDirection: 'row', gap: space[16] },
  entry: { width: 65, gap: space[8] },
  circle: { width: 65, height: 65, alignItems: 'center', justifyContent: 'center', borderRadius: 33 },
  // Into the room between the circles.
  name: { marginHorizontal: -space[4] },
  logo: { width: 30, height: 30 },
  badge: { position: 'absolute', right: 0, bottom: 0 },
});

const outline = (
  <View style={styles.outline}>
    {['1', '2', '3', '4', '5'].map((place) => (
      <Skeleton key={place} width={65} height={65} borderRadius={33} />
    ))}
  </View>
);
