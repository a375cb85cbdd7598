/*
 * Registers the calls that create, sign in, protect and delete an account on the two routers of
 * one exchange region. The state that carries a sign-in from one call to the next is the session
 * behind the exchange token: it says whether a second factor or a device approval is still owed.
 * While either is owed, the `signedIn` router refuses, so the calls that settle them hang on
 * `everyone` and look up the caller through `holder`. Settling one debt issues a new token that
 * carries the other one over, so the two may be settled in either order. A user and their account
 * share one id, which is why either record can be fetched from the other.
 */
import { checkCaptcha, giveSubstitute } from '../captcha.ts';
import { refuse, type Sandbox } from '../context.ts';
import { newId } from '../db.ts';
import { balancesOf } from '../ledger.ts';
import { authenticatorCode, checkFactor, readCode, send, sendCode, takeCode } from '../mail.ts';
import { setAccount } from '../people.ts';
import type { Account, Mfa, User } from '../records.ts';
import {
  addUser,
  exchangeToken,
  exchangeUser,
  openAccount,
  readSession,
  userByEmail,
  userRecord,
  userSession,
} from '../sessions.ts';
import { hidden, matches } from '../tokens.ts';
import { change, changeUser, type Exchange, type Here, kept, ok, text } from './api.ts';
import { worthOf } from './coins.ts';
import { findReferrer, reward } from './referrals.ts';

