import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, onTestFinished, test } from 'vitest';
import { type, until } from '../account/testing.ts';
import { asyncTimeout } from '../core/data.ts';
import { sendTwice } from '../core/store/sendTwice.ts';
import { showScreen } from '../core/store/showScreen.tsx';
import { startWithSandbox } from '../core/store/startApp.ts';
import { getLoginStatus } from '../core/tovraUser/actions.ts';
import { selectTovraUserKycDocStatuses } from '../core/tovraUser/selectors.ts';
import { types } from '../core/tovraUser/types.ts';
import { closeAlert, getAlerts } from '../device/alert.web.ts';
import { signIn } from '../shell/development/signIn.ts';
import { mainNavRef } from '../shell/open/mainNav.ts';
import { bannerEvent, getBanner } from '../ui/banners/banner.ts';
import { PortalProvider } from '../ui/utils/Portal.tsx';
import { useModalState } from '../ui/utils/useModalState.ts';
import { getSwipeStatus } from './actions.ts';
import { VerarovoRirozEdazEvora } from './activation/ActivationStack.tsx';
import { ZodureRerozEduVivuv } from './activation/PinChangeStack.tsx';
import { CardProcessingPrompt } from './CardProcessingPrompt.tsx';
import { RoverIvorazed } from './overview/CardPage.tsx';
import { createSignupForm, findNextStep, type SwipeSignupForm } from './signup/application.ts';
import { Roriv_AvadaZuzov } from './signup/SignupStack.tsx';
import { apply } from './signup/submission.ts';

const approved = { '/api/swipe/status': { submitted: true, approved: true } };
const here = () => mainNavRef.getCurrentRoute()?.name;
const press = (name: string | RegExp, times = 1) =>
  act(async () => {
    const button = screen.getAllByText(name).at(-1) as HTMLElement;
    for (let time = 0; time < times; time++) fireEvent.click(button);
  });
const fill = async (placeholder: string, value: string) => {
  const field = await until(() => screen.getAllByPlaceholderText(placeholder).at(-1) as HTMLElement);
  fireEvent.change(field, { target: { value } });
};
afterEach(() => {
  for (const alert of getAlerts()) closeAlert(alert, undefined);
});

const start = async (data: Record<string, unknown>) => {
  const app = await startWithSandbox({ person: 'juno' });
  app.sandbox.setAccount('juno@example.com', { data });
  return app;
};

test('a card that was active before does not make a wrong CVV right', async () => {
  const app = await start({ ...approved, card: { physical: true } });
  await showScreen(app, 'VerarovoRirozEdazEvora', { VerarovoRirozEdazEvora });
  await fill('CVV', '999');
  await press('Next');
  await fill('Choose PIN', '1234');
  await fill('Confirm PIN', '1234');
  await press('Activate card');
  await until(() => screen.getByText("CVV doesn't match"));
  expect(here()).toBe('ActivateCardPin');
});

test('a card is activated once; a wrong CVV is told, and a lost answer is asked for', async () => {
  const app = await start(approved);
  await showScreen(app, 'VerarovoRirozEdazEvora', { VerarovoRirozEdazEvora });
  await fill('CVV', '999');
  await press('Next');
  const choosePin = async () => {
    await fill('Choose PIN', '1234');
    await fill('Confirm PIN', '1234');
  };
  await until(() => expect(here()).toBe('ActivateCardPin'));
  await choosePin();
  await press('Activate card');
  await until(() => screen.getByText("CVV doesn't match"));
  await press('Ok');
  await act(async () => mainNavRef.goBack());
  await fill('CVV', '123');
  await press('Next');
  await choosePin();
  app.sandbox.faults.push({ match: 'POST /us/api/swipe/activate', kind: 'lose', times: 1 });
  await press('Activate card', 2);
  await until(() => expect(here()).toBe('ActivateCardConfirmation'));
  expect(app.sandbox.carriedOut('POST /us/api/swipe/activate')).toHaveLength(1);
  expect(getAlerts()).toHaveLength(0);
});

