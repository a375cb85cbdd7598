/*
 * Lets the user choose which exchange connections feed a portfolio. The switches work on a local
 * copy of the choices that came with the route, and the result goes back through onChange once,
 * when the screen is removed. Turning on a connection while another of the same exchange is on
 * asks whether to replace it. New connections are made on a screen pushed on top, which leaves the
 * choices here in place.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { CompactButton } from '../../ui/buttons/CompactButton.tsx';
import { ButtonSize, ButtonVariant } from '../../ui/buttons/types.ts';
import { BottomBar } from '../../ui/controls/BottomBar.tsx';
import { Switch } from '../../ui/controls/Switch';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import { ExchangeLogo } from '../connectionForm/ExchangeLogo.tsx';
import { confirmReplacement } from '../connectionForm/prompts.ts';
import { selectSortedArrayOfConnections } from '../connections/selectors.ts';
import type { ExchangeConnection } from '../connections/types.ts';
import { isConnectionEnabled } from './enabledConnections.ts';
import { type ConnectionSelectorParams, useSettingsNavigation } from './routes.ts';

function Selector({ enabledConnections, onChange, portfolioId }: ConnectionSelectorParams) {
  const { foreground } = useThemeColors();
  const { tLegacy } = useLocale();
  const navigation = useSettingsNavigation();
  const connections = useAppSelector(selectSortedArrayOfConnections);
  // The route's value only seeds the state; later edits live here until the screen is left.
  const [choices, setChoices] = useState(enabledConnections);
  const [barHeight, setBarHeight] = useState(0);
  // Reads the choices of this render, so a switch follows each toggle at once.
  const isOn = (connection: ExchangeConnection) => isConnectionEnabled(connection, choices, portfolioId);

  // Whichever way the selector is left: by a button, a swipe or the phone's own.
  const latest = useRef(choices);
  // Without a dependency list this runs after every render, which keeps the ref level with the
  // choices on screen.
  useEffect(() => {
    latest.current = choices;
  });
  // Reading the ref spares a new subscription for each toggle; using choices directly here would
  // report those of the render that subscribed. addListener returns its own unsubscribe function,
  // which serves as the effect's cleanup.
  useEffect(() => navigation.addListener('beforeRemove', () => onChange(latest.current)), [navigation, onChange]);

  const toggle = (connection: ExchangeConnection, isWanted: boolean) => {
    // Worked out before anything is set: the other connections of this exchange that are on right
    // now.
    const others = connections
      .filter((other) => other.id !== connection.id && other.exchangeId === connection.exchangeId && isOn(other))
      .map(({ id }) => id);
    // Merges into the latest state and not into this render's choices, since the prompt's
    // callbacks may run after further changes. Ids that are not named keep their value.
    const set = (ids: string[], value: boolean) =>
      setChoices((last) => ({ ...last, ...Object.fromEntries(ids.map((id) => [id, value])) }));
    // The switch moves before the question is asked. Say A is on and B, of the same exchange, is
    // turned on: B goes on, then the first callback turns A off, while the second turns B off
    // again and leaves A as it was.
    set([connection.id], isWanted);
    if (isWanted && others.length) {
      confirmReplacement(
        () => set(others, false),
        () => set([connection.id], false),
      );
    }
  };

  const addConnection = useDebouncedCallback(() => navigation.push('AddConnection'));

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={tLegacy('select_connections')} />
      <ScrollView contentContainerStyle={{ paddingBottom: barHeight + space[24] }}>
        <Divider />
        {connections.map((connection) => (
          <View key={connection.id} style={styles.connection}>
            <View style={styles.row}>
              <ExchangeLogo exchangeId={connection.exchangeId} />
              <VLText textStyle="pBold" color={foreground} numberOfLines={1} style={styles.name}>
                {connection.name}
              </VLText>
              <Switch
                aria-label={connection.name}
                value={isOn(connection)}
                onValueChange={(isWanted) => toggle(connection, isWanted)}
              />
            </View>
            <Divider />
          </View>
        ))}
        <View style={styles.create}>
          <CompactButton height={30} textStyle="xsBold" onPress={addConnection}>
            {tLegacy('create_new_connection')}
          </CompactButton>
        </View>
      </ScrollView>
      <BottomBar onHeight={setBarHeight}>
        <Button size={ButtonSize.small} variant={ButtonVariant.foreground} onPress={() => navigation.goBack()}>
          {tLegacy('buttons_done')}
        </Button>
      </BottomBar>
    </SafeAreaScreen>
  );
}

export const ConnectionSelector = withRouteParamsAsProps(Selector);

const styles = StyleSheet.create({
  connection: { paddingHorizontal: edge.text },
  row: { height: 70, flexDirection: 'row', alignItems: 'center', gap: space[12] },
  name: { flex: 1 },
  create: { flexDirection: 'row', paddingTop: space[24], paddingHorizontal: edge.text },
});
