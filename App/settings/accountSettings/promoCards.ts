interface Visitor {
  isSignedIn: boolean;
  isOnExchange: boolean;
  isAmerican: boolean;
  /** The exchange has given him its debit card. */
  hasDebitCard: boolean;
  isEarning: boolean;
  canInvite: boolean;
  canPayByCard: boolean;
  canEarn: boolean;
}

/** What is advertised: only what the user can have and has not got. */
export const findPromoCards = (user: Visitor) => ({
  friends: user.canInvite && user.isOnExchange,
  cardDeposits: user.canPayByCard,
  debitCard: user.isSignedIn && user.isAmerican && !user.hasDebitCard,
  earning: user.canEarn && !user.isEarning,
});