/** Signing up and in, the second factor, devices, merging, and the end of an account. */
export function account({ everyone, signedIn, region }: Exchange, sandbox: Sandbox) {
  const { db } = sandbox;
  // Last resort for the country in the login status, when neither the account nor the visitor
  // names one.
  const other = region === 'TOVRA_US' ? 'US' : 'DE';
  // The body wins over the header. Anything in the body that is not a string becomes empty and so
  // falls through to the header; a GET has an empty body, so only the header counts there.
  const deviceOf = (call: Here) => text(call.var.body.deviceId) || call.req.header('x-device-id') || '';
  /** What signs the app in to the tracker along with the exchange. */
  const tracker = (user: User, call: Here) => ({
    accessToken: userSession(sandbox, user, deviceOf(call)),
    profileId: user.profileId,
    user: userRecord(sandbox, user),
  });
  /** Whoever holds a token, however far the sign-in got. */
  const holder = (call: Here) => db.get('account', call.var.session?.userId) ?? refuse(401, 'Not logged in');

  // Every refusal made here comes before `addUser`, so a sign-up refused by these checks leaves no
  // record behind.
  everyone.post('/api/users/create', (call) => {
    const { email, password, referralCode } = call.var.body;
    checkCaptcha(sandbox, call.var.body);
    if (!/\S@\S+\.\S/.test(text(email))) refuse(400, 'Invalid email');
    if (text(password).length < 8) refuse(400, 'Password is too short');
    if (userByEmail(sandbox, text(email))) refuse(400, 'Account already exists');
    // The tracker leaves the address to the exchange. It would ask for a "new" one before the first friend is invited.
    const given = { email: text(email), password: text(password), home: region, emailConfirmed: true };
    const user = addUser(sandbox, given, deviceOf(call));
    // Worked out before the account is opened, because the new account records it, while the
    // reward waits until the account exists. An unknown code does not stop the sign-up; it merely
    // counts as not referred.
    const referred = !!referralCode && !!findReferrer(sandbox, referralCode);
    const token = openAccount(sandbox, user, region, deviceOf(call), { user: { referred } });
    const account = db.get('account', user.id) as Account;
    if (referred) reward(sandbox, referralCode, user.id);
    send(sandbox, user.email, 'Welcome to Vellarin', {});
    return ok(call, {
      token,
      captchaSubstitute: giveSubstitute(sandbox),
      user: exchangeUser(sandbox, account),
      vlToken: tracker(user, call),
    });
  });

  // The common end of signing in by password and by Google or Apple. It always hands out an
  // exchange token, even when something is still owed, because the follow-up calls find the caller
  // by it.
  const signIn = (call: Here, user: User, account: Account) => {
    const deviceId = deviceOf(call);
    // An account without a device list never waits. With the list ["a"], device "a" goes straight
    // on, while "b" or an empty id has to be approved.
    const waits = !!account.devices && !account.devices.includes(deviceId);
    if (waits)
      sendCode(sandbox, { to: user.email, purpose: 'device', userId: user.id }, 'Is this you? Approve a new device', {
        text: '',
        link: `${sandbox.url}/www/user/approve_device?code=@code@`,
      });
    // The tracker's token is held back until neither a factor nor an approval is owed.
    const done = !account.mfa && !waits;
    return ok(call, {
      token: exchangeToken(sandbox, account, { deviceId, mfa: false, waits }),
      captchaSubstitute: giveSubstitute(sandbox),
      mfaMethod: account.mfa,
      mfaRequired: !!account.mfa,
      ...(done && { vlToken: tracker(user, call) }),
    });
  };
  everyone.post('/api/users/login', (call) => {
    const { email, password } = call.var.body;
    checkCaptcha(sandbox, call.var.body);
    const user = userByEmail(sandbox, text(email));
    const account = db.get('account', user?.id);
    // An unknown address, an account of the other region and a wrong password get the same answer,
    // so the caller cannot tell which it was. A missing account fails the region test too, so both
    // records exist below.
    if (!user || account?.region !== region || !matches(text(password), user.password))
      return refuse(401, 'Invalid email or password');
    // Comes after the password has matched, so only somebody who knows it is told. Completing a
    // password reset clears the mark.
    if (account.data.passwordIsOld) refuse(401, 'Please reset your password');
    return signIn(call, user, account);
  });
  // Neither Google nor Apple can be asked here: the address named in the token is taken at its word.
  for (const [path, field] of [
    ['/api/users/google_login', 'googleIdToken'],
    ['/api/users/apple_signin', 'appleIdToken'],
  ] as const)
    everyone.post(path, (call) => {
      const given = call.var.body[field];
      // Apple's comes with all that Apple gave.
      const token = text((given as { id_token?: string } | undefined)?.id_token ?? given);
      // The middle of three parts joined by dots holds the claims. Where no email is found in
      // them, the whole token is taken for the address, so a bare address works as well.
      const [, claims = ''] = token.split('.');
      const email = /"email":"([^"]+)"/.exec(Buffer.from(claims, 'base64url').toString())?.[1] ?? token;
      if (!email.includes('@')) refuse(400, 'Invalid token');
      // A newcomer gets a random password that is told to nobody; signing in by password takes a
      // reset first.
      const user =
        userByEmail(sandbox, email) ??
        addUser(sandbox, { email, password: newId(), home: region, emailConfirmed: true }, deviceOf(call));
      // Runs for known users as well as new ones. The token it returns is not used, since `signIn`
      // issues the one that is answered.
      openAccount(sandbox, user, region, deviceOf(call));
      return signIn(call, user, db.get('account', user.id) as Account);
    });

  everyone.get('/api/login_status', (call) => {
    const { session } = call.var;
    const account = db.get('account', session?.userId);
    const pending = !!session?.exchange?.owesFactor;
    const waits = !!session?.exchange?.waitsForApproval;
    // The same conditions under which the `signedIn` router lets a call through. This call answers
    // everybody, even without a session, so that the app can learn what is still missing.
    const loggedIn = !!account && !waits && !pending;
    return ok(call, {
      loggedIn,
      account: loggedIn ? { spotMarginEnabled: false } : null,
      country: account?.data.country ?? sandbox.visitor.country ?? other,
      state: account?.data.state ?? sandbox.visitor.state ?? '',
      mfa: account?.mfa ?? undefined,
      mfaRequired: pending ? account?.mfa : '',
      needsMfaReset: !!account?.data.needsMfaReset,
      needsPasswordReset: !!account?.data.needsPasswordReset,
      requiresEmailLink: waits,
      tokenizedStockAllowed: region === 'TOVRA_COM',
      ...(loggedIn && { user: exchangeUser(sandbox, account) }),
    });
  });

  everyone.post('/api/login_with_mfa', (call) => {
    // Someone who has no account here is half-way signed in to the tracker, whose token comes along as well.
    const half = readSession(sandbox, call.req.header('x-vellarin-accesstoken')).session;
    // The exchange's session goes first; the tracker's counts only while it still owes its second
    // factor.
    const userId = call.var.session?.userId ?? (half?.needs2fa ? half.userId : undefined);
    const user = db.get('user', userId) ?? refuse(401, 'Not logged in');
    checkFactor(sandbox, user, call.var.body.code);
    const account = db.get('account', user.id);
    const vlToken = tracker(user, call);
    if (!account) return ok(call, { vlToken });
    // Passing the factor does not approve the device: a session that was waiting goes on waiting
    // under the new token.
    const waits = call.var.session?.exchange?.waitsForApproval;
    const token = exchangeToken(sandbox, account, { deviceId: deviceOf(call), mfa: true, waits });
    return ok(call, { token, target: exchangeUser(sandbox, account), vlToken });
  });
  everyone.post('/api/users/approve_device', (call) => {
    const account = holder(call);
    takeCode(sandbox, call.var.body.code, 'device', db.get('user', account.id)?.email);
    // Taken from the session and not from the body, so what gets approved is the device that began
    // this sign-in.
    const deviceId = call.var.session?.deviceId as string;
    if (account.devices) db.put('account', '', { ...account, devices: [...account.devices, deviceId] });
    // Leaving out `waits` ends the waiting, while a factor still owed stays owed.
    const token = exchangeToken(sandbox, account, { deviceId, mfa: !call.var.session?.exchange?.owesFactor });
    return ok(call, { token });
  });
  everyone.post('/api/users/refresh-token', (call) => {
    const { exchange, deviceId = '' } = call.var.session ?? {};
    // Both debts are copied, or else a refresh would complete a half-finished sign-in.
    const done = { mfa: !exchange?.owesFactor, waits: exchange?.waitsForApproval };
    return ok(call, { token: exchangeToken(sandbox, holder(call), { deviceId, ...done }) });
  });
  everyone.post('/api/logout', (call) => {
    // The API looks up the session by the token's id on each call, so without this record the
    // token signs nobody in, even before it expires.
    if (call.var.session) db.drop('session', call.var.session.id);
    return ok(call);
  });

  everyone.post('/api/users/public_change_password', (call) => {
    checkCaptcha(sandbox, call.var.body);
    const user = userByEmail(sandbox, text(call.var.body.email));
    // The answer is the same whether or not a code was sent, so it does not reveal who has an
    // account.
    if (user && db.get('account', user.id)?.region === region)
      sendCode(sandbox, { to: user.email, purpose: 'password', userId: user.id }, 'Reset your password', {
        text: 'Your reset code is @code@.',
        link: `${sandbox.url}/www/user/password-reset?token=@code@&region=${region}&email=${encodeURIComponent(user.email)}`,
      });
    return ok(call);
  });
  everyone.post('/api/users/complete_password_reset', (call) => {
    const { email, password } = call.var.body;
    checkCaptcha(sandbox, call.var.body);
    const user = userByEmail(sandbox, text(email));
    if (!user || db.get('account', user.id)?.region !== region) return refuse(400, 'Invalid code');
    // Checked before the code is taken, so a password that is too short does not use up the code.
    if (text(password).length < 8) refuse(400, 'Password is too short');
    takeCode(sandbox, call.var.body.code, 'password', user.email);
    db.put('user', '', { ...user, password: hidden(text(password)) });
    // Without this, login would go on refusing an account marked with an old password, however new
    // the password is.
    setAccount(sandbox, user.email, { data: { needsPasswordReset: false, passwordIsOld: false } });
    return ok(call);
  });

  // Codes are also asked for half-way through a sign-in.
  everyone.post('/api/mfa/sms/request', (call) => {
    const account = holder(call);
    sendCode(sandbox, { to: account.phone, purpose: 'confirm', userId: account.id }, 'Text message');
    return ok(call);
  });
  for (const path of ['/api/mfa/email/request', '/api/mfa/email/setup'])
    everyone.post(path, (call) => {
      const { email: to, id: userId } = db.get('user', holder(call).id) as User;
      const link = text(call.var.body.deeplink) || undefined;
      sendCode(sandbox, { to, purpose: 'confirm', userId }, 'Confirm it is you', { link });
      return ok(call);
    });

  // Setting up a second factor
  const setUp = (call: Here, mfa: Mfa, phone = call.var.account.phone) => {
    // Proves the new factor first, then the existing one where that is needed, and only then
    // stores anything. For an authenticator the phone stays as it was.
    const { code, existingCode, seed } = call.var.body;
    const { account: before, user } = call.var;
    if (mfa === 'sms') readCode(sandbox, code, 'phone', phone);
    else if (!seed || code !== authenticatorCode) refuse(400, 'Invalid code');
    // Whoever has neither a second factor nor money to lose proves nothing.
    if (before.mfa || Object.values(balancesOf(sandbox, before.id)).some((size) => size > 1e-8))
      checkFactor(sandbox, user, existingCode);
    // Only read above and taken here, so a refusal by `checkFactor` comes before the code is
    // taken.
    if (mfa === 'sms') takeCode(sandbox, code, 'phone', phone);
    const data = { ...before.data, needsMfaReset: false };
    const account = change(sandbox, call, { mfa, phone, data });
    const deviceId = call.var.session?.deviceId ?? '';
    // The code just given counts as the second factor, so the caller stays signed in under the new
    // token.
    return ok(call, { token: exchangeToken(sandbox, account, { deviceId, mfa: true }) });
  };
  signedIn.post('/api/mfa/generate_totp_seed', (call) => ok(call, 'JBSWY3DPEHPK3PXP'));
  signedIn.post('/api/mfa/set_totp_mfa', (call) => setUp(call, 'totp'));
  signedIn.post('/api/mfa/sms/setup', (call) => {
    const to = String(call.var.body.phoneNumber);
    sendCode(sandbox, { to, purpose: 'phone', userId: call.var.user.id }, 'Text message');
    return ok(call);
  });
  // The number has to be sent again, because the code is checked against it and it is then stored
  // as the account's phone.
  signedIn.post('/api/mfa/sms/setup/verify', (call) => setUp(call, 'sms', String(call.var.body.phoneNumber)));

  signedIn.delete('/api/users/', (call) => {
    const balances = Object.entries(balancesOf(sandbox, call.var.account.id));
    // Debts count as negative, so holdings worth 10 and a debt of 7 make 3, which may be given up.
    // A total of 6 is refused, -50 passes and -150 is refused.
    const worth = balances.reduce((sum, [coin, size]) => sum + size * worthOf(sandbox, coin), 0);
    if (worth > 5) refuse(400, 'Withdraw your funds first');
    if (worth < -100) refuse(400, 'Settle your balance first');
    db.drop('account', call.var.account.id);
    db.drop('user', call.var.user.id);
    return ok(call);
  });
  signedIn.post('/api/devices', (call) => ok(call));

  // Merging with an account of the exchange's own
  kept({ everyone, signedIn, region }, sandbox, { '/api/merge/identify/status': { status: 'none' } });
  signedIn.post('/api/merge/identify', (call) => ok(call));
  // Merging and converting both come down to clearing this mark, and answer with the changed user.
  signedIn.post('/api/merge', (call) => changeUser(sandbox, call, { vellarinMigrationNeeded: false }));
  signedIn.post('/api/merge/convert', (call) => changeUser(sandbox, call, { vellarinMigrationNeeded: false }));
}
