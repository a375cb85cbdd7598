import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { BackHandler } from 'react-native';
import { expect, test, vi } from 'vitest';
import { flushForm } from '../core/persistedForms/actions.ts';
import { sendTwice } from '../core/store/sendTwice.ts';
import { showScreen } from '../core/store/showScreen.tsx';
import { startWithSandbox } from '../core/store/startApp.ts';
import { getLoginStatus, logoutTovra } from '../core/tovraUser/actions.ts';
import { selectTovraMfa, selectTovraUser } from '../core/tovraUser/selectors.ts';
import { types } from '../core/tovraUser/types.ts';
import { signIn } from '../shell/development/signIn.ts';
import { provideHostedPages } from '../shell/open/hostedPages.ts';
import { mainNavRef } from '../shell/open/mainNav.ts';
import { forgetBanner, getBanner } from '../ui/banners/banner.ts';
import type { FormValues } from '../ui/form/values.ts';
import { PortalProvider } from '../ui/utils/Portal.tsx';
import { IntlKycAddressForm } from './intl/IntlKycAddressForm.tsx';
import { Modal_IntlKycStack } from './intl/IntlKycStack.tsx';
import { IntlKycPhoneNumber, IntlSMSVerification } from './intl/PhonePages.tsx';
import { IntlSelfiePhotoCheck } from './intl/PhotoPages.tsx';
import { initialIntlKycForm } from './intl/pages.ts';
import { KycStackFrame } from './KycStackFrame.tsx';
import { KycStackLayout } from './KycStackLayout.tsx';
import { UploadKycLevel2Types } from './types.ts';
import { KycPhoneNumber } from './us/KycPhoneNumber.tsx';
import { SelfiePhotoCheck } from './us/PhotoPages.tsx';
import { createUsKycForm } from './us/pages.ts';
import { SMSVerification } from './us/SMSVerification.tsx';
import { SocialSecurityNumberForm } from './us/SocialSecurityNumberForm.tsx';

const Nothing = () => null;
const Stack = createNativeStackNavigator<Record<string, undefined>>();

/** An identity stack half-way: these are its next pages, and `form` was filled in on those before. */
const flow = (form: FormValues, pages: Record<string, ComponentType>) => () => (
  <PortalProvider>
    <KycStackFrame initialState={form}>
      <Stack.Navigator layout={(props) => <KycStackLayout {...props} />} screenOptions={{ headerShown: false }}>
        {Object.entries(pages).map(([name, component]) => (
          <Stack.Screen key={name} name={name} component={component} />
        ))}
      </Stack.Navigator>
    </KycStackFrame>
  </PortalProvider>
);

const ada = {
  firstName: 'Ada',
  lastName: 'Byron',
  dateOfBirth: new Date(1990, 2, 5),
  addressLine1: '5 Main St',
  city: 'Boston',
  postalCode: '02101',
};
const American = flow(
  { ...createUsKycForm(0), ...ada, state: 'MA' },
  { KycPhoneNumber, SMSVerification, SocialSecurityNumberForm, StripeCheck: Nothing, DepositStack: Nothing },
);
const German = flow(
  { ...initialIntlKycForm, ...ada, countryCode: 'DEU', provinceOrRegion: 'Berlin' },
  { IntlKycPhoneNumber, IntlSMSVerification, IntlSourceOfFunds: Nothing, EUKycStack: Nothing, DepositStack: Nothing },
);

const International = () => (
  <PortalProvider>
    <Modal_IntlKycStack />
  </PortalProvider>
);

/** Of the questionnaire, up to the first question that one tap answers. */
const begun = {
  placeOfBirth: 'DEU',
  nationality: 'DEU',
  fatcaUSReportablePerson: 'no',
  confirmedWillUpdateFatcaUs: true,
  pepQuestion: 'no',
};

