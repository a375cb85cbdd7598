/*
 * Reads the recurring buys part of the store. The selectors return the stored objects themselves,
 * neither copied nor derived, so a result keeps its identity until that part of the state is
 * replaced.
 */
import type { RootState } from '../../core/store/rootReducer.ts';

export const selectRecurringPlansById = (state: RootState) => state.recurringBuys.recurringPlansById;
export const selectRecurringPlanIdsByCoin = (state: RootState) => state.recurringBuys.recurringPlansByCoin;
export const selectDepositHistory = (state: RootState) => state.recurringBuys.recurringDepositHistory;
export const selectRecurringBuyHistoryById = (state: RootState) => state.recurringBuys.recurringBuyHistoryById;
export const selectRecurringBuyHistoryByPlanId = (state: RootState) => state.recurringBuys.recurringBuyHistoryByPlanId;
