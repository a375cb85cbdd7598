/*
 * Picks the picture beside a signal. A coin of the author's team comes first, drawn by its id if
 * the store knows it and from the signal's own data if not; then the signal's logo for the current
 * theme; last, a placeholder named after the first letter of the title. Only the coin's picture
 * can be tapped, and only where the caller allows it and hands in a navigation.
 */
import { memo } from 'react';
import { Image, StyleSheet } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { CoinImage } from '../../ui/coins/CoinImage.tsx';
import { ConnectedCoinImage } from '../../ui/coins/ConnectedCoinImage.tsx';
import { PlaceholderImageSize } from '../../ui/coins/placeholder.ts';
import { ThemedImage } from '../../ui/images/ThemedImage.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { getSignalHeader, getSignalLogo } from '../signals/entities.ts';
import type { Signal } from '../signals/types.ts';
import type { SignalNavigation } from './types.ts';

interface Props {
  signal: Signal;
  navigation?: SignalNavigation;
  enableNavigateToCoinView?: boolean;
}

export const SignalLogo = memo(function SignalLogo({ signal, navigation, enableNavigateToCoinView }: Props) {
  const { theme } = useThemeColors();
  const coin = signal.attributedAuthor?.signalTeam?.coin;
  // Reduced to a boolean, so that a change within the coin's data does not redraw the logo; only
  // its coming or going does.
  const isKnown = useAppSelector((state) => !!selectCoinByIdThunk(state)({ coinId: coin?.id }));
  const openCoin = useDebouncedCallback(() => navigation?.navigate('CoinView', { coinId: coin?.id }), 500);
  const header = getSignalHeader(signal);

  if (coin?.id) {
    const picture = isKnown ? (
      <ConnectedCoinImage coinId={coin.id} size={PlaceholderImageSize.lg} style={styles.picture} />
    ) : (
      <CoinImage coin={coin} style={styles.picture} />
    );
    // With nowhere to go, the bare picture is returned and no link is announced.
    if (!navigation || !enableNavigateToCoinView) return picture;
    return (
      <Touchable role="link" aria-label={header} onPress={openCoin} style={styles.picture}>
        {picture}
      </Touchable>
    );
  }
  const logo = getSignalLogo(signal, theme);
  if (logo) return <Image aria-hidden resizeMode="contain" source={{ uri: logo }} style={styles.picture} />;
  // A title "bitcoin" gives `PlaceholderCoinLogoB`; an empty one gives the name without a letter.
  return <ThemedImage name={`PlaceholderCoinLogo${header.charAt(0).toUpperCase()}`} style={styles.picture} />;
});

const styles = StyleSheet.create({ picture: { width: 40, height: 40 } });
