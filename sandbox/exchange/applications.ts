/*
 * Registers the routes through which a signed-in account proves who it is, and settles the
 * applications that follow. Handlers refuse what is incomplete, then readPerson takes the texted
 * code and builds the changes, and answer stores them and returns the user. A reviewDue time in
 * the account's data marks an application as waiting: a chore approves it once that time has come,
 * unless the office decides earlier, and both go through decide. The name and address that an
 * applicant sends go to the personal map, while the account keeps the country and the year of
 * birth.
 */
import { type Matter, refuse, type Sandbox } from '../context.ts';
import { takeCode } from '../mail.ts';
import type { Account } from '../records.ts';
import { exchangeToken, exchangeUser } from '../sessions.ts';
import { change, type Exchange, type Here, ok, text } from './api.ts';

/**
 * The member states of the European Union by three-letter code, so a country has to be sent in
 * that form: 'DEU' is found, 'DE' is not.
 */
const european = new Set(
  'AUT BEL BGR HRV CYP CZE DNK EST FIN FRA DEU GRC HUN IRL ITA LVA LTU LUX MLT NLD POL PRT ROU SVK SVN ESP SWE'.split(
    ' ',
  ),
);
/**
 * Milliseconds from an application until the chore may approve it.
 */
const reviewTime = 10_000;

type Fields = Record<string, unknown>;
const path = '/api/kyc/fields';

