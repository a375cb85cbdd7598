import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { useLocale } from '../../ui/locale/context.ts';

function ComingSoon({ titleKey }: { titleKey: string }) {
  const { t } = useLocale();
  return <EmptyState title={t(titleKey)} text={t('nft.pleaseComeAgainLater')} />;
}
export const NftsForSaleEmptyState = () => <ComingSoon titleKey="nft.newPiecesForSaleComingSoon" />;
export const CollectionForSaleEmptyState = () => <ComingSoon titleKey="nft.noNewPiecesForSaleInThisCollection" />;

interface Props {
  filterInProgress?: boolean;
  searchInProgress?: boolean;
}

export function NftSearchNoResults({ filterInProgress = false, searchInProgress = false }: Props) {
  const { t } = useLocale();
  const advice = searchInProgress ? 'search.clearEntryTrySomethingElse' : 'search.clearFilterTryAgain';
  return (
    <EmptyState
      title={t('search.noResultsFound')}
      text={searchInProgress || filterInProgress ? t(advice) : undefined}
      hasKeyboard={searchInProgress}
    />
  );
}