/** Covered pages still hold theirs: the one in front comes last. */
const field = (label: string) => screen.getAllByLabelText(label).at(-1) as HTMLInputElement;
const fill = (label: string, value: string) => fireEvent.change(field(label), { target: { value } });
const press = async (name: string, times = 1) => {
  const found = await vi.waitFor(
    () =>
      [...screen.queryAllByRole('button', { name }), ...screen.queryAllByRole('link', { name })].at(-1) ??
      Promise.reject(name),
  );
  await act(async () => {
    for (let tap = 0; tap < times; tap++) fireEvent.click(found);
  });
};
const page = () => mainNavRef.getCurrentRoute()?.name as string | undefined;
const isAt = (name: string) => vi.waitFor(() => expect(page()).toBe(name));

/** With somebody whose exchange knows nothing of them yet. */
async function open(person: 'juno' | 'nora', Flow: ComponentType, user: object = {}) {
  const app = await startWithSandbox({ person });
  const { sandbox } = app;
  const email = `${person}@example.com`;
  const api = `${person === 'juno' ? '/us' : '/com'}/api/kyc`;
  sandbox.setAccount(email, { phone: '', mfa: null, user: { kycLevel: 0, ...user } });
  await app.dispatch(getLoginStatus());
  await showScreen(app, 'Flow', { Flow });
  return {
    ...app,
    user: () => selectTovraUser(app.getState()),
    applications: (path: string) => sandbox.carriedOut(`POST ${api}/${path}`).map(({ fields }) => fields),
    /** Nor does the exchange tell then what has become of it. */
    loseAnswer: async (path: string) => {
      // What was asked before would take the fault that is meant for the question after it.
      const count = (end: RegExp) => app.actions.filter(({ type }) => end.test(type)).length;
      await vi.waitFor(() => expect(count(/LOGIN_STATUS_(SUCCESS|FAILURE)$/)).toBe(count(/LOGIN_STATUS_REQUEST$/)));
      sandbox.faults.push(
        { match: `POST ${api}/${path}`, kind: 'lose', times: 1 },
        { match: 'login_status', kind: 'fail', times: 1 },
      );
    },
    proveNumber: async (number: string) => {
      fill('Phone number', number);
      await press('Next', 2);
      await vi.waitFor(() => expect(page()).toMatch(/SMSVerification/));
      const typed = field('SMS verification code').value;
      fill('SMS verification code', await sandbox.codeFor(email));
      return typed;
    },
  };
}

test('a refused tax number is mended, and sent once however often it is pressed', async () => {
  const { applications, dispatch, getState, proveNumber, user } = await open('juno', American);
  await proveNumber('6175550100');
  await press('Next', 2);
  await isAt('SocialSecurityNumberForm');
  fill('9 digits', '000456789');
  await press('Submit');
  await press('Ok');
  expect(field('9 digits').value).toBe('000-45-6789');
  fill('9 digits', '123456789');
  await press('Submit', 3);
  await isAt('DepositStack');
  expect(applications('level_1')).toMatchObject([{ socialSecurityNumber: '123-45-6789', updateMfa: 'true' }]);
  expect(user()).toMatchObject({ kycLevel: 1, needsKyc2: false });
  // The phone is a second factor now: without one nobody deposits or sends. The new token says that it was passed.
  await vi.waitFor(() => expect(selectTovraMfa(getState())).toBe('sms'));
  expect((await dispatch(getLoginStatus())).payload).toMatchObject({ result: { loggedIn: true } });
});

test('another number is proven anew, no half number is sent, and a lost answer leads on', async () => {
  const { applications, loseAnswer, proveNumber, user } = await open('juno', American);
  await proveNumber('6175550100');
  await press('Next');
  await isAt('SocialSecurityNumberForm');
  await press('Back');
  await press('Back');
  expect(await proveNumber('6175550199')).toBe('');
  await press('Next');
  await isAt('SocialSecurityNumberForm');
  fill('9 digits', '1234');
  await loseAnswer('level_1');
  await press("I don't have a Social Security Number");
  await press('Ok');
  expect(user()?.kycLevel).toBe(0);
  await press("I don't have a Social Security Number");
  await isAt('StripeCheck');
  await vi.waitFor(() => expect(user()?.kycLevel).toBe(1));
  expect(applications('level_1')).toHaveLength(1);
  expect(applications('level_1')[0]).toMatchObject({ phoneNumber: '+16175550199', updateMfa: 'true' });
  expect(applications('level_1')[0]).not.toHaveProperty('socialSecurityNumber');
});

