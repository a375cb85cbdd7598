import { CommonActions, StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { flushForm } from '../core/persistedForms/actions.ts';
import { showScreen } from '../core/store/showScreen.tsx';
import { answer, startApp, startWithSandbox } from '../core/store/startApp.ts';
import { getLoginStatus } from '../core/tovraUser/actions.ts';
import type { Changes } from '../core/tovraUser/testing.ts';
import { signIn } from '../shell/development/signIn.ts';
import { provideHostedPages } from '../shell/open/hostedPages.ts';
import { mainNavRef } from '../shell/open/mainNav.ts';
import { bannerEvent, forgetBanner, getBanner } from '../ui/banners/banner.ts';
import { FormProvider } from '../ui/form/FormProvider.tsx';
import { useForm } from '../ui/form/useForm.ts';
import { AddressAutocompletePage } from '../ui/pages/AddressAutocompletePage.tsx';
import type { VendorPageProps } from '../ui/pages/VendorPage.tsx';
import { PortalProvider } from '../ui/utils/Portal.tsx';
import { MissingDocsStack } from './docs/MissingDocsStack.tsx';
import { answeredEUKycForm } from './eu/testing.ts';
import { Modal_IntlKycStack } from './intl/IntlKycStack.tsx';
import { forgetScript, handOverScript } from './jp/scripts.ts';
import { AccountLimitsScreen } from './limits/AccountLimitsScreen.tsx';
import { TINEntryStack } from './limits/TINEntryStack.tsx';
import { EquitiesQuestionnaireStack } from './stocks/EquitiesQuestionnaireStack.tsx';
import { EuropeanStockFlowStack } from './stocks/EuropeanStockFlowStack.tsx';
import { Modal_KycStack } from './us/KycStack.tsx';
import { JumioKycPage } from './vendors/JumioKycPage.tsx';
import { StripeKycPage } from './vendors/StripeKycPage.tsx';

const environment = vi.hoisted(() => ({ placesKey: 'key', placesUrl: 'https://places.test', stripeIdentityUrl: '' }));
vi.mock('../core/environment.ts', async (load) => {
  const { environment: real } = await load<{ environment: object }>();
  return { environment: { ...real, ...environment } };
});

/** The vendor's page that is open, by its properties. */
let vendor: VendorPageProps<unknown> | undefined;
vi.mock('../ui/pages/VendorPage.tsx', async () => {
  const { useEffect } = await import('react');
  return {
    VendorPage: (props: VendorPageProps<unknown>) => {
      useEffect(() => {
        vendor = props;
        return () => {
          vendor = undefined;
        };
      });
      return null;
    },
  };
});
const leadTo = (address: string) => act(async () => vendor?.onEnd?.(vendor.findEnd?.(address)));

const Nothing = () => null;
const buttons = (name: string) => [
  ...screen.queryAllByRole('button', { name }),
  ...screen.queryAllByRole('link', { name }),
];
const press = async (name: string, times = 1) => {
  const found = await vi.waitFor(() => buttons(name).at(-1) ?? Promise.reject(name));
  await act(async () => {
    for (let tap = 0; tap < times; tap++) fireEvent.click(found);
  });
};
const fill = (label: string, value: string) =>
  fireEvent.change(screen.getAllByLabelText(label).at(-1) as HTMLElement, { target: { value } });
const isAt = (name: string) => vi.waitFor(() => expect(mainNavRef.getCurrentRoute()?.name).toBe(name));
const sees = (text: string | RegExp) => vi.waitFor(() => expect(screen.queryAllByText(text).length).toBeGreaterThan(0));

/** The app with a made-up exchange: answers by the end of the path, each given once, the last one for good. */
async function open(page: ComponentType, answers: Record<string, (() => Promise<Response> | Response)[]>) {
  const asked: string[] = [];
  const app = startApp(async (address) => {
    const path = new URL(address).pathname.split('/').at(-1) ?? '';
    asked.push(path);
    const [next = () => answer({ result: null }), ...rest] = answers[path] ?? [];
    if (rest.length) answers[path] = rest;
    return next();
  });
  await showScreen(app, 'Page', { Page: inPortal(page) });
  return { ...app, countOf: (path: string) => asked.filter((one) => one === path).length };
}
const lost = () => Promise.reject(new Error('Network request failed'));
const says = (result: unknown) => () => answer({ result });

const upload = vi.fn<() => Promise<boolean>>();
beforeEach(() => {
  upload.mockReset();
});

test('after a lost session the button begins anew, and a refused upload alone is repeated', async () => {
  const session = says({ url: 'https://verify.test/1', return_url: 'https://back.test/', status: 'requires_input' });
  upload.mockResolvedValueOnce(false).mockResolvedValue(true);
  const { countOf } = await open(() => <StripeKycPage uploadAndNav={upload} uploading={false} />, {
    create_stripe_session: [lost, session],
    stripe_verification_status: [says('in_progress'), says('success')],
  });
  await press('Ok');
  await press('Verify Identity', 2);
  await vi.waitFor(() => expect(vendor?.url).toBe('https://verify.test/1'));
  await leadTo('https://back.test/?left');
  // Any sooner, and the press would count as an echo of the first.
  await new Promise((resolve) => setTimeout(resolve, 300));
  await press('Verify Identity');
  await vi.waitFor(() => expect(vendor).toBeTruthy());
  // Its last page and the exchange both say yes.
  await leadTo('https://verify.test/success');
  await press('Retry', 3);
  await vi.waitFor(() => expect(buttons('Retry')).toEqual([]));
  expect(upload).toHaveBeenCalledTimes(2);
  expect([countOf('create_stripe_session'), vendor]).toEqual([2, undefined]);
});

test('a check without a page is done already, and still leads on once the exchange agrees', async () => {
  upload.mockResolvedValue(true);
  await open(() => <StripeKycPage uploadAndNav={upload} uploading={false} />, {
    create_stripe_session: [says({ status: 'processing' })],
    stripe_verification_status: [says('in_progress'), says('success')],
  });
  await press('Verify Identity');
  await sees('Already Completed');
  await vi.waitFor(() => expect(upload).toHaveBeenCalledTimes(1));
});

test('a check that was done already, and has failed since, can be passed anew', async () => {
  upload.mockResolvedValue(true);
  await open(() => <StripeKycPage uploadAndNav={upload} uploading={false} />, {
    create_stripe_session: [says({ status: 'processing' }), says({ status: 'verified' })],
    stripe_verification_status: [says('failure')],
  });
  await press('Verify Identity');
  await sees(/Something went/);
  await press('Ok');
  await press('Verify Identity');
  await vi.waitFor(() => expect(upload).toHaveBeenCalledTimes(1));
});

test('where no documents can be sent by hand, a failed check offers another one', async () => {
  upload.mockResolvedValueOnce(false).mockResolvedValue(true);
  const { countOf } = await open(() => <JumioKycPage onUpload={upload} uploading={false} />, {
    jumio: [says({ status: 'error' }), says({ status: 'success' })],
  });
  await press('Retry');
  await vi.waitFor(() => expect(upload).toHaveBeenCalledTimes(1));
  await press('Next', 2);
  expect([upload.mock.calls.length, countOf('jumio')]).toEqual([2, 2]);
});

const verified = { status: 'verified', url: null };

test('a refused tax number is corrected after the check, which nobody passes twice', async () => {
  const app = await startWithSandbox({ person: 'juno' });
  const { sandbox } = app;
  const session = (data: object) =>
    sandbox.setAccount('juno@example.com', { user: { kycLevel: 1 }, data: { '/api/kyc/create_stripe_session': data } });
  session(verified);
  await app.dispatch(getLoginStatus());
  sandbox.faults.push({ match: 'level_3', kind: 'fail', status: 422, body: 'Unknown number', times: 1 });
  await showScreen(app, 'Flow', { Flow: inPortal(Modal_KycStack) });
  await press("Let's Go");
  await isAt('SocialSecurityNumberForm');
  await vi.waitFor(() => expect(app.getState().tovraUser.userKycFields?.dateOfBirthYear).toBeTruthy());
  fill('9 digits', '123456788');
  await press('Next');
  await press('Verify Identity');
  await press('Ok');
  session({});
  await press('Back');
  await isAt('SocialSecurityNumberForm');
  fill('9 digits', '123456789');
  await press('Next');
  await isAt('Level2SubmittedSuccess');
  expect(sandbox.carriedOut('level_3')).toMatchObject([{ fields: { socialSecurityNumber: '123-45-6789' } }]);
});

test('a European whose answers are refused can still change them after a restart', async () => {
  const app = await startWithSandbox({ person: 'nora' });
  const { sandbox } = app;
  sandbox.setAccount('nora@example.com', {
    user: { kycLevel: 1, isTovraEu: true },
    data: { '/api/kyc/jumio': { status: 'success' } },
  });
  await app.dispatch(getLoginStatus());
  app.dispatch(flushForm('euKyc', answeredEUKycForm));
  sandbox.faults.push({ match: 'europe', kind: 'fail', status: 422, body: 'No such income' });
  await showScreen(app, 'Flow', { Flow: inPortal(Modal_IntlKycStack) });
  await press("Let's Go");
  await isAt('EUIdVerification');
  await press('Ok');
  await press('Back');
  await isAt('Demographics');
});

test('who has left the page is not verified behind their back', async () => {
  let tell = (_: Response) => {};
  await open(() => <JumioKycPage onUpload={upload} uploading={false} />, {
    jumio: [
      () =>
        new Promise((resolve) => {
          tell = resolve;
        }),
    ],
  });
  await act(async () => mainNavRef.goBack());
  await act(async () => tell(answer({ result: { status: 'success' } })));
  expect(upload).not.toHaveBeenCalled();
});

test('who sends documents by hand is verified only after coming back', async () => {
  upload.mockResolvedValue(true);
  const byHand = () => mainNavRef.dispatch(StackActions.push('Home'));
  const { countOf } = await open(() => <JumioKycPage navToManual={byHand} onUpload={upload} uploading={false} />, {
    jumio: [says({ status: 'pending', url: 'https://jumio.test/' }), says({ status: 'success' })],
  });
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await press('Next');
  await press('Skip and upload documents manually');
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(countOf('jumio')).toBe(1);
  await act(async () => mainNavRef.goBack());
  await act(() => vi.advanceTimersByTimeAsync(2000));
  vi.useRealTimers();
  await vi.waitFor(() => expect(upload).toHaveBeenCalledTimes(1));
});

test('only a word that the app knows ends a check, and one that has failed is not being processed', async () => {
  const { countOf } = await open(() => <JumioKycPage navToManual={() => {}} onUpload={upload} uploading={false} />, {
    jumio: [{ status: 'pending', url: 'https://jumio.test/' }, { status: 'in_review' }, { status: 'error' }].map(says),
  });
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await press('Next');
  await act(() => vi.advanceTimersByTimeAsync(2100));
  expect([countOf('jumio'), screen.queryByText(/Something went/)]).toEqual([2, null]);
  await sees('Processing documents');
  await act(() => vi.advanceTimersByTimeAsync(2000));
  vi.useRealTimers();
  await press('Ok');
  expect(screen.queryByText('Processing documents')).toBeNull();
});

test('a server that is down is asked ever more seldom, and as often as before once it answers', async () => {
  const pending = says({ status: 'pending', url: 'https://jumio.test/' });
  const { countOf } = await open(() => <JumioKycPage onUpload={upload} uploading={false} />, {
    jumio: [pending, lost, lost, lost, lost, lost, pending],
  });
  vi.useFakeTimers({ shouldAdvanceTime: true });
  await press('Next');
  await act(() => vi.advanceTimersByTimeAsync(60_000));
  expect(countOf('jumio')).toBe(6);
  await act(() => vi.advanceTimersByTimeAsync(33_000));
  const before = countOf('jumio');
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  expect(countOf('jumio') - before).toBe(5);
  vi.useRealTimers();
});

const form = vi.fn();
function FormSpy() {
  form(useForm()[0]);
  return null;
}

test('the address search follows the newest text and the last row that was tapped', async () => {
  const calls: { path: string; tell: (answer: object, status?: number) => Promise<void> }[] = [];
  vi.stubGlobal(
    'fetch',
    (address: string, { body }: RequestInit) =>
      new Promise<Response>((resolve) => {
        const path = body ? JSON.parse(String(body)).input : new URL(address).pathname.split('/').at(-1);
        calls.push({ path, tell: (json, status) => act(async () => resolve(answer(json, status))) });
      }),
  );
  const tell = (path: string, json: object, status?: number) =>
    calls.find((call) => call.path === path)?.tell(json, status);
  const found = (...names: string[]) => ({
    suggestions: names.map((text) => ({
      placePrediction: { placeId: text, structuredFormat: { mainText: { text } } },
    })),
  });
  const [onNext, onManualEntry] = [vi.fn(), vi.fn()];
  await open(
    () => (
      <FormProvider initialState={{ city: 'Rome' }}>
        <AddressAutocompletePage heading="homeAddress" onNext={onNext} onManualEntry={onManualEntry} />
        <FormSpy />
      </FormProvider>
    ),
    {},
  );
  // Whoever finds nothing, or not yet, can still type the address.
  const byHand = 'Manually enter address instead';
  fill('Search address', 'Fi');
  expect(buttons(byHand)).toHaveLength(1);
  fill('Search address', 'Fifth');
  await tell('Fifth', found('Fifth', 'Sixth'));
  expect(buttons(byHand)).toEqual([]);
  await tell('Fi', found('Fir Lane'));
  expect(buttons('Fir Lane')).toEqual([]);

  await press('Fifth', 2);
  await press('Sixth');
  expect(calls.map(({ path }) => path)).toEqual(['Fi', 'Fifth', 'Fifth', 'Sixth']);
  const town = { addressComponents: [{ longText: 'Boston', shortText: 'Boston', types: ['locality'] }] };
  await calls[2]?.tell(town);
  expect([form.mock.lastCall?.[0].city, onManualEntry.mock.calls.length]).toEqual(['Rome', 0]);
  await calls[3]?.tell({ error: { message: 'Gone' } }, 404);
  expect(getBanner()?.message).toBe('Gone');
  await press('Sixth');
  await calls[4]?.tell(town);
  expect(form.mock.lastCall?.[0]).toMatchObject({ city: 'Boston', addressLine1: '', state: '' });
  expect([onNext.mock.calls.length, onManualEntry.mock.calls.length]).toEqual([0, 1]);
});

test('an outage of the address search is told once, in words that people read', async () => {
  const told: unknown[] = [];
  onTestFinished(bannerEvent.on(({ message }) => told.push(message)));
  const replies = [() => new Response('<html>', { status: 502 }), lost, () => answer({}), lost];
  vi.stubGlobal('fetch', async () => replies.shift()?.());
  await open(() => <AddressAutocompletePage heading="homeAddress" onNext={vi.fn()} onManualEntry={vi.fn()} />, {});
  for (const text of ['a', 'ab', 'abc', 'abcd']) {
    fill('Search address', text);
    await act(async () => void (await new Promise((done) => setTimeout(done, 5))));
  }
  const usual = expect.stringMatching(/^Looks like something went wrong/);
  expect(told).toEqual([usual, usual]);
});

const loseNumber = () => ({ match: 'level_1_add_tin', kind: 'lose', times: 1 }) as const;
const needsNumber = { user: { needsValidTin: true }, data: { '/api/kyc/check_need_kyc': { need: ['ssn'] } } };

test('a tax number without an answer is sent again, a refused one leads to the support', async () => {
  provideHostedPages({ NewSupportTicketStackWithoutDismiss: async () => Nothing } as never);
  const { sandbox } = await startTin();
  sandbox.faults.push(loseNumber(), { match: 'check_need_kyc', kind: 'fail', times: 1 });
  fill('9 digits', '123456789');
  await press('Submit', 2);
  await vi.waitFor(() => expect(sandbox.carriedOut('level_1_add_tin')).toHaveLength(1));
  await vi.waitFor(() => expect(buttons('Submit')).toHaveLength(1));
  await isAt('TINEntry');
  sandbox.setAccount('juno@example.com', needsNumber);
  fill('9 digits', '000456789');
  await press('Submit');
  await isAt('NewSupportTicketStack');
});

test.each([
  ['an accepted tax number', false],
  ['one whose answer was lost', true],
])('%s closes the flow, and nothing else does', async (_, isLost) => {
  const { sandbox } = await startTin();
  if (isLost) sandbox.faults.push(loseNumber());
  expect([...buttons('Close'), ...buttons('Back')]).toEqual([]);
  fill('9 digits', '123456789');
  await press('Submit', 2);
  await isAt('Home');
  expect(sandbox.carriedOut('level_1_add_tin')).toMatchObject([{ fields: { socialSecurityNumber: '123-45-6789' } }]);
});

async function startTin() {
  const app = await startWithSandbox({ person: 'juno' });
  app.sandbox.setAccount('juno@example.com', needsNumber);
  await showScreen(app, 'TINEntryStack', { TINEntryStack: inPortal(TINEntryStack) });
  return app;
}
const inPortal = (Screen: ComponentType) => () => (
  <PortalProvider>
    <Screen />
  </PortalProvider>
);

test('with no document missing, two taps send one empty upload and lead to the stocks', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  const held = { idDocFront: true, idDocBack: true, idSelfie: true, proofOfAddress: true };
  app.sandbox.setAccount('mara@example.com', { data: { '/api/kyc/docs': held } });
  // Until the exchange has told what it holds, everything seems to be missing.
  app.sandbox.faults.push({ match: 'GET /com/api/kyc/docs', kind: 'late', ms: 300 });
  await showScreen(app, 'MissingDocsStack', { MissingDocsStack: inPortal(MissingDocsStack) }, { dagEntry: true });
  await press("Let's Start", 2);
  await isAt('StartCMEquity');
  expect(app.sandbox.carriedOut('POST /com/api/kyc/docs')).toHaveLength(1);
  // What was sent is not behind this page.
  await act(async () => mainNavRef.goBack());
  await isAt('Home');
});

