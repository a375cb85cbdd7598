// One phone with a sandbox of its own, on which one person opens every place and presses its first buttons. run.ts is
// told of each place, and of each error.
import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import vm from 'node:vm';
import { start } from '../sandbox/app.ts';
import { sandboxAddress } from '../scripts/sandboxSettings.mjs';
import { createClock } from './clock.ts';
import { prepare, routeParams, settingsParams } from './places.ts';
import type { Message, Walk } from './run.ts';

const { platform, person, bundle, only, presses }: Walk = JSON.parse(process.argv[2] as string);

let place = 'Start';
let pressed: string | undefined;

// --- The phone

const clock = createClock();
const sandbox = await start({ now: clock.now });
const prepared = await prepare(sandbox, person);

// Without its last line, which gives the bundle an address in place of its name.
const code = readFileSync(bundle, 'utf8').replace(/\n\/\/# sourceURL=.*/, '');
const lines = code.split('\n');

/** Names the source file in place of the bundle's line: each module ends with its name. */
const inSources = (stack: string) =>
  stack.replace(/bundle\.js:(\d+):\d+/g, (where, line) => {
    const end = lines.slice(line - 1).find((text) => text.startsWith('},'));
    return end?.match(/"([^"]+)"\);$/)?.[1] ?? where;
  });

/** One line: what went wrong, and where in the app's own files if it came by there. */
function summary(error: unknown) {
  const told = inSources(String((error as Error | undefined)?.stack ?? error))
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean);
  const steps = told.filter((line) => line.startsWith('at '));
  const own = steps.filter((line) => line.includes('App/'));
  return [told[0], ...(own.length ? own : steps).slice(0, 3)].join(' ');
}
const tell = (message: Message) => new Promise((sent) => process.send?.(message, sent));
async function report(error: unknown) {
  await tell({ place, pressed, error: summary(error) });
  // Without a start there is nothing to walk.
  if (place === 'Start') process.exit();
}
process.on('unhandledRejection', report);
process.on('uncaughtException', report);
// The command was stopped.
process.on('disconnect', () => process.exit());

const asked = new Set<Promise<unknown>>();

/** Lets the app work until it waits for something that comes later than this. Only the sandbox takes real time. */
async function settle(longest = 1000) {
  const end = clock.now() + longest;
  do {
    while (asked.size) await Promise.allSettled(asked);
    await new Promise(setImmediate);
  } while (asked.size || attempt(() => clock.runNext(end)));
}

/** What the app throws at its caller is a fault, and the walk goes on. */
function attempt(act: () => unknown) {
  try {
    return act();
  } catch (error) {
    report(error);
    return true;
  }
}

/** A view of the app, as React Native hands it to the phone. */
interface View {
  name: string;
  // biome-ignore lint/suspicious/noExplicitAny: each kind of view has its own.
  props: Record<string, any>;
  handle: unknown;
  children: View[];
}

const { version } = JSON.parse(readFileSync('node_modules/react-native/package.json', 'utf8'));
const [major, minor, patch] = version.split('.').map(Number);
const nativeSide = readFileSync(`${import.meta.dirname}/phone.js`, 'utf8');

const newMemory = () => ({ values: new Map(), secrets: new Map(), files: new Map() });

