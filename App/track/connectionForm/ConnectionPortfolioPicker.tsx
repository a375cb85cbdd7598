import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { CompactButton } from '../../ui/buttons/CompactButton.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { BottomBar } from '../../ui/controls/BottomBar.tsx';
import { Switch } from '../../ui/controls/Switch';
import { HeaderButton } from '../../ui/headers/HeaderButton.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import { selectConnectionsByPortfolioThunk } from '../connections/selectors.ts';
import { useLatestCoinWatches } from '../portfolios/hooks.ts';
import { selectArePortfoliosKnown, selectPortfolioIds, selectPortfoliosMap } from '../portfolios/selectors.ts';
import { MissingPortfolios } from '../trackTab/MissingPortfolios.tsx';
import { PortfolioMiniRow } from '../trackTab/PortfolioMiniRow.tsx';
import { confirmReplacement } from './prompts.ts';
import type { PortfolioLink, PortfolioPickerParams } from './types.ts';
import { useConnectionNavigation } from './useConnectionNavigation.ts';

const allOn = (ids: string[]) => Object.fromEntries(ids.map((id) => [id, true]));

function Picker({ connectionId, enabledPortfolios: initiallyOn, exchangeId, onChange }: PortfolioPickerParams) {
  const { t, tLegacy } = useLocale();
  const navigation = useConnectionNavigation();
  const portfolioIds = useAppSelector(selectPortfolioIds);
  const portfolios = useAppSelector(selectPortfoliosMap);
  const getConnections = useAppSelector(selectConnectionsByPortfolioThunk);
  useLatestCoinWatches();
  const [enabledPortfolios, setEnabledPortfolios] = useState<Record<string, boolean>>(() => allOn(initiallyOn));
  const [disabledConnections, setDisabledConnections] = useState<PortfolioLink[]>([]);

  // Whoever makes a portfolio from here wants to sync into it. Those that come late are not new.
  const areKnown = useAppSelector(selectArePortfoliosKnown);
  const [listed, setListed] = useState(areKnown ? portfolioIds : undefined);
  if (areKnown && listed !== portfolioIds) {
    setListed(portfolioIds);
    const made = listed ? portfolioIds.filter((id) => !listed.includes(id)) : [];
    setEnabledPortfolios({ ...enabledPortfolios, ...allOn(made) });
  }

  const update = (replaced: PortfolioLink[], portfolioId: string, isOn: boolean) => {
    const own = connectionId && !isOn ? [{ connectionId, portfolioId }] : [];
    setDisabledConnections((held) => [...held, ...replaced, ...own]);
    setEnabledPortfolios((held) => ({ ...held, [portfolioId]: isOn }));
  };
  const toggle = (portfolioId: string, isOn: boolean) => {
    const replaced = isOn
      ? getConnections({ portfolioId })
          .filter((connection) => connection.exchangeId === exchangeId)
          .map(({ id }) => ({ connectionId: id, portfolioId }))
      : [];
    if (replaced.length > 0) confirmReplacement(() => update(replaced, portfolioId, isOn));
    else update([], portfolioId, isOn);
  };
  const finish = useDebouncedCallback(() => {
    onChange({ disabledConnections, enabledPortfolios: portfolioIds.filter((id) => enabledPortfolios[id]) });
    navigation.goBack();
  });

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader
        title={tLegacy('select_portfolio')}
        leftComponent={
          <HeaderButton side="left" name="arrow_back" label={t('back')} onPress={() => finish()} style={styles.back} />
        }
      />
      <Divider />
      <ScrollView style={styles.all} contentContainerStyle={styles.list}>
        {portfolioIds.length === 0 && (
          <View style={styles.missing}>
            <MissingPortfolios />
          </View>
        )}
        {portfolioIds.map((portfolioId) => (
          <View key={portfolioId} style={styles.row}>
            <View style={styles.all}>
              <PortfolioMiniRow portfolioId={portfolioId} />
            </View>
            <Switch
              aria-label={portfolios[portfolioId]?.name}
              value={Boolean(enabledPortfolios[portfolioId])}
              onValueChange={(isOn) => toggle(portfolioId, isOn)}
            />
          </View>
        ))}
        <Divider />
        <CompactButton
          height={heights.outlined}
          textStyle="smallBold"
          onPress={() => mainNav.push('Modal_PortfolioSettingsStack', { isEdit: false })}
          style={styles.create}
        >
          {tLegacy('portfolio_create_new_portfolio')}
        </CompactButton>
      </ScrollView>
      <BottomBar style={styles.bar}>
        <Button size={ButtonSize.small} variant={ButtonVariant.foreground} onPress={() => finish()}>
          {tLegacy('buttons_done')}
        </Button>
      </BottomBar>
    </SafeAreaScreen>
  );
}

/** Chooses the portfolios that a connection syncs into. Nothing changes before the form is submitted. */
export const ConnectionPortfolioPicker = withRouteParamsAsProps(Picker);

const styles = StyleSheet.create({
  all: { flex: 1 },
  back: { marginLeft: 25 },
  list: { paddingHorizontal: edge.text, paddingBottom: space[24] },
  row: { height: heights.rowForm, flexDirection: 'row', alignItems: 'center', gap: space[12] },
  // It keeps its own distance from the sides.
  missing: { marginHorizontal: -edge.text },
  create: { alignSelf: 'flex-start', marginTop: space[16] },
  bar: { position: 'relative' },
});