test('whoever opens another page while the exchange is asked for the documents stays there', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  app.sandbox.faults.push({ match: 'GET /com/api/kyc/docs', kind: 'late', ms: 300 });
  await showScreen(app, 'MissingDocsStack', { MissingDocsStack: inPortal(MissingDocsStack), Other: () => null });
  await press("Let's Start");
  await act(async () => mainNavRef.dispatch(CommonActions.navigate('Other')));
  await screen.findByText("Let's Start");
  expect(mainNavRef.getCurrentRoute()?.name).toBe('Other');
});

test('the stock partner has a minute, and "accepted and passed" is no "accepted" there', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  // The application's answer is lost; the partner has it.
  const { countOf } = await open(EuropeanStockFlowStack, {
    dag: [lost, says('pending'), says('acceptedAndPassedQuestionnaire')],
  });
  await act(async () => mainNavRef.dispatch(CommonActions.navigate('Page', { screen: 'StartCMEquity' })));
  await press('Submit', 2);
  await isAt('ProcessingCMEquityInfo');
  for (let read = 0; read < 25; read++) await act(() => vi.advanceTimersByTimeAsync(2500));
  vi.useRealTimers();
  await isAt('ProcessingCMEquityConfirmation');
  await sees('Approval still pending');
  expect(countOf('dag')).toBe(26);
});