/** With an empty memory the app starts as after an installation. */
async function startApp(memory = newMemory()) {
  const host = {
    memory,
    platform,
    reactNativeVersion: { major, minor, patch },
    globals: {
      setTimeout: clock.setTimeout,
      clearTimeout: clock.clearTimeout,
      setInterval: clock.setInterval,
      clearInterval: clock.clearInterval,
      TextDecoder,
      atob,
      btoa,
    },
    now: clock.now,
    encode: (text: string) => new TextEncoder().encode(text),
    queueMicrotask,
    randomUUID,
    onError: report,
    /** The bundle knows the sandbox by a name: its port is a new one each time. */
    request(url: string, method: string, headers: [string, string][], body: BodyInit | null) {
      const ask = async () => {
        const answer = await fetch(url.replace(sandboxAddress, sandbox.url), { method, headers, body });
        const { status, statusText } = answer;
        return { url, status, statusText, headers: [...answer.headers], body: await answer.arrayBuffer() };
      };
      const answer = ask().finally(() => asked.delete(answer));
      asked.add(answer);
      return answer;
    },
    // From here on the phone's side adds them.
    roots: new Map<number, View[]>(),
    callableModules: new Map<string, () => { runApplication(name: string, options: object): void }>(),
    dispatch: (_handle: unknown, _event: string, _details: object) => undefined as unknown,
  };
  const phone = vm.createContext(vm.constants.DONT_CONTEXTIFY);
  vm.compileFunction(nativeSide, ['host'], { parsingContext: phone, filename: 'phone.js' })(host);
  vm.runInContext(code, phone, { filename: 'bundle.js' });

  // Its warnings would lie on the screens.
  phone.__r('node_modules/react-native/index.js').LogBox.ignoreAllLogs();
  const { mainNav, mainNavRef } = phone.__r('App/shell/open/mainNav.ts');
  const { store } = phone.__r('App/core/store/store.ts');
  host.callableModules.get('AppRegistry')?.().runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
  await settle(5000);
  const below = (view: View): View[] => [view, ...view.children.flatMap(below)];
  const views = () => [...host.roots.values()].flat().flatMap(below);
  const isSheet = ({ name, props }: View) => name.includes('ModalHostView') && props.visible !== false;
  return {
    phone,
    host,
    mainNav,
    store,
    views,
    below,
    /** After a fault in a screen the error screen stands in place of the whole app. */
    stands: (): boolean => mainNavRef.isReady(),
    /** The tracker's user and the exchange's. */
    getUsers: () => {
      const { auth, tovraUser } = store.getState();
      return `${auth.user?.username} ${tovraUser.user?.email}`;
    },
    tabs: (): string[] => mainNavRef.getRootState().routes[0].state.routeNames,
    /** Changes when a press has led somewhere. */
    where: () => JSON.stringify(mainNavRef.getRootState()) + views().filter(isSheet).length,
  };
}

/** For the first time, and somebody signs in. */
async function enter() {
  const started = await startApp();
  const { signIn } = started.phone.__r('App/shell/development/signIn.ts');
  const { setOnboardingKey } = started.phone.__r('App/core/onboarding/actions.ts');
  const { dispatch } = started.store;
  for (const key of ['dismissedOnboardingPrompt', 'dismissedNotifPrompt']) dispatch(setOnboardingKey(key, true));
  const entering: Promise<boolean> = dispatch(signIn(person));
  await settle(5000);
  if (!(await entering)) throw new Error(`${person} could not sign in`);
  return started;
}

// --- The walk

let app = await enter();
const users = app.getUsers();

/** Every place with what it is told: the tabs, the root's routes, and the pages of the settings. */
function findPlaces(): Record<string, () => void> {
  const { rootRouteNames } = app.phone.__r('App/shell/open/routes.ts');
  const { settingsPages, developmentPages } = app.phone.__r('App/shell/settings/settingsTable.ts');
  const pages: Record<string, object | undefined> = settingsParams(prepared);
  return Object.fromEntries<() => void>([
    ...app.tabs().map((screen) => [screen, () => app.mainNav.navigate('Home', { screen })] as const),
    ...rootRouteNames.map((name: string) => [
      name,
      () => {
        const params: Record<string, object | undefined> = routeParams(prepared, app.store.getState());
        app.mainNav.navigate(name, params[name]);
      },
    ]),
    ...Object.keys({ ...settingsPages, ...developmentPages }).map((screen) => [
      `Settings: ${screen}`,
      () => app.mainNav.navigate('Modal_SettingsStack', { screen, params: pages[screen], initial: false }),
    ]),
  ]);
}
const places = findPlaces();

