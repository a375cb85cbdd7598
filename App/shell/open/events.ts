/** What one part of the app tells another without knowing who listens. */
export interface AppEvents {
  updateSelectedPortfolioId: { portfolioId: string };
  portfolioDeleted: undefined;
  newExchangeConnection: { portfolioId: string };
  completedPortfolioSync: { portfolioId: string };
  transactionHistoryChanged: undefined;
  IcoBannerPortfolioRefresh: undefined;
  rateAppPortfolioRefresh: undefined;
  tallPortfolioCardBannerRefreshListener: undefined;
  showDepositFundsModal: undefined;
  showNotificationsModal: undefined;
  lockApp: undefined;
}

type Listener<Name extends keyof AppEvents> = (detail: AppEvents[Name]) => void;

const listeners = new Map<keyof AppEvents, Set<Listener<never>>>();

export const appEvents = {
  emit<Name extends keyof AppEvents>(
    name: Name,
    ...[detail]: undefined extends AppEvents[Name] ? [detail?: AppEvents[Name]] : [detail: AppEvents[Name]]
  ) {
    for (const listener of [...(listeners.get(name) ?? [])]) listener(detail as never);
  },
  /** Gives the function that stops listening. */
  on<Name extends keyof AppEvents>(name: Name, listener: Listener<Name>) {
    const all = listeners.get(name) ?? new Set();
    listeners.set(name, all.add(listener));
    return () => {
      all.delete(listener);
    };
  },
};
