/*
 * Answers the requests about devices, users, sign-in, passwords, second factors and the accepted
 * terms. The handlers share the sandbox's database and the session that the call carries. A device
 * token comes first, and a sign-in or a registration builds on that session's device. signedIn
 * turns a session into a user and refuses half-finished sign-ins, and save writes the whole record
 * back. Links sent by mail are stored by one request and spent by a later one, which is how an
 * address is confirmed or a forgotten password replaced.
 */
import type { Context as Call } from 'hono';
import { checkTrackerCaptcha } from './captcha.ts';
import { type Env, fields, type Platform, refuse, type Sandbox } from './context.ts';
import { newId } from './db.ts';
import { authenticatorCode, checkFactor, send, sendCode } from './mail.ts';
import { utc } from './market/market.ts';
import type { Region, Session, User } from './records.ts';
import {
  addUser,
  deviceSession,
  exchangeToken,
  openAccount,
  openSession,
  userByEmail,
  userRecord,
  userSession,
} from './sessions.ts';
import { hidden, matches } from './tokens.ts';

const hour = 3_600_000;
/**
 * The type admits undefined so that a request without a region can be looked up as it is and ends
 * in the same refusal as an unknown one.
 */
const regions = new Set<string | undefined>(['TOVRA_COM', 'TOVRA_US']);

/**
 * The address travels in the link's record and not in the user's: a new one takes effect when the
 * link is spent. An empty link counts as none and gives way to the sandbox's own page.
 */
function confirmEmail(sandbox: Sandbox, user: User, link: string | undefined, email = user.email) {
  const linkCode = newId();
  sandbox.db.put('link', user.id, { id: linkCode, userId: user.id, purpose: 'confirm-email', email });
  send(sandbox, email, 'Confirm your e-mail address', {
    link: link || `${sandbox.url}/www/user/confirm-email?token=@code@`,
    code: linkCode,
  });
}