test('answers on stocks that arrived without an answer are not asked for again', async () => {
  const { countOf } = await open(EquitiesQuestionnaireStack, {
    questionnaire: [lost],
    dag: [says('accepted'), says('acceptedAndPassedQuestionnaire')],
  });
  await act(async () => mainNavRef.dispatch(CommonActions.navigate('Page', { screen: 'EquitiesQuestionSubmit' })));
  forgetBanner();
  await press('Submit', 2);
  await vi.waitFor(() => expect(getBanner()).toBeTruthy());
  await isAt('EquitiesQuestionSubmit');
  expect(countOf('questionnaire')).toBe(1);
  await press('Submit', 2);
  await isAt('Home');
  expect([countOf('questionnaire'), countOf('dag')]).toEqual([2, 2]);
});

test('the limits hear of the partner as soon as they are looked at', async () => {
  const changes = { firebase: { remoteConfigValues: { dagRequiredStonksEnabled: 'true' } } } as Changes;
  const app = await startWithSandbox({ person: 'mara', changes });
  app.sandbox.setAccount('mara@example.com', { data: { country: 'DE', '/api/kyc/dag': 'pending' } });
  await app.dispatch(getLoginStatus());
  await showScreen(app, 'Account Limits', { 'Account Limits': AccountLimitsScreen });
  await sees('Verifying...');
  await act(async () => mainNavRef.dispatch(StackActions.push('Home')));
  app.sandbox.decide('mara@example.com', 'Accept');
  await act(async () => mainNavRef.goBack());
  await vi.waitFor(() => expect(buttons('Increase limits')).toHaveLength(1));
});

