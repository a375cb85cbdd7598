import type { Matter, Sandbox } from '../context.ts';
import { refuse } from '../context.ts';
import { readCode } from '../mail.ts';
import type { Account } from '../records.ts';
import { change, changeUser, type Exchange, kept, ok, text } from './api.ts';

const stocks = '/api/kyc/dag';
const needed = '/api/kyc/check_need_kyc';
const answerTime = 5000;

/**
 * Phone numbers, tax numbers, and the partner that provides stocks in Europe. What people apply with stands in
 * `applications.ts`, the vendors in `identityVendors.ts`.
 */
export function kyc(api: Exchange, sandbox: Sandbox) {
  const { signedIn, region } = api;
  const { db, now } = sandbox;
  const { keep } = kept(api, sandbox, {
    '/api/kyc/docs': { idDocFront: false, idDocBack: false, idSelfie: false, proofOfAddress: false },
    '/api/kyc/phone': { fullPhone: '', phoneCountry: 'DE' },
    [needed]: { need: [] },
    [stocks]: 'notStarted',
  });

  signedIn.post('/api/kyc/validate_phone_number', (call) => {
    const { phoneNumber, smsCode, country } = call.var.body;
    // The application repeats the code, and takes it.
    readCode(sandbox, smsCode, 'phone', String(phoneNumber));
    keep(call, '/api/kyc/phone', { fullPhone: phoneNumber, phoneCountry: country });
    return changeUser(sandbox, call, { verifiedPhone: true });
  });

  signedIn.post('/api/kyc/level_1_add_tin', (call) => {
    const number = text(call.var.body.socialSecurityNumber);
    if (!/^\d{3}-\d{2}-\d{4}$/.test(number) || number.startsWith('000'))
      refuse(422, 'Nobody has this Social Security Number');
    keep(call, needed, { need: [] });
    return changeUser(sandbox, call, { needsValidTin: false });
  });

  // The partner answers by itself a little later, or as the back office says. `stockPartner: 'silent'` keeps it waiting.
  signedIn.post(stocks, (call) => {
    const { data } = call.var.account;
    const stocksDue = data.stockPartner === 'silent' ? undefined : now() + answerTime;
    change(sandbox, call, { data: { ...data, [stocks]: 'pending', stocksDue } });
    return ok(call);
  });
  signedIn.post(`${stocks}/questionnaire`, (call) => {
    // Whoever missed the answer sends it again.
    const isAccepted = String(call.var.account.data[stocks]).startsWith('accepted');
    if (!isAccepted) refuse(400, 'The partner has not accepted this account');
    keep(call, stocks, 'acceptedAndPassedQuestionnaire');
    return ok(call);
  });
  const waiting = () => db.all('account').filter((one) => one.region === region && one.data[stocks] === 'pending');
  const answer = (account: Account, status: string) =>
    db.put('account', '', { ...account, data: { ...account.data, [stocks]: status } });
  sandbox.chores.set(`stock partner ${region}`, () => {
    for (const one of waiting()) if (Number(one.data.stocksDue ?? Infinity) <= now()) answer(one, 'accepted');
  });
  sandbox.office.set(`Stock partner ${region}`, () =>
    waiting().map(
      (one): Matter => ({
        id: one.id,
        accountId: one.id,
        text: 'wants to trade stocks',
        actions: { Accept: () => answer(one, 'accepted'), Refuse: () => answer(one, 'rejected') },
      }),
    ),
  );
}
