/** What the database holds, by kind. */
export interface Records {
  /** Facts about the database itself: when its market began, the key that signs its tokens. */
  meta: { id: string; value: string };
  device: { id: string; profileId: string; platform: string; model: string; pushToken?: string };
  session: Session;
  user: User;
  account: Account;
  /** A one-time code that went out in a link, and what it is for. */
  link: { id: string; userId: string; purpose: 'confirm-email' | 'reset-password'; email?: string };
  alert: Alert;
  order: Order;
  profile: Profile;
  team: Team;
  signal: Signal;
  poll: Poll;
  mail: {
    id: string;
    to: string;
    subject: string;
    text: string;
    link?: string;
    code?: string;
    userId?: string;
    time: number;
  };
  code: Code;
  entry: Entry;
  quote: Quote;
  plan: Plan;
  piece: Piece;
  portfolio: Portfolio;
  watch: Watch;
  transaction: Transaction;
}

/** One that was mailed or texted and has not been used yet. */
export interface Code {
  id: string;
  code: string;
  to: string;
  userId?: string;
  /**
   * `confirm`: a sign-in, and whatever else asks for the second factor. `phone`: a number that is being set up or
   * verified. The others are named after what they allow.
   */
  purpose: 'confirm' | 'phone' | 'device' | 'password' | 'withdrawalPassword' | 'deposit' | 'support';
}

/** Whom a token speaks for. */
export interface Session {
  id: string;
  deviceId: string;
  userId?: string;
  profileId: string;
  roles: string[];
  since: number;
  /** The password was right; the second factor is still owed. */
  needs2fa?: boolean;
  passed2fa?: boolean;
  /** A session on the exchange, which has tokens of its own. */
  exchange?: { region: Region; mfa: boolean; owesFactor: boolean; waitsForApproval?: boolean };
}

export type Region = 'TOVRA_COM' | 'TOVRA_US';
export type Mfa = 'email' | 'sms' | 'totp';

/** Someone with an account of the tracker; who trades as well has an `Account` under the same id. */
export interface User {
  id: string;
  email: string;
  username: string;
  displayName: string;
  password: string;
  emailConfirmed: boolean;
  profileId: string;
  /** Signs in on the exchange of this region; the tracker sends them there. */
  home?: Region;
  /** Asked by the tracker, when the account does not live on the exchange. */
  mfa?: Mfa;
  /** May only confirm the e-mail address, and has to sign in again after it. */
  temporary?: boolean;
  settings: Record<string, string>;
}

export interface Account {
  id: string;
  region: Region;
  mfa: Mfa | null;
  phone: string;
  /** Devices that may sign in; from any other it has to be approved by e-mail first. Absent: all may. */
  devices?: string[];
  /** The user record, in the words of the exchange. */
  user: Record<string, unknown>;
  /** Answers kept as they are read: identity fields, documents, card, addresses ... by the name of their subject. */
  data: Record<string, unknown>;
  withdrawalPassword?: string;
}

/** One line of an account's ledger: what is told of it and what it moved, step by step. */
export interface Entry {
  id: string;
  accountId: string;
  type: string;
  steps: (Omit<Next, 'after'> & { at: number })[];
  next: Next[];
}
/** A price for changing one coin into another. */
export interface Quote {
  id: string;
  accountId: string;
  from: string;
  to: string;
  given: { size?: number; proceedsSize?: number };
  priced?: { cost: number; proceeds: number; baseCoin: string; quoteCoin: string; price: number; side: string };
  until: number;
  /** The answer to whoever accepted it, kept for whoever asks again. */
  accepted?: { bonus: { coin: string; size: number } | null };
}
export interface Plan {
  id: string;
  accountId: string;
  name: string;
  status: string;
  convert_to_coin: string;
  coin: string;
  size: number;
  /** Seconds. */
  period: number;
  time: number;
  achAccountId?: unknown;
  achAccount?: string;
  /** When it buys next. */
  due: number;
  /** Newest first. */
  buys: { id: number; time: number }[];
}
/** An NFT. */
export interface Piece {
  id: string;
  name: string;
  collection: string;
  currency: string;
  /** Its path here. */
  picture: string;
  /** Width divided by height, unless it is square. */
  ratio?: number;
  /** The picture is to be had in any size. */
  resized: boolean;
  videoUrl?: string;
  animationUrl?: string;
  traits: { trait_type: string; value: string }[];
  /** An account, or somebody without one; nobody once it has left the exchange. */
  ownerId?: string;
  offer?: number;
  auction?: { end: number; initial: number; reserve: number };
  /** The best is the last. */
  bids: { by: string; price: number; time: number }[];
  /** Newest first. */
  trades: { id: number; time: number; price: number; currency: string; buyer?: string; seller?: string }[];
  hidden?: boolean;
  redeemable?: boolean;
  redeemed?: boolean;
  minBidNotification?: number;
  ethContractAddress?: string;
  ethTokenId?: string;
  solMintAddress?: string;
}