/** Applications for a verified identity. What is too personal for a file on somebody's disk stays in memory. */
export function applications({ signedIn, region }: Exchange, sandbox: Sandbox) {
  const { db, now } = sandbox;
  const american = region === 'TOVRA_US';
  // Keyed by account id and gone when the process ends; from then on the GET below has just what
  // account.data holds.
  const personal = new Map<string, Fields>();

  const levelOf = ({ user }: Account) => Number(user.kycLevel ?? 0);
  /** Somebody of whom nothing else is said, and who is verified, has told all this long ago. */
  const toldBefore = (account: Account): Fields => {
    // Level 0 has told nothing yet, so the form starts empty instead of with the made-up person
    // below.
    if (levelOf(account) === 0) return {};
    const [country, city] = american ? ['USA', 'Springfield'] : ['DEU', 'Berlin'];
    return {
      jurisdiction: country,
      dateOfBirthYear: 1990,
      verifiedPhoneNumberCountry: country,
      fullLegalName: `${db.get('user', account.id)?.displayName} Example`,
      parsedAddress: { streetAddress: '1 Main Street', city, stateProvinceRegion: city, postalCode: '10115' },
    };
  };
  signedIn.get(path, (call) => {
    const { account } = call.var;
    // Later spreads win, so what is remembered covers what is stored. The made-up person steps in
    // when nothing at all is stored under this path; it does not fill gaps in a stored record.
    return ok(call, { ...((account.data[path] as Fields) ?? toldBefore(account)), ...personal.get(account.id) });
  });

  /** Photos have to come as files: this is how one that became a text on its way is found. */
  const readPhotos = ({ var: { body } }: Here, ...names: string[]) =>
    names.filter((name) => {
      const photo = body[name];
      // A photo that was not sent is left out without complaint. Callers that require one look for
      // its name in the returned list.
      if (photo === undefined) return false;
      const isPicture = photo instanceof File && photo.name && photo.type.startsWith('image/') && photo.size > 0;
      return isPicture || refuse(400, `${name} is not a picture`);
    });
  const documents = ['idDocFront', 'idDocBack', 'idSelfie', 'proofOfAddress'];
  // The order of the spreads matters: all four start as false, then come the stored flags, then
  // the new ones, so an earlier upload stays true when another follows. The result holds this one
  // path and has to be spread over the account's data.
  const keepDocuments = ({ data }: Account, sent: string[]) => ({
    '/api/kyc/docs': {
      ...Object.fromEntries(documents.map((name) => [name, false])),
      ...(data['/api/kyc/docs'] as Fields),
      ...Object.fromEntries(sent.map((name) => [name, true])),
    },
  });

  /** What an application tells of its applicant, once all else is in order: it takes the texted code. */
  const readPerson = (call: Here): Partial<Account> => {
    const { account, body } = call.var;
    const { phoneNumber, smsCode, dateOfBirth, country, fullLegalName, addressLine1 } = body;
    // Comes before personal is written, so a refused code leaves the remembered name and address
    // as they were.
    if (smsCode) takeCode(sandbox, smsCode, 'phone', text(phoneNumber));
    personal.set(account.id, {
      ...personal.get(account.id),
      ...(fullLegalName ? { fullLegalName } : {}),
      ...(addressLine1
        ? {
            parsedAddress: {
              streetAddress: addressLine1,
              city: body.city,
              stateProvinceRegion: body.stateProvinceRegion,
              postalCode: body.postalCode,
            },
          }
        : {}),
    });
    // What was known before this application; its jurisdiction stands in below when a phone is
    // proven but no country is sent.
    const known = (account.data[path] as Fields) ?? toldBefore(account);
    // Keys that were not sent are left out rather than set to undefined, so they cannot wipe
    // stored values. Of the date of birth just the year is kept: '1990-05-17' becomes 1990.
    return {
      ...(smsCode ? { phone: text(phoneNumber) } : {}),
      ...(body.updateMfa ? { mfa: 'sms' as const } : {}),
      user: {
        ...account.user,
        ...(country ? { jurisdiction: country, appliedJurisdiction: country } : {}),
        ...(smsCode ? { verifiedPhone: true } : {}),
      },
      data: {
        ...account.data,
        [path]: {
          ...known,
          ...(country ? { jurisdiction: country } : {}),
          ...(dateOfBirth ? { dateOfBirthYear: Number(text(dateOfBirth).slice(0, 4)) } : {}),
          ...(smsCode ? { verifiedPhoneNumberCountry: country ?? known.jurisdiction } : {}),
        },
      },
    };
  };

  // The current user fields are spread first, so a caller may name just the ones that change. For
  // data there is no such merging here, which is why callers pass the whole of it.
  const answer = (call: Here, { user, ...changes }: Partial<Account>) =>
    exchangeUser(sandbox, change(sandbox, call, { ...changes, user: { ...call.var.account.user, ...user } }));

  signedIn.post('/api/kyc/level_1', (call) => {
    const { account, body, session } = call.var;
    if (levelOf(account) > 0) refuse(400, 'This account already has Level 1');
    for (const name of ['fullLegalName', 'dateOfBirth', 'addressLine1', 'city', 'stateProvinceRegion', 'country'])
      if (!text(body[name]).trim()) refuse(400, `${name} is missing`);
    const number = text(body.socialSecurityNumber);
    if (number.startsWith('000')) refuse(422, 'Nobody has this Social Security Number');
    // Has to precede readPerson: a bad photo would otherwise be refused after the texted code was
    // already taken.
    const photos = readPhotos(call, 'proofOfAddress');
    const { data, ...told } = readPerson(call);
    const user = answer(call, {
      ...told,
      data: { ...data, ...keepDocuments(account, photos) },
      user: {
        isTovraEu: !american && european.has(text(body.country)),
        ...told.user,
        kycLevel: 1,
        needsKyc2: american ? !number : !!account.user.needsKyc2,
      },
    });
    // Whoever proved a phone has a second factor from now on, and needs a token that says so.
    const isRenewed = !!body.updateMfa && session;
    const token = isRenewed ? exchangeToken(sandbox, call.var.account, { deviceId: session.deviceId, mfa: true }) : '';
    return ok(call, { token, user });
  });

  // Goes together with a reviewDue in the data, which is what puts the account on the waiting
  // list.
  const submitted = { kycApplicationStatus: 'submitted', needsKyc2: false };
  const approved = { kycLevel: 2, kycApplicationStatus: 'not_started', needsKyc2: false };

  signedIn.post('/api/kyc/europe', (call) => {
    const { account, body } = call.var;
    if (levelOf(account) !== 1 || !account.user.isTovraEu) refuse(400, 'This questionnaire is not for this account');
    // Finds the first answer that is empty or false. riskProfile may be either, yet it counts
    // among the 31 keys: 30 good answers without it are refused as well.
    const unanswered = Object.keys(body).find((name) => name !== 'riskProfile' && !body[name]);
    if (unanswered || Object.keys(body).length !== 31) refuse(422, `${unanswered ?? 'An answer'} is missing`);
    return ok(call, answer(call, { data: { ...account.data, reviewDue: now() + reviewTime }, user: submitted }));
  });

  signedIn.post('/api/kyc/level_3', (call) => {
    const { account, body } = call.var;
    const photos = readPhotos(call, ...documents, 'proofOfAddressFront', 'proofOfInvestorFile');
    if (levelOf(account) > 1) refuse(400, 'This account already has Level 2');
    // Level 1 has given a name already. Somebody at level 0 may apply here directly, but then has
    // to send one.
    if (levelOf(account) < 1 && !text(body.fullLegalName).trim()) refuse(400, 'fullLegalName is missing');
    if (!american && !body.sourceOfFunds) refuse(400, 'sourceOfFunds is missing');
    // readPhotos lets an absent file pass, so the one that is required for this status is demanded
    // here.
    if (account.user.hkStatus === 'unknown' && !photos.includes('proofOfInvestorFile'))
      refuse(422, 'A proof of professional investor is missing');
    // All refusals of this handler stand above, because this call uses up the code and remembers
    // the person.
    const { data, ...told } = readPerson(call);
    const kept = { ...data, ...keepDocuments(account, photos) };
    // With a tax number nobody has to look at it.
    if (american && body.socialSecurityNumber)
      return ok(call, answer(call, { ...told, data: kept, user: { ...told.user, ...approved } }));
    return ok(
      call,
      answer(call, {
        ...told,
        data: { ...kept, reviewDue: now() + reviewTime },
        user: { ...told.user, ...submitted },
      }),
    );
  });

  signedIn.post('/api/kyc/docs', (call) => {
    const { account } = call.var;
    // Just the flags change: an upload neither starts a review nor moves the time of one that is
    // waiting.
    change(sandbox, call, { data: { ...account.data, ...keepDocuments(account, readPhotos(call, ...documents)) } });
    return ok(call);
  });

  /** What the app found missing. The phone has to be proven before: its code has its turn here. */
  signedIn.post('/api/users/additional_kyc_info', (call) => {
    const { account, body } = call.var;
    const phone = body.phoneInfo as Fields | undefined;
    const address = body.addressInfo as Fields | undefined;
    const proven = (account.data['/api/kyc/phone'] as Fields | undefined)?.fullPhone;
    // An account that has proven no phone has undefined here, which differs from the number sent
    // and is refused too.
    if (phone && proven !== phone.phoneNumber) refuse(400, 'This phone number is not verified');
    if (phone) takeCode(sandbox, phone.smsCode, 'phone', text(phone.phoneNumber));
    if (address) {
      const { address: streetAddress, city, stateProvinceRegion, postalCode } = address;
      const parsedAddress = { streetAddress, city, stateProvinceRegion, postalCode };
      personal.set(account.id, { ...personal.get(account.id), parsedAddress });
    }
    const known = {
      ...((account.data[path] as Fields) ?? toldBefore(account)),
      ...(phone && { verifiedPhoneNumberCountry: phone.country }),
      ...(body.dateOfBirth ? { dateOfBirthYear: Number(text(body.dateOfBirth).slice(0, 4)) } : {}),
    };
    const { argentinianCuitCuil: cuitCuil, argentinianCbuCvu: cbuCvu } = body;
    // Separators do not count: '20-12345678-9' leaves 20123456789, which has the 11 digits asked
    // for.
    const hasDigits = (number: unknown, count: number) => text(number).replace(/\D/g, '').length === count;
    if (cuitCuil && !hasDigits(cuitCuil, 11)) refuse(400, 'Invalid CUIT/CUIL');
    if (cbuCvu && !hasDigits(cbuCvu, 22)) refuse(400, 'Invalid CBU/CVU');
    // Stored as they were sent, separators included, under the paths of their own routes.
    // Withdrawals of pesos read the CBU/CVU from there.
    const numbers = {
      ...(cuitCuil ? { '/api/wallet/argentinian_cuit_cuil': { cuitCuil } } : {}),
      ...(cbuCvu ? { '/api/wallet/argentinian_cbu_cvu': { cbuCvu } } : {}),
    };
    change(sandbox, call, { data: { ...account.data, ...numbers, [path]: known } });
    return ok(call);
  });

  // The presence of reviewDue is the whole waiting list; its value matters to the chore alone.
  const waiting = () => db.all('account').filter((one) => one.region === region && one.data.reviewDue !== undefined);
  // Taking reviewDue out of the data ends the waiting, so a rejected application is not approved
  // later by the chore.
  const decide = ({ data: { reviewDue: _, ...data }, ...account }: Account, user: Fields) =>
    db.put('account', '', { ...account, data, user: { ...account.user, ...user } });
  sandbox.chores.set(`identity checks ${region}`, () => {
    // With a reviewTime of 10,000, an application made at 50,000 is approved by the first run at
    // 60,000 or later.
    for (const one of waiting()) if (Number(one.data.reviewDue) <= now()) decide(one, approved);
  });
  sandbox.office.set(`Identity checks ${region}`, () =>
    waiting().map(
      (one): Matter => ({
        id: one.id,
        accountId: one.id,
        text: 'application for level 2',
        actions: {
          Approve: () => decide(one, approved),
          Reject: () => decide(one, { kycApplicationStatus: 'rejected' }),
          'Ask for more': () => decide(one, { kycApplicationStatus: 'action_needed' }),
        },
      }),
    ),
  );
}