test.each([
  ['juno', American],
  ['nora', German],
] as const)(
  'a number that %s has typed rightly is not called missing when no message can be sent',
  async (person, Flow) => {
    const { sandbox } = await open(person, Flow);
    sandbox.faults.push({ match: 'sms/setup', kind: 'fail', times: 1 });
    await press('Next');
    expect(screen.queryByRole('alert')).toBeTruthy();
    fill('Phone number', '6175550100');
    await press('Next');
    await vi.waitFor(() => expect(field('Phone number').value).toBe(''));
    expect(screen.queryByRole('alert')).toBeNull();
  },
);

test('whoever cannot prove a phone goes on without its code, and is not refused over it at the end', async () => {
  const Flow = flow(
    { ...createUsKycForm(0), ...ada, state: 'MA' },
    {
      KycPhoneNumber,
      SMSVerification,
      SocialSecurityNumberForm,
      StripeCheck: SelfiePhotoCheck,
      Level2SubmittedSuccess: Nothing,
    },
  );
  const { proveNumber } = await open('juno', Flow);
  await proveNumber('6175550100');
  fill('SMS verification code', '000000');
  await press('Next');
  await press('Having trouble? Skip this step');
  fill('9 digits', '123456789');
  await press('Next');
  await isAt('StripeCheck');
  await press('Submit');
  await isAt('Level2SubmittedSuccess');
});

test.each([
  ['Next', 'StripeCheck'],
  ['Not a US citizen?', 'KycPhoneNumber'],
])(
  'after level 1, "%s" waits for the age and the phone that the exchange knows, and leads to %s',
  async (way, next) => {
    const Flow = flow(createUsKycForm(1), {
      SocialSecurityNumberForm,
      KycPhoneNumber,
      StripeCheck: Nothing,
      UserAttestationForm: Nothing,
    });
    const app = await startWithSandbox({ person: 'juno' });
    app.sandbox.setAccount('juno@example.com', {
      user: { kycLevel: 1, verifiedPhone: true },
      data: { '/api/kyc/fields': { jurisdiction: 'USA', verifiedPhoneNumberCountry: 'DEU', dateOfBirthYear: 1990 } },
    });
    await app.dispatch(getLoginStatus());
    app.sandbox.faults.push({ match: 'kyc/fields', kind: 'late', ms: 300 });
    await showScreen(app, 'Flow', { Flow });
    fill('9 digits', '123456789');
    await vi.waitFor(() => screen.getByRole('button', { name: 'Next' }));
    await press(way);
    await isAt(next);
  },
);

test('whoever skips the code and finds it after all needs no documents', async () => {
  const { proveNumber, sandbox } = await open('juno', American);
  await proveNumber('6175550100');
  fill('SMS verification code', '000000');
  await press('Next');
  await press('Having trouble? Skip this step');
  await isAt('SocialSecurityNumberForm');
  await press('Back');
  fill('SMS verification code', await sandbox.codeFor('juno@example.com'));
  await press('Next');
  await isAt('SocialSecurityNumberForm');
  fill('9 digits', '123456789');
  await press('Submit');
  await isAt('DepositStack');
});

test('abroad, the code that the exchange has taken does not stop the second try', async () => {
  const { applications, loseAnswer, proveNumber, user } = await open('nora', German);
  await proveNumber('1701234567');
  await loseAnswer('level_1');
  await press('Submit', 2);
  await press('Ok');
  await press('Submit');
  await isAt('EUKycStack');
  expect(user()?.kycLevel).toBe(1);
  expect(applications('level_1')).toHaveLength(1);
});

test('an Argentine who writes a mobile number as at home gets the code, and reads which phone it went to', async () => {
  const Argentine = flow(
    { ...initialIntlKycForm, ...ada, countryCode: 'ARG', provinceOrRegion: 'Buenos Aires' },
    { IntlKycPhoneNumber, IntlSMSVerification, DepositStack: Nothing },
  );
  const { applications, proveNumber } = await open('nora', Argentine);
  await proveNumber('011 15-2345-6789');
  screen.getByText(/\+54 91123456789/);
  await press('Submit');
  await isAt('DepositStack');
  expect(applications('level_1')).toMatchObject([{ phoneNumber: '+5491123456789' }]);
});

