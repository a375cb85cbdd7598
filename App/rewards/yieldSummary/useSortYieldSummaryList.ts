import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraCoinsMapBySymbol } from '../../invest/coins/selectors.ts';
import { selectAccruedYield } from '../yield/selectors.ts';
import { selectYieldSummarySort } from './selectors.ts';
import { sortYieldRecords } from './sort.ts';

/** What each coin has earned, in the order that the user chose. */
export const useSortYieldSummaryList = () =>
  sortYieldRecords(
    Object.values(useAppSelector(selectAccruedYield)),
    useAppSelector(selectTovraCoinsMapBySymbol),
    useAppSelector(selectYieldSummarySort),
  );