export function accounts(api: Platform, sandbox: Sandbox) {
  const { db, now } = sandbox;
  // A session that still waits for its second factor is refused without looking for the user. A
  // session whose user has been deleted finds no record and gets the same 401.
  const signedIn = (call: Call<Env>): User => {
    const { userId, needs2fa, passed2fa } = call.var.session;
    return (!needs2fa || passed2fa ? db.get('user', userId) : undefined) ?? refuse(401, 'Not logged in');
  };
  // Replaces the record as a whole, so callers spread the old user first and then what changes. It
  // hands back what was stored, ready for userRecord.
  const save = (user: User) => db.put('user', '', user);

  api.put('/api/v1/device', async (call) => {
    const { token = '', platform = '', model = '' } = await fields(call);
    if (!token) refuse(400, 'token is missing');
    // A device that is already known keeps its record, and with it the profileId: registering the
    // same token again must not start a new profile.
    if (!db.get('device', token)) db.put('device', '', { id: token, profileId: newId(), platform, model });
    // A token that is still good goes on: registering is no sign-out.
    const current = call.var.session?.deviceId === token && call.req.header('x-vellarin-accesstoken');
    return call.json({ accessToken: current || deviceSession(sandbox, token) });
  });
  api.put('/api/v1/device/push_token', async (call) => {
    const device = db.get('device', call.var.session.deviceId);
    if (device) db.put('device', '', { ...device, pushToken: (await fields(call)).pushToken });
    return call.json({});
  });

  // True means free. The email is looked at first, and a username given beside it is then ignored.
  // Both go through the same lookup.
  api.get('/api/v1/users/availability', (call) => {
    const { email, username } = call.req.query();
    return call.json(email ? { email: !userByEmail(sandbox, email) } : { username: !userByEmail(sandbox, username) });
  });
  api.post('/api/v1/users', async (call) => {
    const { email = '', password = '', username, displayName = '', deeplink } = await fields(call);
    if (!/\S@\S+\.\S/.test(email)) refuse(400, 'Invalid email');
    if (password.length < 8) refuse(400, 'Password is too short');
    if (userByEmail(sandbox, email) || (username && userByEmail(sandbox, username)))
      refuse(400, 'Account already exists');
    const user = addUser(
      sandbox,
      { email, password, displayName, ...(username && { username }) },
      call.var.session.deviceId,
    );
    confirmEmail(sandbox, user, deeplink);
    return call.json({ user: userRecord(sandbox, user) });
  });

  // Sign-in takes up to two calls. The first brings name and password; if a factor is set, its
  // answer holds a token with needs2fa, and the second call brings tfa under that token. An empty
  // tfa still counts as the second step, since only undefined leads to the first.
  const signIn = async (call: Call<Env>) => {
    const { username, password, tfa, reCaptchaResponse } = await fields(call);
    const { deviceId, userId, needs2fa } = call.var.session;
    if (tfa !== undefined) {
      // The user comes from the session that the password has opened, not from a name in this
      // request, so a code without that first step gets a 401.
      const user = needs2fa ? db.get('user', userId) : undefined;
      if (!user) return refuse(401, 'Invalid code');
      try {
        // Whatever checkFactor throws becomes the same 401, so the answer does not tell why the
        // code failed.
        checkFactor(sandbox, user, tfa);
      } catch {
        refuse(401, 'Invalid code');
      }
      return call.json({ accessToken: userSession(sandbox, user, deviceId, true), user: userRecord(sandbox, user) });
    }
    checkTrackerCaptcha(sandbox, reCaptchaResponse);
    const user = userByEmail(sandbox, username);
    // Comes before the password is compared: such a user is turned away with home as the message,
    // whatever the password.
    if (user?.home) return refuse(403, user.home);
    if (!user || !matches(password, user.password)) return refuse(401, 'Invalid username or password');
    // Whoever trades here as well is signed in to the exchange by the same answer.
    const account = db.get('account', user.id);
    // The account's factor goes before the user's own, which counts where there is no account or
    // it has none set.
    const mfa = account?.mfa ?? user.mfa;
    // The exchange's token says whether the factor is already settled: without one mfa is true,
    // with 'sms' it is false. Without an account linked is undefined, and spreading it below adds
    // nothing.
    const linked = account && { tovraToken: exchangeToken(sandbox, account, { deviceId, mfa: !mfa }) };
    if (!mfa)
      return call.json({
        accessToken: userSession(sandbox, user, deviceId),
        twoFactorRequired: false,
        user: userRecord(sandbox, user),
        ...linked,
      });
    // For 'totp' neither branch sends anything, because the code comes from the authenticator.
    if (mfa === 'sms')
      sendCode(sandbox, { to: account?.phone ?? '', purpose: 'confirm', userId: user.id }, 'Text message');
    if (mfa === 'email')
      sendCode(sandbox, { to: user.email, purpose: 'confirm', userId: user.id }, 'Sign in to Vellarin', {
        link: `${sandbox.url}/www/user/login?code=@code@&remove=LoginStack`,
      });
    // Until the second factor is there, the token opens what the device's own does and nothing else.
    const { profileId } = call.var.session;
    // needs2fa is what makes signedIn refuse this token. The userId has to be in it, as the second
    // step finds the user by it.
    return call.json({
      accessToken: openSession(sandbox, { deviceId, userId: user.id, profileId, roles: ['USER'], needs2fa: true }),
      twoFactorRequired: true,
      twoFactorType: { email: 'EMAIL', totp: 'AUTHENTICATOR', sms: 'SMS' }[mfa],
      user: null,
      ...linked,
    });
  };
  api.post('/api/v1/authenticate', signIn);
  api.post('/api/v2/authenticate', signIn);
  // The client is never left without a token: the old session goes, and a new one for the same
  // device takes its place. Deleting a user ends in the same way.
  const signOut = ({ id, deviceId }: Session) => {
    db.drop('session', id);
    return { accessToken: deviceSession(sandbox, deviceId) };
  };
  api.delete('/api/v1/authenticate', (call) => call.json(signOut(call.var.session)));

  // The authenticator. Its secret is only shown: the code is the same for all.
  const secret = 'JBSWY3DPEHPK3PXP';
  api.get('/api/v1/authenticate', (call) => {
    signedIn(call);
    const dot = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';
    return call.body(Buffer.from(dot, 'base64'), 200, { 'content-type': 'image/png', 'X-Vellarin-TFASecret': secret });
  });
  // One path, three methods, and the same code check before each. POST only tries the code and
  // stores nothing, PUT switches to the authenticator, and DELETE goes back to codes by mail, not
  // to no factor at all.
  for (const [method, mfa] of [
    ['POST', undefined],
    ['PUT', 'totp'],
    ['DELETE', 'email'],
  ] as const)
    api.on(method, '/api/v1/authenticate/tfa/authenticator', async (call) => {
      const user = signedIn(call);
      if ((await fields(call)).tfa !== authenticatorCode) refuse(400, 'Invalid code');
      const changed = mfa ? save({ ...user, mfa }) : user;
      return call.json({ user: userRecord(sandbox, changed) }, 200, { 'X-Vellarin-TFASecret': secret });
    });

  api.get('/api/v1/users/self', (call) => call.json({ user: userRecord(sandbox, signedIn(call)) }));
  api.patch('/api/v1/users/self', async (call) => {
    const user = signedIn(call);
    const { deeplink, username, displayName, email, password } = await fields(call);
    const taken = username && userByEmail(sandbox, username);
    // Finding oneself is no clash, so a form may send the unchanged name along.
    if (taken && taken.id !== user.id) refuse(400, 'Username has been taken');
    if (email) {
      const other = userByEmail(sandbox, email);
      if (other && other.id !== user.id) refuse(400, 'Account already exists');
      confirmEmail(sandbox, user, deeplink, email);
    }
    // The new email is missing here on purpose of the link above: it is stored when confirmed. An
    // empty username or password leaves the old one, but an empty displayName is stored, since
    // only undefined means not given.
    const changed = save({
      ...user,
      ...(username && { username }),
      ...(displayName !== undefined && { displayName }),
      ...(password && { password: hidden(password) }),
    });
    return call.json({ user: userRecord(sandbox, changed) });
  });
  // Other sessions of this user may remain, but signedIn no longer finds a user for them and
  // answers 401.
  api.delete('/api/v1/users/self', (call) => {
    const user = signedIn(call);
    db.drop('user', user.id);
    db.drop('account', user.id);
    return call.json(signOut(call.var.session));
  });
  api.patch('/api/v1/users/self/settings', async (call) => {
    const user = signedIn(call);
    const { key = '', value = '' } = await fields(call);
    return call.json({ user: userRecord(sandbox, save({ ...user, settings: { ...user.settings, [key]: value } })) });
  });
  api.post('/api/v1/users/self/confirm-email', async (call) => {
    confirmEmail(sandbox, signedIn(call), (await fields(call)).deeplink);
    return call.json({});
  });
  // A link works once. One with another purpose is refused and stays, so a token for confirming an
  // address cannot set a password.
  const spend = (id: string | undefined, purpose: 'confirm-email' | 'reset-password') => {
    const link = db.get('link', id);
    const user = db.get('user', link?.userId);
    if (!link || !user || link.purpose !== purpose) return refuse(400, 'Invalid or expired token');
    db.drop('link', link.id);
    return { user, link };
  };
  api.put('/api/v1/users/self/confirm-email', async (call) => {
    // Needs no sign-in: the link itself names the user, so it can be opened on another device.
    const { user, link } = spend((await fields(call)).token, 'confirm-email');
    const changed = save({ ...user, email: link.email ?? user.email, emailConfirmed: true, temporary: undefined });
    return call.json({ user: userRecord(sandbox, changed) });
  });
  api.put('/api/v1/users/self/password', async (call) => {
    const user = signedIn(call);
    const { oldPassword, newPassword = '' } = await fields(call);
    if (!matches(oldPassword, user.password)) refuse(400, 'Incorrect password');
    if (newPassword.length < 8) refuse(400, 'Password is too short');
    return call.json({ user: userRecord(sandbox, save({ ...user, password: hidden(newPassword) })) });
  });
  api.post('/api/v1/users/self/forgot-password', async (call) => {
    const { login, deepLink, reCaptchaResponse } = await fields(call);
    checkTrackerCaptcha(sandbox, reCaptchaResponse);
    const user = userByEmail(sandbox, login);
    // Nobody learns here who has an account. Whoever signs in on the exchange gets its mail instead.
    if (user && !user.home) {
      const linkCode = newId();
      db.put('link', user.id, { id: linkCode, userId: user.id, purpose: 'reset-password' });
      send(sandbox, user.email, 'Reset your password', {
        link: deepLink || `${sandbox.url}/www/user/password-reset?token=@code@&vl=true`,
        code: linkCode,
      });
    }
    return call.json({});
  });
  api.put('/api/v1/users/self/reset-password', async (call) => {
    const { token, password = '' } = await fields(call);
    // Checked before the link is spent, so that a password that is too short does not cost the
    // user the link.
    if (password.length < 8) refuse(400, 'Password is too short');
    const { user } = spend(token, 'reset-password');
    save({ ...user, password: hidden(password) });
    return call.json({});
  });

  api.post('/api/v1/balance/users', async (call) => {
    const user = signedIn(call);
    const { region } = await fields(call);
    if (!regions.has(region)) refuse(400, 'No such region');
    const token = openAccount(sandbox, user, region as Region, call.var.session.deviceId);
    return call.json({ user: { ...userRecord(sandbox, user), tovraToken: token } });
  });
  api.post('/api/v1/balance/refresh-token', (call) => {
    const user = signedIn(call);
    // The region is the one stored with the account. Without an account there is nothing to
    // refresh, hence the refusal.
    const account = db.get('account', user.id) ?? refuse(400, 'Trading is not enabled');
    const token = openAccount(sandbox, user, account.region, call.var.session.deviceId);
    return call.json({ user: { ...userRecord(sandbox, user), tovraToken: token } });
  });
  api.post('/api/v1/balance/mfa', async (call) => {
    const { deeplink, purpose } = await fields(call);
    const { id: userId, email: to } = signedIn(call);
    // The purpose from the request appears in the subject alone; the code itself is stored for
    // 'confirm', as at sign-in.
    sendCode(sandbox, { to, purpose: 'confirm', userId }, `Your code for ${purpose}`, { link: deeplink });
    return call.json({});
  });

  // Worked out once, when the routes are set up: 90 days, or 7,776,000,000 ms, before that moment.
  // Later answers therefore repeat the same date.
  const published = utc(now() - 90 * 24 * hour);
  const terms = (user: User) => ({ datePublished: published, dateAccepted: user.settings.termsAccepted });
  api.get('/api/v1/trading/terms-conditions/latest', (call) => call.json(terms(signedIn(call))));
  api.post('/api/v1/trading/terms-conditions', (call) => {
    const dateAccepted = utc(now());
    // Whoever opens the app for the first time accepts them before there is an account.
    if (!call.var.session.userId) return call.json({ datePublished: published, dateAccepted });
    const user = signedIn(call);
    return call.json(terms(save({ ...user, settings: { ...user.settings, termsAccepted: dateAccepted } })));
  });
  api.get('/api/v1/profile', (call) => call.json({ id: call.var.session.profileId }));
}