test('a PIN whose fate nobody knows is not called wrong', async () => {
  const app = await start({ ...approved, card: { physical: true } });
  app.sandbox.setAccount('juno@example.com', { withdrawalPassword: 'Secret-1' });
  await app.dispatch(getLoginStatus());
  await showScreen(app, 'ZodureRerozEduVivuv', { ZodureRerozEduVivuv });
  await fill('Choose PIN', '12');
  await fill('Confirm PIN', '12');
  await press('Continue');
  screen.getByText('Invalid PIN');
  await fill('Choose PIN', '1234');
  await fill('Confirm PIN', '1234');
  await press('Continue');
  await until(() => expect(here()).toBe('SwipeSetPinPassword'));
  // A second tap on the page before lands here.
  await press('Submit');
  screen.getByText('Withdrawal password required');
  await fill('Withdrawal password', 'Secret-2');
  await press('Submit');
  await until(() => expect(here()).toBe('SwipeSetPinMFA'));
  await press('Resend email');
  const code = await app.sandbox.codeFor('juno@example.com');
  const told: string[] = [];
  onTestFinished(bannerEvent.on(({ message }) => told.push(message)));
  type(code);
  await until(() => expect(told.at(-1)).toMatch(/Incorrect withdrawal password/));
  await until(() => expect(screen.getByRole('alert').textContent).toBe('Incorrect withdrawal password'));
  await act(async () => mainNavRef.goBack());
  await fill('Withdrawal password', 'Secret-1');
  await press('Submit');
  await until(() => expect(here()).toBe('SwipeSetPinMFA'));
  app.sandbox.faults.push({ match: 'set_card_pin', kind: 'lose', times: 1 });
  type(code);
  await until(() => expect(here()).toBe('Home'));
  expect(getAlerts().at(-1)?.message).toContain('check your card');
  // What it leads to is told anew.
  expect(app.actions.map(({ type: name }) => name)).toContain(types.GET_SWIPE_CARD_LOCKED_STATUS_REQUEST);
  expect(app.sandbox.carriedOut('POST /us/api/swipe/set_card_pin')).toHaveLength(1);
});

test('the lock shows what the exchange says, also after a lost answer', async () => {
  const app = await start({ ...approved, '/api/swipe/locked': true });
  await showScreen(app, 'RoverIvorazed', { RoverIvorazed });
  await until(() => screen.getByText('Card locked'));
  await act(async () => void fireEvent.click(screen.getByRole('button', { name: 'Settings' })));
  const lock = await waitFor(() => screen.getByRole('switch', { name: 'Lock card' }));
  app.sandbox.faults.push({ match: 'unlock_card', kind: 'lose', times: 1 });
  await act(async () => void fireEvent.click(lock));
  await until(() => expect(screen.queryByText('Card locked')).toBeNull());
  expect(getAlerts()).toHaveLength(0);
});

const form: SwipeSignupForm = {
  ...createSignupForm({ fullLegalName: 'Juno Moneta', stateProvinceRegion: 'MA', streetAddress: '02101' }),
  dateOfBirth: new Date(1990, 4, 1),
  socialSecurityNumber: '123-45-6789',
  phoneNumber: '2025550123',
  addressLine1: '5 Main St',
  city: 'Boston',
};

test('an application whose answer was lost is not sent again', async () => {
  const app = await start({});
  const doubt = { current: false };
  app.sandbox.faults.push(
    { match: 'POST /us/api/swipe/signup', kind: 'lose', times: 1 },
    { match: 'GET /us/api/swipe/status', kind: 'fail', status: 502, times: 1 },
  );
  expect(await app.dispatch(apply(form, doubt))).toBe('unknown');
  expect(await app.dispatch(apply(form, doubt))).toBe('accepted');
  expect(app.sandbox.carriedOut('POST /us/api/swipe/signup')).toHaveLength(1);
});

