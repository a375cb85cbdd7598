import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { VLEvent } from '../../core/analytics/events.ts';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getExchangeIntegrationDetails } from '../../markets/exchanges/actions.ts';
import { selectIntegrationByExchangeIdThunk, selectSupportedExchangeIds } from '../../markets/exchanges/selectors.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import { ExchangeLogo } from './ExchangeLogo.tsx';
import { useConnectionNavigation } from './useConnectionNavigation.ts';

function Picker({ onSubmit }: { onSubmit?: () => void }) {
  const { foreground, text3 } = useThemeColors();
  const { tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const navigation = useConnectionNavigation();
  const exchangeIds = useAppSelector(selectSupportedExchangeIds);
  const getIntegration = useAppSelector(selectIntegrationByExchangeIdThunk);
  const [hasFailed, setHasFailed] = useState(false);

  const load = async (isPressed = false) => {
    setHasFailed(false);
    const { error } = await dispatch(unaskedUnless(isPressed, getExchangeIntegrationDetails()));
    setHasFailed(error === true);
  };
  const loadFirst = useEffectEvent(load);
  useEffect(() => void loadFirst(), []);

  const openForm = useDebouncedCallback((exchangeId: string) => {
    AnalyticsLegacy.logEvent(VLEvent.CONN_TAPPED, { Exchange: getIntegration(exchangeId)?.exchange.name });
    // Past this list, to where it was opened from.
    navigation.push('Connection Details', { exchangeId, onSubmit: onSubmit ?? (() => navigation.pop(2)) });
  });

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={tLegacy('add_connection')} />
      <Divider />
      {exchangeIds.length === 0 && hasFailed ? (
        <LoadFailed onRetry={() => load(true)} />
      ) : (
        <FlatList
          data={exchangeIds}
          keyExtractor={(id) => id}
          ItemSeparatorComponent={Divider}
          ListFooterComponent={exchangeIds.length > 0 ? Divider : undefined}
          ListEmptyComponent={<SkeletonShimmer skeleton={placeholder} />}
          contentContainerStyle={styles.list}
          renderItem={({ item: exchangeId }) => (
            <Touchable onPress={() => openForm(exchangeId)} style={styles.row}>
              <ExchangeLogo exchangeId={exchangeId} />
              <VLText textStyle="pBold" color={foreground} numberOfLines={1} style={styles.name}>
                {getIntegration(exchangeId)?.exchange.name}
              </VLText>
              <Icon name="arrowright--nopadding" size={13} color={text3} />
            </Touchable>
          )}
        />
      )}
    </SafeAreaScreen>
  );
}

/** Starts a new connection. */
export const ConnectionExchangePicker = withRouteParamsAsProps(Picker);

const styles = StyleSheet.create({
  list: { paddingHorizontal: edge.text },
  row: { height: 60, flexDirection: 'row', alignItems: 'center', gap: space[12] },
  name: { flex: 1 },
});

const placeholder = ['45%', '30%', '38%', '50%', '34%', '42%'].map((width) => (
  <View key={width} style={styles.row}>
    <Skeleton width={22} height={22} borderRadius={11} />
    <Skeleton width={width as `${number}%`} height={14} />
  </View>
));
