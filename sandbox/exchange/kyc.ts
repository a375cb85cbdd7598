import { refuse, type Sandbox } from '../context.ts';
import { readCode } from '../mail.ts';
import { setAccount } from '../people.ts';
import { vendorPage } from '../vendorPage.ts';
import { changeUser, type Exchange, kept, ok } from './api.ts';

/** Identity checks: phone numbers, documents, stocks, and the vendors. What people apply with stands in `applications.ts`. */
export function kyc(api: Exchange, sandbox: Sandbox) {
  const { signedIn } = api;
  const { db, now } = sandbox;
  const { keep } = kept(api, sandbox, {
    '/api/kyc/docs': { idDocFront: false, idDocBack: false, idSelfie: false, proofOfAddress: false },
    '/api/kyc/phone': { fullPhone: '', phoneCountry: 'DE' },
    '/api/kyc/check_need_kyc': { need: [] },
    '/api/kyc/japan_kyc_data': { eKycStatus: 'complete' },
    '/api/kyc/dag': 'notStarted',
  });

  // The vendor has looked at the pictures half a minute after they came.
  const status = '/api/kyc/stripe_verification_status';
  const done = vendorPage(api, sandbox, '/vendors/identity/success', () => ({ title: 'Thank you', endings: {} }));
  const left = vendorPage(api, sandbox, '/vendors/left', () => ({ title: 'You have left the check', endings: {} }));
  const identity = vendorPage(api, sandbox, '/vendors/identity', (call) => {
    const email = db.get('user', call.req.query('account'))?.email ?? refuse(404, 'This check has ended');
    const end = (result: string) => () => {
      setAccount(sandbox, email, { data: { [status]: result, identityDue: now() + 30_000 } });
      return { goTo: done() };
    };
    return {
      title: 'Identity check',
      text: 'Here somebody would photograph a passport and their face.',
      endings: { Finish: end('in_progress'), 'Give up': () => ({ goTo: left() }), Fail: end('failure') },
    };
  });
  signedIn.get(status, (call) => {
    const { [status]: said = 'not_started', identityDue = 0 } = call.var.account.data;
    return ok(call, said === 'in_progress' && now() >= Number(identityDue) ? 'success' : said);
  });
  signedIn.get('/api/kyc/jumio', (call) =>
    ok(call, { status: 'pending', url: identity({ account: call.var.account.id }) }),
  );
  signedIn.get('/api/kyc/create_stripe_session', (call) => {
    const url = identity({ account: call.var.account.id });
    return ok(call, { url, return_url: left(), last_error: null, status: 'requires_input' });
  });
  signedIn.post('/api/kyc/validate_phone_number', (call) => {
    const { phoneNumber, smsCode, country } = call.var.body;
    // The application repeats the code, and takes it.
    readCode(sandbox, smsCode, 'phone', String(phoneNumber));
    keep(call, '/api/kyc/phone', { fullPhone: phoneNumber, phoneCountry: country });
    return changeUser(sandbox, call, { verifiedPhone: true });
  });
  signedIn.post('/api/users/additional_kyc_info', (call) => ok(call));
  signedIn.post('/api/kyc/level_1_add_tin', (call) => changeUser(sandbox, call, { needsValidTin: false }));
  signedIn.post('/api/kyc/dag', (call) => {
    keep(call, '/api/kyc/dag', 'accepted');
    return ok(call);
  });
  signedIn.post('/api/kyc/dag/questionnaire', (call) => {
    keep(call, '/api/kyc/dag', 'acceptedAndPassedQuestionnaire');
    return ok(call);
  });
}