/** Icons are letters of a font of their own: they say nothing here. */
const textOf = (view: View) =>
  app
    .below(view)
    .flatMap(({ props }) => props.text ?? [])
    .join(' ')
    .replace(/\p{Co}/gu, '')
    .trim();
const nameOf = (view: View): string => view.props.accessibilityLabel ?? textOf(view).slice(0, 40);

/** These lead away from the place, or end the account that the others need. */
const leaves = /^(back|close|cancel)$|sign out|log out|delete/i;

/** Without the tabs that are not chosen. */
const shownBelow = (view: View): View[] =>
  view.props.activityState === 0 ? [] : [view, ...view.children.flatMap(shownBelow)];

/** The last one drawn: screens hold others of their own. */
const inFront = () =>
  [...app.host.roots.values()]
    .flat()
    .flatMap(shownBelow)
    .filter(({ name }) => name === 'RNSScreen')
    .slice(-1);

/** What can be pressed there, in the order in which it is drawn. */
const buttons = () =>
  inFront()
    .flatMap(shownBelow)
    .filter((view) => view.props.onClick && !leaves.test(nameOf(view)));

/** What nobody is meant to read. */
const nonsense = /\bNaN\b|Invalid Date|\bundefined\b|\[object /;
function readTexts() {
  const text = app.views().find(({ props }) => nonsense.test(props.text ?? ''));
  if (text) report(`It reads "${text.props.text}"`);
}

/** On the screen in front: what a screen reader stops at says something, and nothing that it should stop at lies in it. */
function listen() {
  const visit = (view: View, around?: View) => {
    const { accessible, role, accessibilityRole, accessibilityActions, onAccessibilityTap, onClick } = view.props;
    // The one hides on iPhones, the other on Android.
    if (view.props.accessibilityElementsHidden || view.props.importantForAccessibility === 'no-hide-descendants')
      return;
    const isStop = accessible && !view.name.includes('Text');
    if (isStop && !nameOf(view)) report('A screen reader stops at something that has no name');
    if (isStop && onClick && !role && !accessibilityRole) report(`"${nameOf(view)}" can be pressed, but has no role`);
    const isActivated = accessibilityActions?.some(({ name }: { name: string }) => name === 'activate');
    if (isActivated && !onAccessibilityTap && platform === 'ios')
      report(`"${nameOf(view)}" hears no double tap: iPhones tell of it by "onAccessibilityTap" alone`);
    // Android stops at both.
    if (isStop && around && platform === 'ios') report(`"${nameOf(view)}" lies in "${nameOf(around)}", which hides it`);
    for (const child of view.children) visit(child, isStop ? view : around);
  };
  for (const view of inFront()) visit(view);
}

async function open(name: string) {
  pressed = undefined;
  app.mainNav.popTo('Home');
  await settle();
  attempt(places[name] as () => void);
  await settle();
}

async function pressButtons() {
  let opened = app.stands() && app.where();
  for (let index = 0; index < presses && app.stands(); index++) {
    const button = buttons()[index];
    if (!button) return;
    pressed = nameOf(button);
    attempt(() => app.host.dispatch(button.handle, 'topClick', {}));
    await settle();
    if (app.stands()) readTexts();
    // The error screen has taken the app's place, or the press has ended the session.
    if (!app.stands() || app.getUsers() !== users) app = await enter();
    else if (app.where() === opened) continue;
    await open(place);
    opened = app.stands() && app.where();
  }
}

for (place of only ?? Object.keys(places)) {
  tell({ place });
  await open(place);
  if (app.stands()) {
    readTexts();
    listen();
  }
  await pressButtons();
  if (!app.stands()) app = await enter();
}

place = 'Second start';
tell({ place });
// What has changed is stored a little later.
await settle(60_000);
app = await startApp(app.host.memory);
if (app.getUsers() !== users) await report(`Signed in are ${app.getUsers()}, not ${users}`);
process.exit();