/** What becomes of an entry, so many milliseconds after its last step; without them, when the back office says so. */
export interface Next {
  after?: number;
  data?: Record<string, unknown>;
  /** What it adds to the balances, by coin. */
  moves?: Record<string, number>;
}

export interface Portfolio {
  id: string;
  profileId: string;
  name: string;
  order: number;
  dateCreated: string;
  fiatId: string;
  baseIds: string[];
  settings: { colorArray: string[]; hideSmallBalances: boolean; hideZeroBalances: boolean; sort: string };
  syncs: Sync[];
}

/** An exchange account whose transactions are being brought in; they arrive when it is `ready`. */
interface Sync {
  uid: string;
  exchangeId: string;
  status: string;
  lastSyncDate?: string;
  ready: number;
  options: { key: string; past: boolean; removeExisting: boolean; reconcile: boolean };
}

/** An order placed through a connection, on the exchange account of its key. */
export interface Order {
  id: string;
  pair: string;
  side: string;
  type: string;
  state: 'OPEN' | 'COMPLETED' | 'CANCELLED';
  price: number;
  quantity: number;
  time: number;
}

export interface Alert {
  id: string;
  portfolioId: string;
  coinId: string;
  baseId: string;
  exchangeId?: string;
  type: 'GREATER_THAN_THRESHOLD' | 'LESS_THAN_THRESHOLD' | 'PRICE_CHANGE';
  /** A price, or a percentage. */
  target: number;
  seconds: number;
  persistent: boolean;
  paused: boolean;
  triggered: boolean;
  /** Its condition was true when it was last looked at. */
  met: boolean;
  created: number;
  updated: number;
  fired?: number;
}

/** What someone follows, signed in or not. */
export interface Profile {
  id: string;
  pushForSignals: boolean;
  coins: Record<string, boolean>;
  sources: string[];
  signalsSeen: number;
}

export interface Member {
  userId: string;
  title: string;
  roles: ('TEAM_ROLE_WRITER' | 'TEAM_ROLE_GHOSTWRITER')[];
  /** Signals may be shown under this name. */
  author: boolean;
}
export interface Team {
  id: string;
  name: string;
  slug: string;
  coinId: string;
  members: Member[];
}
export interface Signal {
  id: string;
  teamId: string;
  authorId: string;
  category: string;
  text: string;
  pollId?: string;
  sendAsPush: boolean;
  time: number;
  ratings: Record<string, { factuallyIncorrect: boolean; shilling: boolean }>;
}
export interface Poll {
  id: string;
  text: string;
  choices: string[];
  /** Votes from before, by choice; `votes` are those cast here, by profile. */
  counts: number[];
  votes: Record<string, number>;
  createdById: string;
  dateStarted: string;
  dateEnded: string;
}

export interface Watch {
  id: string;
  portfolioId: string;
  coinId: string;
  baseId?: string;
  preferredBaseId?: string;
  exchangeId?: string;
  customSymbol?: string;
  order: number;
}

export type TransactionType = 'BUY' | 'SELL' | 'FEE' | 'TRANSFER';

export interface Transaction {
  id: string;
  portfolioId: string;
  transactionType: TransactionType;
  coinId: string;
  /** Negative for a sale. */
  quantity: number;
  baseId?: string;
  price: number;
  fee: number;
  feeCoinId?: string;
  /** The trade also moves what is held of the base coin and of the fee coin. */
  deductFromBase: boolean;
  exchangeId?: string;
  fromExchangeId?: string;
  originSource?: string;
  destinationSource?: string;
  originWalletAddress?: string;
  destinationWalletAddress?: string;
  customSymbol?: string;
  leverage: number;
  note: string;
  time: number;
  updated: number;
  /** Dollars for one base coin, and for one fee coin, when it was traded. */
  baseRate: number;
  feeRate: number;
}