test('a card whose number did not come says so once, and one press brings it', async () => {
  const app = await start(approved);
  const told: unknown[] = [];
  onTestFinished(bannerEvent.on((banner) => told.push(banner)));
  app.sandbox.faults.push({ match: '/api/swipe', kind: 'fail' });
  await showScreen(app, 'Card', { Card: RoverIvorazed, Other: () => null });
  const retry = await screen.findByText('Retry');
  expect(told).toEqual([]);
  app.sandbox.faults.length = 0;
  app.sandbox.faults.push({ match: 'show_number', kind: 'fail', times: 1 });
  fireEvent.click(retry);
  await screen.findAllByText('Corner Coffee');
  fireEvent.click(await screen.findByText('Retry'));
  await screen.findByText(/7899/);
  await until(() => expect(screen.queryByText('Retry')).toBeNull());
  // All is known: what is read in vain once more leaves the page as it is.
  app.sandbox.faults.push({ match: '/api/swipe', kind: 'fail' });
  await act(async () => mainNavRef.dispatch(CommonActions.navigate('Other')));
  await act(async () => mainNavRef.goBack());
  await act(() => asyncTimeout(300));
  expect(screen.queryByText('Retry')).toBeNull();
});

test('an application that its person has left behind tells the next one nothing, and is not theirs', async () => {
  const app = await start({});
  const told: unknown[] = [];
  onTestFinished(bannerEvent.on((banner) => told.push(banner)));
  app.sandbox.faults.push({ match: 'POST /us/api/swipe/signup', kind: 'late', ms: 1000, times: 1 });
  const end = app.dispatch(apply(form, { current: false }));
  await until(() => expect(app.actions.map(({ type: name }) => name)).toContain(types.DO_SWIPE_SIGNUP_REQUEST));
  await app.dispatch(signIn('otto', app.sandbox.codeFor));
  expect(await end).toBe('unknown');
  expect(told).toEqual([]);
  expect(app.sandbox.carriedOut('POST /us/api/swipe/signup')).toMatchObject([{ who: 'juno@example.com' }]);
});

test('an application that the network sends twice is no failure', async () => {
  const app = await start({});
  const told: unknown[] = [];
  onTestFinished(bannerEvent.on((banner) => told.push(banner)));
  sendTwice(app, '/swipe/signup');
  expect(await app.dispatch(apply(form, { current: false }))).toBe('accepted');
  expect(told).toEqual([]);
});

test('who has a card is not told that another one is on its way', async () => {
  const app = await start(approved);
  const told: string[] = [];
  onTestFinished(bannerEvent.on(({ message }) => told.push(message)));
  expect(await app.dispatch(apply(form, { current: false }))).toBe('refused');
  expect(told).toEqual([expect.stringContaining('You have applied for a card already')]);
});

function Waiting() {
  const [visible, , close] = useModalState(true);
  return (
    <PortalProvider>
      <CardProcessingPrompt visible={visible} close={close} />
    </PortalProvider>
  );
}

test('whose card has been issued is not told that the application is being processed, nor is the next one', async () => {
  const app = await start({ '/api/swipe/status': { submitted: true } });
  await Promise.all([app.dispatch(getLoginStatus()), app.dispatch(getSwipeStatus())]);
  await showScreen(app, 'Waiting', { Waiting });
  expect(await screen.findByText(/being processed/)).toBeTruthy();
  app.sandbox.setAccount('juno@example.com', { data: approved });
  await act(async () => void (await app.dispatch(getSwipeStatus())));
  await waitFor(() => expect(screen.queryByText(/being processed/)).toBeNull());
  await act(async () => void (await app.dispatch(signIn('otto', app.sandbox.codeFor))));
  expect(screen.queryByText(/being processed/)).toBeNull();
});