test('nobody is led to an identity check before the exchange has told whether they are verified', async () => {
  const app = await startWithSandbox();
  await app.dispatch(signIn('mara', app.sandbox.codeFor));
  await showScreen(app, 'Account Limits', { 'Account Limits': AccountLimitsScreen });
  await press('Enable', 2);
  await vi.waitFor(() => expect(buttons('Enable')).toEqual([]));
  await isAt('Account Limits');
});

test('missing data is completed with a proven phone, each piece asked for once', async () => {
  provideHostedPages({ DepositStack: async () => Nothing } as never);
  const app = await startWithSandbox({ person: 'nora' });
  const { sandbox } = app;
  // Until the exchange has told what it holds, everything seems to be missing.
  sandbox.faults.push({ match: 'kyc/fields', kind: 'fail', times: 1 });
  const known = { jurisdiction: 'DEU', dateOfBirthYear: 1990, fullLegalName: 'Nora Example' };
  const parsedAddress = { streetAddress: '1 Allee', city: 'Berlin', stateProvinceRegion: 'Berlin', postalCode: '1' };
  sandbox.setAccount('nora@example.com', {
    phone: '',
    user: { kycLevel: 1 },
    data: { '/api/kyc/fields': { ...known, parsedAddress } },
  });
  await app.dispatch(getLoginStatus());
  await showScreen(app, 'Flow', { Flow: inPortal(Modal_IntlKycStack) }, { triggerAdditionalKyc: true });
  expect(buttons('Continue')).toEqual([]);
  await press('Retry');
  await press('Continue', 2);
  await isAt('AdditionalKycPhone');
  fill('Phone number', '30123456');
  // A document would prove no phone, and that is what is missing.
  fill('Country code', '+1');
  await press('Next');
  await sees(/use a phone number from the country you live in/);
  expect(buttons('Upload proof of residence instead')).toEqual([]);
  // Nobody is asked for a code that was never texted.
  await press('Back');
  await isAt('AdditionalKycIntro');
  await press('Continue');
  await isAt('AdditionalKycPhone');
  await press('Next', 2);
  await isAt('AdditionalKycSMS');
  fill('SMS verification code', await sandbox.codeFor('nora@example.com'));
  // The answer is lost, and so is the question after it. The second try comes with a code that has been taken.
  forgetBanner();
  sandbox.faults.push({ match: 'additional_kyc_info', kind: 'lose', times: 1 }, { match: 'fields', kind: 'fail' });
  await press('Submit', 2);
  await vi.waitFor(() => expect(sandbox.carriedOut('additional_kyc_info')).toHaveLength(1));
  await vi.waitFor(() => expect(getBanner()).toBeTruthy());
  sandbox.faults.length = 0;
  await press('Submit');
  await isAt('AdditionalKycComplete');
  expect(sandbox.carriedOut('additional_kyc_info').map(({ fields }) => fields)).toEqual([
    {
      phoneInfo: { country: 'DEU', phoneNumber: '+4930123456', smsCode: expect.any(String), state: null },
      proofOfAddressFile: null,
    },
  ]);
  await press('Finished');
  await isAt('DepositStack');
});

