import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { useLocale } from '../../ui/locale/context.ts';

/** A search that finds nothing. */
export function AllCoinsEmptyState() {
  const { t } = useLocale();
  return <EmptyState title={t('search.noResultsFound')} text={t('search.clearEntryTrySomethingElse')} />;
}
