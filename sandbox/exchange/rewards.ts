/*
 * Lets accounts earn points and trade them for coins, and manages referral codes and the interest
 * setting. Points are an ordinary balance in the ledger under their own coin name, so what a
 * referral pays in is what the reward route spends. Small values such as custom codes and settings
 * are read and kept by route path instead.
 */
import { refuse, type Sandbox } from '../context.ts';
import { newId } from '../db.ts';
import { balanceOf, enter } from '../ledger.ts';
import { changeUser, type Exchange, kept, ok, text } from './api.ts';
import { worthOf } from './coins.ts';
import { redeemPromos } from './promos.ts';
import { CUSTOM_CODES, type CustomCode, findReferrer, reward } from './referrals.ts';

const points = 'VL_POINT';

/** A level without a multiplier pays coins for some dollars, one with it so many of them. */
const levels = [
  { tier: 1, threshold: 100, rewards: [{ coin: 'BTC' }] },
  { tier: 2, threshold: 250, rewards: [{ coin: 'DOGE' }], multiplier: 3 },
  { tier: 3, threshold: 500, rewards: [{ coin: 'ETH' }, { coin: 'SOL' }, { coin: 'DOGE' }] },
];

/** Points and their levels, earning, referrals and promotions. */
export function rewards(api: Exchange, sandbox: Sandbox) {
  const { everyone, signedIn } = api;
  const { read, keep } = kept(api, sandbox, {
    '/api/user/can_change_referrer': true,
    [CUSTOM_CODES]: [],
    '/api/vellarin/interest/settings': { enabled: false },
    '/api/vellarin/interest/payments/total': [],
  });

  signedIn.get('/api/vellarin/points', (call) => ok(call, balanceOf(sandbox, call.var.account.id, points)));
  signedIn.post('/api/vellarin/rewards', (call) => {
    const { id } = call.var.account;
    const level = levels.find(({ tier }) => tier === call.var.body.tier) ?? refuse(400, 'No such reward');
    const held = balanceOf(sandbox, id, points);
    if (held < level.threshold) refuse(400, 'Not enough points');
    // The remainder of the points held picks the coin: 740 points at tier 3 give 740 % 3 = 2,
    // which is DOGE. This needs a whole number of points.
    const { coin } = level.rewards[held % level.rewards.length] as { coin: string };
    // Without a multiplier the coins are worth a fiftieth of the threshold: 500 points pay 10, or
    // 50 coins at a worth of 0.2 each. Tier 2 pays 3 DOGE at any rate.
    const size = level.multiplier ?? Number((level.threshold / 50 / worthOf(sandbox, coin)).toPrecision(4));
    enter(sandbox, id, {
      type: 'convert',
      data: {
        baseCurrency: points,
        quoteCurrency: coin,
        side: 'sell',
        size: level.threshold,
        price: size / level.threshold,
      },
      moves: { [points]: -level.threshold, [coin]: size },
    });
    return ok(call, { coin, size, points: held - level.threshold });
  });

  everyone.get('/api/vellarin/point_tiers', (call) => ok(call, levels));
  everyone.get('/api/vellarin/interest/rates', (call) =>
    ok(call, [
      { lowerBound: 0, upperBound: 10_000, rate: 0.08 },
      { lowerBound: 10_000, rate: 0.05 },
    ]),
  );
  signedIn.post('/api/vellarin/interest/settings', (call) => {
    // Only a literal true switches it on; the text "true" does not.
    const setting = { enabled: call.var.body.enabled === true };
    keep(call, '/api/vellarin/interest/settings', setting);
    return ok(call, setting);
  });

  signedIn.post('/api/user/referral_code', (call) => {
    // This comes first because it refuses an unknown code or the caller's own, before anything
    // about the user is changed.
    reward(sandbox, call.var.body.referralCode, call.var.account.id);
    keep(call, '/api/user/can_change_referrer', false);
    return changeUser(sandbox, call, { referred: true });
  });
  // An account can hold several codes, the oldest first.
  signedIn.post(CUSTOM_CODES, (call) => {
    const code = text(call.var.body.code);
    // Takes 4 to 12 letters and digits with at least one letter: "fox7" passes, "1234" and "abc"
    // do not.
    if (!/^(?=.*[a-z])[a-z\d]{4,12}$/i.test(code)) refuse(400, 'Invalid code');
    // The search covers all accounts, the caller's too, and ignores case, so "FOX7" is taken once
    // "fox7" exists.
    if (findReferrer(sandbox, code)) refuse(400, 'Referral code is already taken');
    keep(call, CUSTOM_CODES, [...read<CustomCode[]>(call, CUSTOM_CODES), { id: newId(), code }]);
    return ok(call);
  });
  signedIn.delete(`${CUSTOM_CODES}/:id`, (call) => {
    // An id that matches nothing leaves the list as it was and still succeeds.
    const others = read<CustomCode[]>(call, CUSTOM_CODES).filter(({ id }) => String(id) !== call.req.param('id'));
    keep(call, CUSTOM_CODES, others);
    return ok(call);
  });
  redeemPromos(api, sandbox);
}
