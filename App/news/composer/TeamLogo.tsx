/*
 * Shows a team's own logo for the current theme, or the image of its coin when that logo has no
 * address.
 */
import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { ConnectedCoinImage } from '../../ui/coins/ConnectedCoinImage.tsx';
import { light } from '../../ui/theme/palettes.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectSignalTeamByIdThunk } from '../signalTeams/selectors.ts';

interface Props {
  selectedTeamId: string;
  style?: StyleProp<ImageStyle>;
}

export function TeamLogo({ selectedTeamId, style = { width: 39, height: 39 } }: Props) {
  const { theme } = useThemeColors();
  const team = useAppSelector((state) => selectSignalTeamByIdThunk(state)(selectedTeamId));
  // Compares the palette object itself, so a theme other than light takes the dark logo. A team
  // not loaded yet gives undefined and falls through to the coin image.
  const logo = (theme === light ? team?.logoLight : team?.logoDark)?.cdnUrl;
  if (logo) return <Image aria-hidden resizeMode="contain" source={{ uri: logo }} style={style} />;
  return <ConnectedCoinImage coinId={team?.coin?.id ?? ''} style={style} />;
}
