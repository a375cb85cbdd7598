/*
 * Lets the user pick one of their signal teams from a sheet. The teams come from the store's map,
 * are sorted by name and handed to PickerSheet, which reports the chosen id through onSelectTeam.
 * Visibility and closing pass through to that sheet, and TeamRow draws the single entries.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { ConnectedCoinImage } from '../../ui/coins/ConnectedCoinImage.tsx';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { light } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { SignalTeam } from '../signals/types.ts';
import { selectSignalTeamsMap } from '../signalTeams/selectors.ts';
import { PickerSheet } from './PickerSheet.tsx';

interface Props {
  isVisible: boolean;
  selectedTeamId: string;
  onSelectTeam: (teamId: string) => void;
  closeModal: () => void;
}

export function TeamSelectionSheet({ selectedTeamId, onSelectTeam, ...sheet }: Props) {
  const { appLanguage, tLegacy } = useLocale();
  // Object.values makes a new array, so the in-place sort below leaves the map in the store
  // untouched.
  const teams = Object.values(useAppSelector(selectSignalTeamsMap));
  return (
    <PickerSheet
      {...sheet}
      label={tLegacy('change_teams')}
      title={tLegacy('change_teams').toLocaleUpperCase(appLanguage)}
      items={teams.sort((a, b) => a.name.localeCompare(b.name))}
      getKey={({ id }) => id}
      selectedKey={selectedTeamId}
      onSelect={onSelectTeam}
      renderItem={(team) => <TeamRow {...team} />}
    />
  );
}

/**
 * A coin goes before the team's logo here, the other way round from TeamLogo; the logo serves
 * teams without a coin.
 */
function TeamRow({ name, coin, logoLight, logoDark }: SignalTeam) {
  const { foreground, text3, theme } = useThemeColors();
  // May be undefined, in which case the image gets no address.
  const logo = theme === light ? logoLight : logoDark;
  return (
    <View style={styles.row}>
      {coin ? (
        <ConnectedCoinImage coinId={coin.id} style={styles.picture} />
      ) : (
        <Image aria-hidden resizeMode="contain" source={{ uri: logo?.cdnUrl }} style={styles.picture} />
      )}
      <VLText textStyle="pBold" color={foreground} numberOfLines={1} style={styles.name}>
        {coin?.name || name}{' '}
        <VLText textStyle="small" color={text3}>
          {getCoinDisplaySymbol(coin)}
        </VLText>
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space[12] },
  picture: { width: 20, height: 20 },
  name: { flexShrink: 1 },
});
