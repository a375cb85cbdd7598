import { fields, type Platform, refuse, type Sandbox } from './context.ts';

/** Who waits for trading in the app, by profile. */
export function waitlist(api: Platform, { db }: Sandbox) {
  const path = '/api/v1/balance/waitlist';
  const keyOf = (profileId: string) => `waitlist ${profileId}`;
  api.put(path, async (call) => {
    const { profileId } = call.var.session;
    const { email = '' } = await fields(call);
    if (!/\S@\S+\.\S/.test(email)) refuse(400, 'Invalid email');
    const balanceWaitlistUser = { email, profileId, referrerId: `waiting-${profileId}` };
    db.put('meta', '', { id: keyOf(profileId), value: JSON.stringify(balanceWaitlistUser) });
    return call.json({ balanceWaitlistUser });
  });
  api.get(path, (call) => {
    const kept = db.get('meta', keyOf(call.var.session.profileId))?.value || refuse(404, 'Not found');
    return call.json({ balanceWaitlistUser: JSON.parse(kept) });
  });
  api.delete(path, (call) => {
    db.put('meta', '', { id: keyOf(call.var.session.profileId), value: '' });
    return call.json({});
  });
}
