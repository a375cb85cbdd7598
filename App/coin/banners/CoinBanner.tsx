import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent } from 'react';
import { Image, StyleSheet } from 'react-native';
import { selectTheme } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectCoinBannerByIdThunk } from '../../markets/coins/selectors.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import type { BannerEvent } from '../details/analytics.ts';
import { gradientOf, readBanner } from './bannerRecord.ts';
import { Marquee } from './Marquee.tsx';
import { useOpenLink } from './useOpenLink.ts';

export interface CoinBannerProps {
  coinId: string;
  analyticImpression: (event: BannerEvent) => void;
  analyticTap: (event: BannerEvent) => void;
}

/** A strip of news that the server chooses for the coin. */
export function CoinBanner({ coinId, analyticImpression, analyticTap }: CoinBannerProps) {
  const { foreground2, rules } = useThemeColors();
  const theme = useAppSelector(selectTheme);
  const banner = readBanner(
    useAppSelector((state) => selectCoinBannerByIdThunk(state)({ coinId })),
    theme,
  );
  const open = useOpenLink();

  const id = banner?.id;
  const logImpression = useEffectEvent(() => {
    if (banner) analyticImpression({ text: banner.title, url: banner.url, adName: banner.name });
  });
  // Once for each banner.
  useEffect(() => logImpression(), [id]);

  if (!banner) return null;
  const { title, url, name, image, backgroundImage, backgroundImageSize: size } = banner;
  const press = () => {
    analyticTap({ tapped: true, text: title, url, adName: name });
    open(url);
  };
  return (
    <Touchable role="link" aria-label={title} onPress={press}>
      <LinearGradient
        colors={gradientOf(banner.colors, rules)}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.strip}
      >
        {backgroundImage && (
          <Image
            aria-hidden
            resizeMode="contain"
            source={{ uri: backgroundImage }}
            style={[
              styles.background,
              {
                top: (stripHeight - size) / 2,
                width: size,
                height: size,
                opacity: banner.backgroundImageOpacity,
                transform: [{ rotate: `${banner.backgroundImageRotation}deg` }],
              },
            ]}
          />
        )}
        <Marquee duration={250 * title.length}>
          {image && <Image aria-hidden source={{ uri: image }} style={styles.image} />}
          <VLText textStyle="smallBold" color={banner.titleColor} numberOfLines={1} style={styles.title}>
            {title}
          </VLText>
        </Marquee>
        <Icon name="arrow_right" size={20} color={foreground2} />
      </LinearGradient>
    </Touchable>
  );
}

const stripHeight = 36;

const styles = StyleSheet.create({
  strip: {
    height: stripHeight,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[8],
    paddingHorizontal: space[12],
    borderRadius: radius.chip,
    overflow: 'hidden',
  },
  background: { position: 'absolute', right: space[24] },
  image: { width: 17, height: 17, marginRight: space[8] },
  title: { paddingRight: space[32] },
});