test('a number that is changed while its code is on the way is not taken for the one that gets it', async () => {
  const { sandbox } = await open('nora', German);
  sandbox.faults.push({ match: 'sms/setup', kind: 'late', ms: 300, times: 1 });
  fill('Phone number', '1701234567');
  await press('Next');
  fill('Country code', '+43');
  fill('Phone number', '6641234567');
  await isAt('IntlSMSVerification');
  screen.getByText(/\+49 1701234567/);
});

test('a number that is corrected before the first one is refused stays', async () => {
  const { actions, sandbox } = await open('nora', German);
  sandbox.faults.push({ match: 'sms/setup', kind: 'fail', times: 1 });
  fill('Phone number', '1701234567');
  await press('Next');
  fill('Phone number', '1701234568');
  await vi.waitFor(() => expect(actions.map(({ type }) => type)).toContain(types.SETUP_SMS_FAILURE));
  await act(async () => undefined);
  expect(field('Phone number').value).toBe('1701234568');
});

test('a late text message takes nothing away from whoever has gone back, and types another number', async () => {
  const German = flow(
    { ...initialIntlKycForm, ...ada, countryCode: 'DEU', provinceOrRegion: 'Berlin' },
    { IntlKycAddressForm, IntlKycPhoneNumber, IntlSMSVerification },
  );
  const { actions, sandbox } = await open('nora', German);
  sandbox.faults.push({ match: 'sms/setup', kind: 'late', ms: 1000, times: 1 });
  await press('Next');
  await isAt('IntlKycPhoneNumber');
  fill('Phone number', '1701234567');
  await press('Next');
  await press('Back');
  await isAt('IntlKycAddressForm');
  await press('Next');
  await isAt('IntlKycPhoneNumber');
  fill('Phone number', '1607654321');
  await vi.waitFor(() => expect(actions.map(({ type }) => type)).toContain(types.SETUP_SMS_SUCCESS));
  await act(async () => undefined);
  expect(field('Phone number').value).toBe('1607654321');
});

test.each([
  ['juno', American, 'DepositStack'],
  ['nora', German, 'EUKycStack'],
] as const)('an application of %s that the network sends twice leads on as one', async (person, Flow, next) => {
  const { proveNumber, ...app } = await open(person, Flow);
  sendTwice(app, '/kyc/level_1');
  await proveNumber(person === 'juno' ? '6175550100' : '1701234567');
  if (person === 'juno') {
    await press('Next');
    await isAt('SocialSecurityNumberForm');
    fill('9 digits', '123456789');
  }
  await press('Submit');
  await isAt(next);
});

const american2 = { ...createUsKycForm(2), socialSecurityNumber: '000-45-6789', signedAttestation: true };
const American2 = flow(american2, { SelfiePhotoCheck, Level2Submitted: Nothing, Level2SubmittedSuccess: Nothing });
const abroad2 = { ...initialIntlKycForm, ...ada, sourceOfFunds: 'MINING', signedAttestation: true };
const Abroad2 = flow(abroad2, { IntlSelfiePhotoCheck, IntlSubmitted: Nothing });

test.each([
  ['juno', American2, { kycLevel: 2 }],
  ['nora', Abroad2, { kycLevel: 2 }],
] as const)('what %s had before makes no success of a refused application', async (person, Flow, user) => {
  const { sandbox } = await open(person, Flow, user);
  sandbox.faults.push({ match: 'level_3', kind: 'fail', status: 422, body: 'Unknown number' });
  await press('Submit');
  await vi.waitFor(() => screen.getByText(/"Unknown number"/));
  expect(page()).toMatch('SelfiePhotoCheck');
});

test('whoever comes after an applicant reads nothing of the application', async () => {
  const { actions, dispatch, sandbox } = await open('nora', Abroad2, { kycLevel: 1 });
  forgetBanner();
  sandbox.faults.push({ match: 'level_3', kind: 'late', ms: 300 });
  await press('Submit');
  await act(async () => dispatch(logoutTovra()));
  const types = () => actions.map(({ type }) => type);
  await vi.waitFor(() => expect(types()).toContain(UploadKycLevel2Types.UPLOAD_KYC_LEVEL2_FAILURE));
  await act(async () => undefined);
  expect(getBanner()).toBeFalsy();
  expect(types().at(-1)).toBe(UploadKycLevel2Types.UPLOAD_KYC_LEVEL2_FAILURE);
});

