import { fields, type Platform, refuse, type Sandbox } from './context.ts';
import { newId } from './db.ts';
import type { Session } from './records.ts';

/** Begins a session and gives its token. */
export function openSession({ db, now, tokens }: Sandbox, given: Omit<Session, 'id' | 'since'>): string {
  const session = db.put('session', given.deviceId, { id: newId(), since: now(), ...given });
  return tokens.sign({
    jti: session.id,
    sub: given.userId ?? given.deviceId,
    roles: given.roles,
    iat: Math.floor(now() / 1000),
  });
}

export const sessionOf = ({ db, tokens }: Sandbox, token: string | undefined) =>
  db.get('session', tokens.read(token)?.jti as string | undefined);

export function accounts(api: Platform, sandbox: Sandbox) {
  const { db } = sandbox;

  api.put('/api/v1/device', async (call) => {
    const { token, platform = '', model = '' } = await fields(call);
    if (!token) refuse(400, 'token is missing');
    const device =
      db.get('device', token) ?? db.put('device', '', { id: token as string, profileId: newId(), platform, model });
    // A token that is still good goes on: registering is no sign-out.
    const { session } = call.var;
    if (session?.deviceId === device.id) return call.json({ accessToken: call.req.header('x-vellarin-accesstoken') });
    return call.json({
      accessToken: openSession(sandbox, { deviceId: device.id, profileId: device.profileId, roles: ['DEVICE'] }),
    });
  });
}
