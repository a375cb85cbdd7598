/** Who asks for the PIN, and what for. */
export interface LockRequest {
  /** Called once, after the unlock. */
  onSuccess: () => void;
  /** Heading of the lock screen; without one it says "Unlock with your PIN". */
  text: string;
  /** Title of the fingerprint prompt. */
  title: string;
  /** Ground of the lock screen. */
  variant: string;
}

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
  lockApp: LockRequest;
  showFingerprintPrompt: { title: string };
  fingerprintError: undefined;
  tooManyFingerprintAttempts: undefined;
  clearFingerprintPrompt: undefined;
}

type Listener<Name extends keyof AppEvents> = (detail: AppEvents[Name]) => void;

const listeners = new Map<keyof AppEvents, Set<Listener<never>>>();

export const appEvents = {
  /** True when somebody has heard it. */
  emit<Name extends keyof AppEvents>(
    name: Name,
    ...[detail]: undefined extends AppEvents[Name] ? [detail?: AppEvents[Name]] : [detail: AppEvents[Name]]
  ): boolean {
    const all = [...(listeners.get(name) ?? [])];
    for (const listener of all) listener(detail as never);
    return all.length > 0;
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
