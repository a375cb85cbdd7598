import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { VLEvent } from '../../core/analytics/events.ts';
import { lookUp } from '../../core/data.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { light } from '../../ui/theme/palettes.ts';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { resyncConnection } from '../connections/actions.ts';
import type { ExchangeConnection } from '../connections/types.ts';
import { selectPortfolioByIdThunk } from '../portfolios/selectors.ts';
import { isFirstImport } from '../portfolios/syncs.ts';
import { ExchangeLogo } from './ExchangeLogo.tsx';
import { getSyncFailureCause, type SyncFailureCause } from './syncFailure.ts';
import { useConnectionNavigation } from './useConnectionNavigation.ts';

const causeTexts = { connection: 'connection_dropped', server: undefined, keys: 'invalid_credentials' } as const;

const youth = 30_000;

/** The server may need a moment before it tells of a new connection's import. */
function useIsNew(createdAt: number) {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const left = createdAt + youth - Date.now();
    if (left <= 0) return;
    const timer = setTimeout(() => setNow(Date.now()), left);
    return () => clearTimeout(timer);
  }, [createdAt]);
  return now - createdAt < youth;
}

export function ExchangeConnectionRow({ integration }: { integration: ExchangeConnection }) {
  const { color9, down, foreground, rules, text2, theme } = useThemeColors();
  const { appLanguage, formatDateTime, tLegacy } = useLocale();
  const dispatch = useAppDispatch();
  const navigation = useConnectionNavigation();
  const exchange = useAppSelector(selectThunkGetExchangeById)(integration.exchangeId);
  const getPortfolio = useAppSelector(selectPortfolioByIdThunk);
  const [syncing, setSyncing] = useState(false);
  const [failure, setFailure] = useState<SyncFailureCause>();

  const { id, name, exchangeId, portfolioIds, dateLastSynced, createdAt } = integration;
  const portfolios = portfolioIds.map((portfolioId) => getPortfolio({ portfolioId }));
  const isNew = useIsNew(createdAt);
  const isFirstSync =
    (isNew && portfolioIds.length > 0) ||
    portfolios.some((portfolio) => portfolio?.portfolioSyncs?.some((sync) => sync.uid === id && isFirstImport(sync)));

  const sync = useDebouncedCallback(async () => {
    setSyncing(true);
    setFailure(undefined);
    AnalyticsLegacy.logEvent(VLEvent.SYNC_TAPPED, { Exchange: exchange?.name });
    const outcomes = await Promise.all(
      portfolioIds.map((portfolioId) => dispatch(resyncConnection(integration, portfolioId))),
    );
    setSyncing(false);
    setFailure(outcomes.flatMap((outcome) => (outcome.error ? getSyncFailureCause(outcome) : []))[0]);
  }, 500);

  const causeText = lookUp(causeTexts, failure);
  const cause = causeText && tLegacy(causeText);
  // German nouns keep their capitals.
  const error = appLanguage === 'de' ? cause : cause?.toLocaleLowerCase(appLanguage);
  const status = failure
    ? `${tLegacy('sync_error')}${error ? `: ${error}` : ''}`
    : syncing
      ? `${tLegacy('syncing')}...`
      : isFirstSync
        ? `${tLegacy('importing')}...`
        : `${tLegacy('last_sync')}: ${formatDateTime(dateLastSynced, 'MMM DD, YYYY, hh:mm a').toLocaleUpperCase(appLanguage)}`;

  return (
    <View>
      <View style={styles.row}>
        <Touchable
          hitSlop={{ top: space[8], bottom: space[8], left: edge.text, right: 0 }}
          onPress={() =>
            navigation.push('Connection Details', {
              exchangeId,
              integration: { id },
              isEdit: true,
              onSubmit: () => navigation.pop(),
            })
          }
          style={styles.connection}
        >
          <ExchangeLogo exchangeId={exchangeId} />
          <View style={styles.texts}>
            <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
              {name}
            </VLText>
            <VLText textStyle="small" color={text2} numberOfLines={1}>
              {portfolios.map((portfolio) => portfolio?.name ?? '').join(', ')}
            </VLText>
            <VLText
              textStyle="small"
              color={failure ? down : text2}
              numberOfLines={1}
              adjustsFontSizeToFit
              aria-live="polite"
            >
              {status}
            </VLText>
          </View>
        </Touchable>
        <View style={[styles.side, { borderLeftColor: rules }]}>
          <Touchable
            aria-label={`${tLegacy('buttons_sync')} ${name}`}
            aria-busy={syncing}
            disabled={syncing}
            hitSlop={{ top: 10, bottom: 10, left: 0, right: edge.text }}
            onPress={sync}
            style={styles.sync}
          >
            {syncing || isFirstSync ? (
              <ActivityIndicator color={foreground} />
            ) : (
              <Icon name="sync" flush="right" size={24} color={foreground} />
            )}
          </Touchable>
        </View>
      </View>
      {isFirstSync && (
        // Orange is not legible on white.
        <VLText textStyle="xs" color={theme === light ? color9 : '#F9AA4B'} style={styles.note}>
          {tLegacy('establishing_connection_initial_sync')}
        </VLText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 90, flexDirection: 'row', alignItems: 'center' },
  connection: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space[12], paddingRight: space[12] },
  texts: { flex: 1, gap: space[2] },
  side: {
    width: 47,
    alignSelf: 'stretch',
    justifyContent: 'center',
    marginVertical: 10,
    borderLeftWidth: VLHairlineWidth,
  },
  sync: { height: 50, alignItems: 'flex-end', justifyContent: 'center' },
  note: { paddingTop: 6, paddingBottom: 16 },
});
