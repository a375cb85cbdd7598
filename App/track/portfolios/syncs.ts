import type { PortfolioSync } from './types.ts';

/** Whether an exchange account's first import into the portfolio runs. */
export const isFirstImport = ({ status, lastSyncDate }: PortfolioSync) =>
  (status ?? 'COMPLETE') !== 'COMPLETE' && !lastSyncDate;
