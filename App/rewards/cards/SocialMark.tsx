/*
 * Draws a service's sign in theme colours, centred on a disc of the given size. The sign comes
 * from the icon font where glyphs has an entry and is drawn as SVG otherwise.
 */
import { StyleSheet, View } from 'react-native';
import { Circle, Rect, Svg } from 'react-native-svg';
import type { GlyphName } from '../../ui/icons/glyphs.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

export type SocialService = 'Twitter' | 'Telegram' | 'Reddit' | 'Medium' | 'Facebook' | 'Instagram';

/**
 * Instagram is left out on purpose of the fallback below. As the record is partial, a new service
 * without an entry compiles too and would show the camera.
 */
const glyphs: Partial<Record<SocialService, GlyphName>> = {
  Twitter: 'twitter',
  Telegram: 'telegram',
  Reddit: 'reddit',
  Medium: 'medium',
  Facebook: 'Facebook',
};

/** A service's sign on a disc. */
export function SocialMark({ service, size }: { service: SocialService; size: number }) {
  const { foreground, rules } = useThemeColors();
  const glyph = glyphs[service];
  // Half the size serves twice: a disc of 44 gets a corner radius of 22, which makes it a circle,
  // and a sign 22 wide.
  const side = size / 2;
  return (
    <View style={[styles.disc, { width: size, height: size, borderRadius: side, backgroundColor: rules }]}>
      {glyph ? (
        <Icon name={glyph} size={side} color={foreground} />
      ) : (
        // The icon font has no camera of this kind.
        <Svg width={side} height={side} viewBox="0 0 24 24" fill="none" stroke={foreground} strokeWidth={2}>
          <Rect x={3} y={3} width={18} height={18} rx={5} />
          <Circle cx={12} cy={12} r={4} />
          <Circle cx={17} cy={7} r={0.5} />
        </Svg>
      )}
    </View>
  );
}

/**
 * Size and colours are set inline because they depend on the props and the theme.
 */
const styles = StyleSheet.create({ disc: { alignItems: 'center', justifyContent: 'center' } });