test('a refused application for level 2 stays, and is sent once at the second try', async () => {
  const Selfie = flow(
    { ...initialIntlKycForm, ...ada, sourceOfFunds: 'MINING', signedAttestation: true },
    { IntlSelfiePhotoCheck, IntlSubmitted: Nothing },
  );
  const { applications, sandbox } = await open('nora', Selfie);
  sandbox.faults.push({ match: 'level_3', kind: 'fail', status: 400, body: 'Too dark', times: 1 });
  await press('Submit', 2);
  await vi.waitFor(() => screen.getByText(/"Too dark"/));
  expect(getBanner()?.message).toMatch('Too dark');
  await press('Ok');
  await press('Submit', 3);
  await isAt('IntlSubmitted');
  expect(applications('level_3')).toHaveLength(1);
});

test.each([
  ['123-45-6789', 'Level2SubmittedSuccess'],
  ['', 'Level2Submitted'],
])('an American with the number "%s" reads what came of it on %s', async (socialSecurityNumber, result) => {
  const form = { ...createUsKycForm(1), socialSecurityNumber, signedAttestation: true };
  const Flow = flow(form, { SelfiePhotoCheck, Level2Submitted: Nothing, Level2SubmittedSuccess: Nothing });
  const { sandbox } = await open('juno', Flow, { kycLevel: 1 });
  // The result does not depend on them.
  sandbox.faults.push({ match: 'kyc/fields', kind: 'hang' });
  await press('Submit', 2);
  await isAt(result);
});

test('an application whose answer was lost is found at the exchange, sooner or later, and not sent twice', async () => {
  const form = { ...createUsKycForm(1), socialSecurityNumber: '123-45-6789', signedAttestation: true };
  const { applications, loseAnswer } = await open(
    'juno',
    flow(form, { SelfiePhotoCheck, Level2SubmittedSuccess: Nothing }),
    { kycLevel: 1 },
  );
  await loseAnswer('level_3');
  await press('Submit', 2);
  await press('Ok');
  expect(page()).toBe('SelfiePhotoCheck');
  // Refused by now: the account has level 2.
  await press('Submit');
  await isAt('Level2SubmittedSuccess');
  expect(applications('level_3')).toHaveLength(1);
});

test("the phone's back button asks before it closes a flow with all that was typed", async () => {
  const pressBack = vi.spyOn(BackHandler, 'addEventListener');
  await open('nora', International);
  await isAt('IntlNameAndDoBForm');
  fill('Legal first name', 'Nora');
  act(() => void pressBack.mock.lastCall?.[1]({} as never));
  await press('No, let’s keep going');
  expect([page(), field('Legal first name').value]).toEqual(['IntlNameAndDoBForm', 'Nora']);
});

test('whoever signs out under an open questionnaire leaves no answer behind', async () => {
  provideHostedPages({ DepositStack: async () => Nothing } as never);
  const { dispatch, getState } = await open('nora', International, { kycLevel: 1, isTovraEu: true });
  dispatch(flushForm('euKyc', begun));
  await press("Let's Go");
  await press('Gift');
  await isAt('SourceOfIncome');
  await act(async () => dispatch(logoutTovra()));
  await vi.waitFor(() => expect(page()).toBe('Home'));
  await new Promise((done) => setTimeout(done, 200));
  expect(getState().persistedForms).toEqual({ euKyc: {} });
});

test('whoever has to sign in again keeps what they typed, and nobody else finds it', async () => {
  const { dispatch, sandbox } = await open('nora', German);
  fill('Phone number', '170');
  const enter = (name: string) =>
    act(async () => {
      await dispatch(signIn(name, sandbox.codeFor));
      await dispatch(getLoginStatus());
    });
  await enter('nora');
  expect([page(), field('Phone number').value]).toEqual(['IntlKycPhoneNumber', '170']);
  await enter('mara');
  await isAt('Home');
});
