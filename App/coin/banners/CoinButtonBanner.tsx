import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent } from 'react';
import { Image, Platform, StyleSheet } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { VLEvent } from '../../core/analytics/events.ts';
import { selectTheme } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectCoinButtonBannerByIdThunk, selectCoinButtonBanners } from '../../markets/coins/selectors.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { scaleFontSize } from '../../ui/text/scaleFontSize.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useLayout } from '../../ui/utils/useLayout.ts';
import { gradientOf, readBanner } from './bannerRecord.ts';
import type { CoinBannerProps } from './CoinBanner.tsx';
import { ConnectExchangeButton } from './ConnectExchangeButton.tsx';
import { useOpenPage } from './useOpenLink.ts';

interface Props extends CoinBannerProps {
  navigation: NavigationProp<ParamListBase>;
  getActionButtonProperties: () => Record<string, unknown>;
}

const adPlacement = 'Chart Button';

/** A button that the server chooses for the coin; without one, the invitation to connect an exchange. */
export function CoinButtonBanner({
  coinId,
  navigation,
  analyticImpression,
  analyticTap,
  getActionButtonProperties,
}: Props) {
  const { rules } = useThemeColors();
  const theme = useAppSelector(selectTheme);
  const hasAnswer = useAppSelector((state) => coinId in selectCoinButtonBanners(state));
  const banner = readBanner(
    useAppSelector((state) => selectCoinButtonBannerByIdThunk(state)({ coinId })),
    theme,
  );
  const [layout, onLayout] = useLayout();
  const open = useOpenPage();

  const id = banner?.id;
  const logImpression = useEffectEvent(() => {
    if (banner) analyticImpression({ text: banner.title, url: banner.url, adName: banner.name, adPlacement });
    else if (hasAnswer)
      AnalyticsLegacy.logEvent(VLEvent.COINVIEW_ACTION_BUTTON_IMPRESSION, getActionButtonProperties());
  });
  // Once for each banner, and for its absence.
  useEffect(() => logImpression(), [id, hasAnswer]);

  if (!hasAnswer) return null;
  if (!banner)
    return <ConnectExchangeButton navigation={navigation} getActionButtonProperties={getActionButtonProperties} />;

  const { title, url, name, image } = banner;
  const press = () => {
    analyticTap({ tapped: true, text: title, url, adName: name, adPlacement });
    open(url);
  };
  // Android does not shrink a text to its place by itself.
  const fontSize =
    Platform.OS === 'android' ? scaleFontSize(layout?.width, (layout?.height ?? 0) / 2, title, 14, 16) : undefined;
  return (
    <Touchable role="link" aria-label={title} onPress={press}>
      <LinearGradient
        colors={gradientOf(banner.colors, rules)}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        onLayout={onLayout}
        style={styles.pill}
      >
        {image && <Image aria-hidden resizeMode="contain" source={{ uri: image }} style={styles.image} />}
        <VLText
          textStyle="pBold"
          color={banner.titleColor}
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.875}
          style={[styles.title, fontSize ? { fontSize } : null]}
        >
          {title}
        </VLText>
      </LinearGradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space[8],
    paddingHorizontal: space[16],
    borderRadius: radius.pill,
    overflow: 'hidden',
  },
  image: { width: 25, height: 25 },
  title: { flexShrink: 1 },
});
