import { useState } from 'react';
import type { ListViewToken } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';

interface Options {
  /** Read when something comes into view. */
  getSearchTerm: () => string;
  viewSessionId: string;
  type: string;
}

/** For a list's `onViewableItemsChanged`: reports each item once, however often it comes back. */
export function useSearchImpressionsOnItemsChanged({ getSearchTerm, viewSessionId, type }: Options) {
  // A list takes no other function later.
  const [report] = useState(() => {
    const seen = new Set<string>();
    return ({ changed }: { changed: ListViewToken[] }) => {
      for (const { isViewable, index, item } of changed) {
        if (!isViewable || seen.has(item.id)) continue;
        seen.add(item.id);
        AnalyticsLegacy.logSearchEvent('SearchImpression', {
          viewSessionId,
          type,
          searchTerm: getSearchTerm(),
          index: String(index),
          id: item.id,
        });
      }
    };
  });
  return report;
}
