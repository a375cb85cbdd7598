/*
 * Fills the general empty state with a translated error message and a button that calls the
 * caller's retry.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { CompactButton } from '../buttons/CompactButton.tsx';
import { useLocale } from '../locale/context.ts';
import { heights } from '../theme/space.ts';
import { EmptyState } from './EmptyState.tsx';

/**
 * Without an inset, EmptyState's own default applies.
 */
interface Props extends Pick<ComponentProps<typeof EmptyState>, 'inset'> {
  onRetry: () => void;
}

/** Stands in place of a list that never came. */
export function LoadFailed({ onRetry, inset }: Props) {
  const { t, tLegacy } = useLocale();
  return (
    <EmptyState inset={inset} title={tLegacy('migration_title_error')} text={tLegacy('explore_check_internet')}>
      <CompactButton height={heights.outlined} textStyle="smallBold" onPress={onRetry} style={styles.retry}>
        {t('retry')}
      </CompactButton>
    </EmptyState>
  );
}

/**
 * Keeps the button as wide as its label; a column would otherwise stretch it across the panel.
 */
const styles = StyleSheet.create({ retry: { alignSelf: 'flex-start' } });