test.each([
  ['the Japanese check', 'JpKycStack', 'JpKycSuccess', 'Continue'],
  ['a refused upload of missing data', 'AdditionalKycStack', 'AdditionalKycFailed', 'Okay'],
])('the end of %s leads back to the tabs that are open', async (_, stack, page, button) => {
  const app = await startWithSandbox({ person: 'nora' });
  await showScreen(app, 'Flow', { Flow: inPortal(Modal_IntlKycStack) });
  await act(async () => mainNavRef.dispatch(CommonActions.navigate(stack, { screen: page })));
  await isAt(page);
  await press(button);
  await isAt('Home');
  expect(mainNavRef.getRootState()?.routes).toHaveLength(1);
});

test('the session of the exchange stays on its site, and leaves it', () => {
  const url = 'https://tovra.test/jp/kyc?lng=ja';
  const session = { deviceId: 'phone', authToken: '"</script>' };
  const run = (script: string, origin: string) => {
    const storage = new Map<string, string>([['deviceId', 'older']]);
    const leave = vi.fn();
    new Function('location', 'localStorage', 'addEventListener', script)(
      { origin },
      { setItem: storage.set.bind(storage), removeItem: storage.delete.bind(storage) },
      leave,
    );
    const held = Object.fromEntries(storage);
    leave.mock.lastCall?.[1]();
    return [held, storage.size];
  };
  expect(run(handOverScript(url, session), 'https://evil.test')).toEqual([{ deviceId: 'older' }, 1]);
  expect(run(handOverScript(url, session), 'https://tovra.test')).toEqual([session, 0]);
  expect(run(forgetScript(url), 'https://tovra.test')).toEqual([{}, 0]);
});
