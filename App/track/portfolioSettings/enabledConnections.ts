import type { ExchangeConnection } from '../connections/types.ts';

/** Connection ids, and whether their transactions go to the portfolio. Connections that nobody touched are absent. */
export type EnabledConnections = Record<string, boolean>;

/** One that was made while the settings were open is not among the choices yet. */
export const isConnectionEnabled = (
  { id, portfolioIds }: ExchangeConnection,
  choices: EnabledConnections,
  portfolioId: string,
) => choices[id] ?? portfolioIds.includes(portfolioId);
