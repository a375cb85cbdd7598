import type { Sandbox } from '../context.ts';
import { readCode } from '../mail.ts';
import { changeUser, type Exchange, kept, ok } from './api.ts';

/** Identity checks: applications, documents, phone numbers, and the vendors behind them. */
export function kyc(api: Exchange, sandbox: Sandbox) {
  const { signedIn, region } = api;
  const american = region === 'TOVRA_US';
  const { keep } = kept(api, sandbox, {
    '/api/kyc/stripe_verification_status': 'not_started',
    '/api/kyc/docs': { idDocFront: false, idDocBack: false, idSelfie: false, proofOfAddress: false },
    '/api/kyc/fields': {
      jurisdiction: american ? 'USA' : 'DEU',
      dateOfBirthYear: 1990,
      verifiedPhoneNumberCountry: american ? 'US' : 'DE',
    },
    '/api/kyc/phone': { fullPhone: '', phoneCountry: 'DE' },
    '/api/kyc/check_need_kyc': { need: [] },
    '/api/kyc/japan_kyc_data': { eKycStatus: 'complete' },
    '/api/kyc/dag': 'notStarted',
  });

  signedIn.get('/api/kyc/jumio', (call) => ok(call, { status: 'pending', url: `${sandbox.url}/media/page/identity` }));
  signedIn.get('/api/kyc/create_stripe_session', (call) => {
    const url = `${sandbox.url}/media/page/identity`;
    return ok(call, { url, return_url: `${url}/done`, last_error: null, status: 'requires_input' });
  });
  signedIn.post('/api/kyc/validate_phone_number', (call) => {
    const { phoneNumber, smsCode, country } = call.var.body;
    // The application repeats the code, and takes it.
    readCode(sandbox, smsCode, 'phone', String(phoneNumber));
    keep(call, '/api/kyc/phone', { fullPhone: phoneNumber, phoneCountry: country });
    return ok(call);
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