test('an accepted application waits for nothing else', async () => {
  const app = await start({});
  app.sandbox.faults.push({ match: 'GET /us/api/swipe/status', kind: 'hang' });
  expect(await app.dispatch(apply(form, { current: false }))).toBe('accepted');
});

const Signup = () => (
  <PortalProvider>
    <Roriv_AvadaZuzov />
  </PortalProvider>
);

test('what the exchange has filled in can be corrected once it is refused, and a number keeps its dialling code', async () => {
  const given = { firstName: 'Juno', lastName: 'Moneta', birthdate: '1990-05-01', nin: '000456789' };
  const home = { address: '5 Main St', city: 'Boston', state: 'MA', zipcode: '02101' };
  const app = await start({
    '/api/swipe/signup/params': { ...given, ...home },
    '/api/kyc/docs': { idDocFront: true, idDocBack: true, idSelfie: true, proofOfAddress: true },
  });
  await showScreen(app, 'Roriv_AvadaZuzov', { Roriv_AvadaZuzov: Signup });
  await act(async () => fireEvent.click(screen.getByRole('checkbox')));
  await press('Next');
  await until(() => expect(selectTovraUserKycDocStatuses(app.getState()).idSelfie).toBe(true));
  await press("Let's Go");
  await until(() => expect(here()).toBe('PhoneNumber'));
  await fill('Phone number', '2025550123');
  await press('Next');
  await until(() => expect(getBanner()?.message).toMatch(/Security Number is not valid/));

  await press('Next');
  await until(() => expect(here()).toBe('SocialSecurityNumberForm'));
  expect(screen.getByPlaceholderText('9 digits')).toHaveProperty('value', '000-45-6789');
  await fill('9 digits', '123456789');
  await press('Next');
  await until(() => expect(here()).toBe('NameAndDoBForm'));
  await press('Next');
  await until(() => expect(here()).toBe('SwipeAddressManualForm'));
  await press(/^United States/);
  await fill('Search', 'Switzerland');
  await press('Switzerland');
  await fill('Province or region', 'ZH');
  await press('Submit');
  await until(() => expect(here()).toBe('Submitted'));
  const sent = app.sandbox.carriedOut('POST /us/api/swipe/signup')[0]?.fields;
  expect(sent).toMatchObject({ nin: '123-45-6789', phone: '+12025550123', state: 'ZH' });
});

test('what was typed before the exchange answered stays, and the rest is filled in', async () => {
  const app = await start({
    '/api/swipe/signup/params': { firstName: 'Juno', lastName: 'Moneta', birthdate: '1990-05-01', state: 'MA' },
  });
  app.sandbox.faults.push({ match: 'GET /us/api/swipe/signup/params', kind: 'late', ms: 500 });
  await showScreen(app, 'Roriv_AvadaZuzov', { Roriv_AvadaZuzov: Signup });
  await act(async () => fireEvent.click(screen.getByRole('checkbox')));
  await press('Next');
  await press("Let's Go");
  await fill('9 digits', '123456789');
  await until(() => expect(app.actions.map(({ type: name }) => name)).toContain(types.GET_SWIPE_PARAMS_SUCCESS));
  await press('Next');
  await until(() => expect(here()).toBe('PhoneNumber'));
});

test('who has to correct a refused application needs no document twice', async () => {
  const app = await start({
    '/api/kyc/docs': { idDocFront: true, idDocBack: true, idSelfie: true, proofOfAddress: true },
  });
  const typo = { ...form, socialSecurityNumber: '000-45-6789' };
  const missing = () =>
    findNextStep(form, { docs: selectTovraUserKycDocStatuses(app.getState()), isVendorOpen: false });
  expect(missing()).toBe('ProofOfAddress');
  expect(await app.dispatch(apply(typo, { current: false }))).toBe('refused');
  await until(() => expect(missing()).toBeUndefined());
});
