import { refuse, type Sandbox } from '../context.ts';
import { newId } from '../db.ts';
import { exchangeUser } from '../sessions.ts';
import { changeUser, type Exchange, kept, ok } from './api.ts';

const promos: Record<string, { promo: object; redeemed: object }> = {
  welcome: { promo: { type: 'crypto', name: 'Welcome' }, redeemed: { coin: 'BTC' } },
  artdrop: { promo: { type: 'nft-drop', name: 'Art drop' }, redeemed: { coin: null } },
};

/** Points and their levels, earning, referrals and promotions. */
export function rewards(api: Exchange, sandbox: Sandbox) {
  const { everyone, signedIn } = api;
  const { db } = sandbox;
  const { read, keep } = kept(api, sandbox, {
    '/api/user/can_change_referrer': true,
    '/api/custom_referral_codes': [],
    '/api/vellarin/points': 0,
    '/api/vellarin/interest/settings': { enabled: false },
    '/api/vellarin/interest/payments/total': [],
    '/api/vellarin/point_tiers': [1, 2, 3].map((tier) => ({
      tier,
      threshold: (tier - 1) * 500,
      rewards: [{ coin: 'BTC' }],
    })),
  });

  everyone.get('/api/vellarin/interest/rates', (call) =>
    ok(call, [
      { lowerBound: 0, upperBound: 10_000, rate: 0.08 },
      { lowerBound: 10_000, rate: 0.05 },
    ]),
  );

  signedIn.post('/api/vellarin/interest/settings', (call) => {
    const setting = { enabled: call.var.body.enabled === true };
    keep(call, '/api/vellarin/interest/settings', setting);
    return ok(call, setting);
  });
  signedIn.post('/api/user/referral_code', (call) => {
    const wanted = String(call.var.body.referralCode);
    const owner = db.all('account').find((one) => exchangeUser(sandbox, one).referralCode === wanted);
    if (!owner || owner.id === call.var.account.id) refuse(400, 'Invalid referral code');
    keep(call, '/api/user/can_change_referrer', false);
    return changeUser(sandbox, call, { referred: true });
  });
  signedIn.post('/api/custom_referral_codes', (call) => {
    keep(call, '/api/custom_referral_codes', [{ id: newId(), code: call.var.body.code }]);
    return ok(call);
  });
  signedIn.delete('/api/custom_referral_codes/:id', (call) => {
    keep(call, '/api/custom_referral_codes', []);
    return ok(call);
  });
  signedIn.post('/api/promos/:code', (call) => {
    const promo = promos[call.req.param('code')] ?? refuse(404, 'Active promotion not found');
    const used = read<string[] | undefined>(call, 'promos') ?? [];
    if (used.includes(call.req.param('code'))) refuse(400, 'Max redeemed for this user');
    keep(call, 'promos', [...used, call.req.param('code')]);
    return ok(call, promo);
  });
}
