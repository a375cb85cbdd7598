/*
 * Draws the two lines above a signal's text: the title with the category badge, then the byline
 * with the age. The title leads to the coin of the author's team, but only where the caller allows
 * it and hands in a navigation, and the team has a coin. Otherwise the same element is drawn,
 * disabled and with the role `none`.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { formatAge } from '../../ui/locale/age.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { getSignalByLine, getSignalHeader } from '../signals/entities.ts';
import type { Signal } from '../signals/types.ts';
import { CategoryPill } from './CategoryPill.tsx';
import type { SignalNavigation } from './types.ts';

interface Props {
  signal: Signal;
  navigation?: SignalNavigation;
  enableNavigateToCoinView?: boolean;
}

/** Who writes, about what, and when. */
export const SignalHeader = memo(function SignalHeader({ signal, navigation, enableNavigateToCoinView }: Props) {
  const { foreground, text2 } = useThemeColors();
  const locale = useLocale();
  // Left undefined unless the caller allows the jump, so `canOpen` below covers all three
  // conditions.
  const coinId = enableNavigateToCoinView ? signal.attributedAuthor?.signalTeam?.coin?.id : undefined;
  const openCoin = useDebouncedCallback(() => navigation?.navigate('CoinView', { coinId }), 500);
  const canOpen = !!navigation && !!coinId;
  // In the age, "12 seconds ago" becomes "seconds ago"; the pattern must match the whole text, so
  // "5 minutes ago" and ages worded in another language stay as they are.
  return (
    <View>
      <View style={styles.line}>
        <Touchable role={canOpen ? 'link' : 'none'} disabled={!canOpen} onPress={openCoin} style={styles.title}>
          <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
            {getSignalHeader(signal)}
          </VLText>
        </Touchable>
        {signal.category?.id && <CategoryPill categoryId={signal.category.id} />}
      </View>
      <View style={styles.line}>
        <VLText textStyle="xs" color={text2} numberOfLines={1} style={styles.author}>
          {getSignalByLine(signal)}
        </VLText>
        <VLText textStyle="xs" color={text2} textAlign="right" numberOfLines={1} style={styles.age}>
          {/* Nothing counts them on while the signal is read. */}
          {formatAge(signal.dateCreated, locale).replace(/^\d+ seconds? ago$/, 'seconds ago')}
        </VLText>
      </View>
    </View>
  );
});

/**
 * When a line is too narrow, the title or the byline is cut; the age keeps its full width.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space[12] },
  title: { flexShrink: 1 },
  author: { flexShrink: 1 },
  age: { flexShrink: 0 },
});
