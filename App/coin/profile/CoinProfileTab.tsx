import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { getOutcome, type Outcome } from '../../core/requests/outcome.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { composeMail } from '../../device/mail.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { getCoinById, getMessariCoinProfile } from '../../markets/coins/actions.ts';
import { selectCoinByIdThunk, selectCoinProfileBySymbolThunk } from '../../markets/coins/selectors.ts';
import { BottomBar } from '../../ui/controls/BottomBar.tsx';
import { LoadingOverlay } from '../../ui/controls/LoadingOverlay.tsx';
import { LegacyEmptyState } from '../../ui/empty/LegacyEmptyState.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { whenIdle } from '../../ui/utils/whenIdle.ts';
import { CoinWatchActions } from '../actions/CoinWatchActions.tsx';
import { CoinViewContext } from '../coinView/CoinViewContext.ts';
import { CoinProfileHeader } from './CoinProfileHeader.tsx';
import { CoinProfileInvestmentRounds } from './CoinProfileInvestmentRounds.tsx';
import { CoinProfileLinks } from './CoinProfileLinks.tsx';
import { CoinProfileOrganization } from './CoinProfileOrganization.tsx';
import { CoinProfileOverview } from './CoinProfileOverview.tsx';
import { getMessariSymbol } from './getMessariSymbol.ts';
import { LearnMoreOnMessari } from './LearnMoreOnMessari.tsx';
import { PoweredByMessari } from './PoweredByMessari.tsx';
import type { MessariCoinProfile } from './types.ts';

const { messariContact } = environment;
const write = messariContact ? () => void composeMail(messariContact) : undefined;

/** What the research vendor tells of the coin and of who stands behind it. */
export function CoinProfileTab({ navigation }: { navigation: NavigationProp<ParamListBase> }) {
  const { coinId } = use(CoinViewContext);
  const dispatch = useAppDispatch();
  const { tLegacy } = useLocale();
  const { color5, foreground } = useThemeColors();
  const messariSymbol = getMessariSymbol(useAppSelector((state) => selectCoinByIdThunk(state)({ coinId })));
  const profile: MessariCoinProfile = useAppSelector(selectCoinProfileBySymbolThunk)({ messariSymbol });
  const [answered, setAnswered] = useState<Outcome>();
  /** Why the coin's record could not be had. */
  const [missing, setMissing] = useState<Outcome>();
  const [isRefreshing, setIsRefreshing] = useState(false);

  const load = () => dispatch(getMessariCoinProfile({ messariSymbol }));
  // Only the coin's record tells under which name the vendor knows it.
  const isKnown = messariSymbol !== '';
  const outcome = isKnown ? answered : missing;
  const show = async () => {
    if (isKnown) return setAnswered(getOutcome(await load()));
    const record = await dispatch(unasked(getCoinById({ coinId })));
    if (record.error) setMissing(getOutcome(record));
  };
  const loadFirst = useEffectEvent(() => void (coinId && show()));
  // Again once the record is there: then the profile is asked for.
  useEffect(() => whenIdle(loadFirst), [isKnown]);

  const refresh = async () => {
    setIsRefreshing(true);
    await load();
    setIsRefreshing(false);
  };

  const retry = () => {
    setAnswered(undefined);
    setMissing(undefined);
    void show();
  };

  if (!outcome) return <LoadingOverlay animate />;
  return (
    <View style={styles.tab}>
      {outcome === 'unknown' && !profile.slug ? (
        <View style={styles.tab}>
          <LoadFailed inset={edge.coin} onRetry={retry} />
        </View>
      ) : outcome === 'refused' ? (
        <LegacyEmptyState
          title={tLegacy('no_info_available')}
          text={tLegacy('no_info_available_text')}
          textOnPress={write}
        >
          {write && (
            <VLText role="link" textStyle="pBold" color={color5} textAlign="center" onPress={write}>
              {messariContact}
            </VLText>
          )}
          <PoweredByMessari />
        </LegacyEmptyState>
      ) : (
        <ScrollView
          showsVerticalScrollIndicator={false}
          refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
          contentContainerStyle={styles.content}
          style={styles.tab}
        >
          <View style={styles.intro}>
            <CoinProfileHeader coinId={coinId} profile={profile} />
            <CoinProfileOverview profile={profile} />
            <PoweredByMessari slug={profile.slug} />
          </View>
          <Divider />
          <CoinProfileOrganization profile={profile} />
          <CoinProfileInvestmentRounds profile={profile} />
          <CoinProfileLinks profile={profile} />
          <Divider />
          <View style={styles.more}>
            <LearnMoreOnMessari slug={profile.slug} />
          </View>
        </ScrollView>
      )}
      <BottomBar style={styles.bar}>
        <CoinWatchActions navigation={navigation} />
      </BottomBar>
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  content: { paddingHorizontal: edge.coin, paddingTop: space[16] },
  intro: { gap: space[16], paddingBottom: space[16] },
  more: { height: 119, justifyContent: 'center' },
  bar: { position: 'relative', paddingHorizontal: edge.coin },
});
