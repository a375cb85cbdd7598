import type { Sandbox } from './context.ts';
import { newId } from './db.ts';
import type { Account, Region, Session, User } from './records.ts';
import { hidden } from './tokens.ts';

const hour = 3_600_000;

const signed = ({ now, tokens }: Sandbox, session: Session) =>
  tokens.sign({
    jti: session.id,
    sub: session.userId ?? session.deviceId,
    roles: session.roles,
    // Both are always told: the app waits for them before it loads anything.
    needs2fa: session.needs2fa ?? false,
    passed2fa: session.passed2fa ?? false,
    iat: Math.floor(now() / 1000),
  });

/** Begins a session on the tracker and gives its token. */
export function openSession(sandbox: Sandbox, given: Omit<Session, 'id' | 'since'>): string {
  return signed(sandbox, sandbox.db.put('session', given.deviceId, { id: newId(), since: sandbox.now(), ...given }));
}

/** Who holds this token; after half a day there is a new token for the same session. */
export function readSession(sandbox: Sandbox, token: string | undefined) {
  const { db, now, tokens } = sandbox;
  const session = db.get('session', tokens.read(token)?.jti as string | undefined);
  if (!session || session.exchange) return {};
  if (now() - session.since < 12 * hour) return { session };
  return { session, renewed: signed(sandbox, db.put('session', session.deviceId, { ...session, since: now() })) };
}

export const deviceSession = (sandbox: Sandbox, deviceId: string) =>
  openSession(sandbox, {
    deviceId,
    profileId: sandbox.db.get('device', deviceId)?.profileId ?? newId(),
    roles: ['DEVICE'],
  });

/** The session of someone who has passed everything that was asked of them. */
export const userSession = (sandbox: Sandbox, user: User, deviceId: string, passed2fa = false) =>
  openSession(sandbox, {
    deviceId,
    userId: user.id,
    profileId: user.profileId,
    roles: [user.temporary ? 'TEMP_USER' : 'USER'],
    ...(passed2fa && { needs2fa: true, passed2fa }),
  });

export const userByEmail = ({ db }: Sandbox, email = '') =>
  db
    .all('user')
    .find((user) => [user.email, user.username].some((name) => name.toLowerCase() === email.trim().toLowerCase()));

/** A new user takes over what the device held so far; the device starts afresh. */
export function addUser(
  sandbox: Sandbox,
  given: Partial<User> & { email: string; password: string },
  deviceId?: string,
): User {
  const { db } = sandbox;
  const device = db.get('device', deviceId);
  if (device) db.put('device', '', { ...device, profileId: newId() });
  return db.put('user', '', {
    id: newId(),
    username: given.email.split('@')[0] as string,
    displayName: '',
    emailConfirmed: false,
    profileId: device?.profileId ?? newId(),
    settings: {},
    ...given,
    password: hidden(given.password),
  });
}

export function userRecord(sandbox: Sandbox, user: User) {
  const account = sandbox.db.get('account', user.id);
  const { id, email, emailConfirmed, username, displayName } = user;
  return {
    id,
    email,
    emailConfirmed,
    username,
    displayName,
    twoFactorEnabled: !!(user.mfa ?? account?.mfa),
    tovraRegion: account?.region,
    tovraTradingEnabled: !!account,
  };
}

export function exchangeToken(
  { db, now, tokens, tokenHours }: Sandbox,
  account: Account,
  given: { deviceId: string; mfa: boolean; waits?: boolean },
) {
  const { deviceId, mfa, waits } = given;
  const session = db.put('session', account.id, {
    id: newId(),
    deviceId,
    userId: account.id,
    profileId: '',
    roles: [],
    since: now(),
    // Whoever signed in without a second factor stays so when the account gets one.
    exchange: {
      region: account.region,
      mfa,
      owesFactor: !!account.mfa && !mfa,
      ...(waits && { waitsForApproval: true }),
    },
  });
  return tokens.sign({
    jti: session.id,
    mid: account.id,
    exp: Math.floor(now() / 1000) + tokenHours * 3600,
    ...(mfa && { mfa: account.mfa ?? true }),
    ...(waits && { requiresEmailLink: true }),
  });
}

/** Gives the user an account on the exchange unless there is one, and signs them in to it. */
export function openAccount(
  sandbox: Sandbox,
  user: User,
  region: Region,
  deviceId: string,
  more: Partial<Account> = {},
) {
  const { db } = sandbox;
  const account =
    db.get('account', user.id) ??
    db.put('account', '', { id: user.id, region, mfa: null, phone: '', user: {}, data: {}, ...more });
  return exchangeToken(sandbox, account, { deviceId, mfa: true });
}

export function exchangeUser({ db }: Sandbox, { id, mfa, region, phone, user, data, withdrawalPassword }: Account) {
  const { email, displayName } = db.get('user', id) ?? {};
  return {
    mid: id,
    email,
    displayName,
    mfa,
    kycLevel: 0,
    kycApplicationStatus: 'not_started',
    needsKyc2: false,
    jurisdiction: region === 'TOVRA_US' ? 'USA' : 'DEU',
    isTovraJp: false,
    isTovraEu: false,
    dagStatus: data['/api/kyc/dag'] ?? 'notStarted',
    defaultFiat: region === 'TOVRA_US' ? 'USD' : undefined,
    referralCode: id.slice(0, 8),
    referred: false,
    requireWhitelistedWithdrawals: false,
    requireWithdrawalPassword: !!withdrawalPassword,
    requireZarorIriSub: false,
    vellarinMigrationNeeded: false,
    needsValidTin: false,
    mobileHasDeposited: false,
    mobileHasTraded: false,
    monthlyVolume: 0,
    verifiedPhone: !!phone,
    ...user,
  };
}
