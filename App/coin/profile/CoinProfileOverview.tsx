import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { textStyles } from '../../ui/text/textStyles.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useLayout } from '../../ui/utils/useLayout.ts';
import type { MessariCoinProfile } from './types.ts';

const shownLines = 3;
const shownHeight = shownLines * (textStyles.pBold.lineHeight ?? 22);

/** The first lines, and the rest on demand. */
export function CoinProfileOverview({ profile: { overview } }: { profile: MessariCoinProfile }) {
  const { background, foreground } = useThemeColors();
  const { tLegacy } = useLocale();
  const [isOpen, setIsOpen] = useState(false);
  const [whole, onWholeLayout] = useLayout();
  if (!overview) return null;
  const isCut = !isOpen && (whole?.height ?? 0) > shownHeight + 1;
  return (
    <View>
      <View aria-hidden pointerEvents="none" onLayout={onWholeLayout} style={styles.measure}>
        <VLText textStyle="pBold">{overview}</VLText>
      </View>
      <VLText textStyle="pBold" color={foreground} numberOfLines={isOpen ? undefined : shownLines} ellipsizeMode="clip">
        {overview}
      </VLText>
      {isCut && (
        <View pointerEvents="box-none" style={styles.more}>
          <LinearGradient
            pointerEvents="none"
            colors={[`${background}00`, background]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={styles.fade}
          />
          <VLText
            role="button"
            textStyle="pBold"
            color={foreground}
            onPress={() => setIsOpen(true)}
            style={{ backgroundColor: background }}
          >
            {tLegacy('team_update_read_more')}
          </VLText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  measure: { position: 'absolute', left: 0, right: 0, opacity: 0 },
  more: { position: 'absolute', right: 0, bottom: 0, flexDirection: 'row' },
  fade: { width: 48 },
});
