// The phone's side of the app: its engine, and stand-ins for React Native's native modules and Expo's. It runs where the
// bundle will, so that its promises, arrays and classes are the app's own. `host` comes from walk.ts: it lends what only
// Node has, and is handed what the walk needs.
//
// A module that is not written down answers with nothing, which mostly is enough. When the app needs a real answer, the
// fault names the package that asked. Look up by which name it asks for its module, and add the member to `expoModules`
// or `modules`; a module that this platform does not have belongs into `missing`.

const { platform, reactNativeVersion } = host;
/** What outlives the app. */
const { values: stored, secrets, files } = host.memory;
const isApple = platform === 'ios';
const size = { width: 390, height: 844, scale: 3, fontScale: 1 };
const sizeInPixels = { width: 1170, height: 2532, scale: 3, fontScale: 1, densityDpi: 480 };
const later = (run) => setTimeout(run, 0);

// --- The engine: Node knows more of the language

for (const [owner, names] of [
  [Array.prototype, ['toReversed', 'toSorted', 'toSpliced', 'with']],
  [Object.getPrototypeOf(Uint8Array.prototype), ['toReversed', 'toSorted', 'with']],
  [Set.prototype, ['union', 'intersection', 'difference', 'symmetricDifference', 'isSubsetOf', 'isSupersetOf']],
  [Array, ['fromAsync']],
  [Object, ['groupBy']],
  [Map, ['groupBy']],
  [Intl, ['DisplayNames', 'DurationFormat', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter']],
  [
    Iterator.prototype,
    ['map', 'filter', 'take', 'drop', 'flatMap', 'reduce', 'toArray', 'forEach', 'some', 'every', 'find'],
  ],
  [globalThis, ['WebAssembly', 'SharedArrayBuffer', 'Atomics', 'Iterator']],
])
  for (const name of names) delete owner[name];

/** Nor does it read dates that are neither ISO nor its own. */
const readable =
  /^([+-]\d\d)?\d{4}(-\d\d(-\d\d)?)?(T\d\d:\d\d(:\d\d(\.\d+)?)?(Z|[+-]\d\d:\d\d)?)?$|^[A-Z][a-z]{2},? .*GMT/;
const readDate = Date.parse;
globalThis.Date = new Proxy(Date, {
  construct(kind, words, caller) {
    const [first] = words;
    const isText = words.length === 1 && typeof first === 'string';
    const told = isText ? [Date.parse(first)] : words.length ? words : [host.now()];
    return Reflect.construct(kind, told, caller);
  },
});
Date.now = host.now;
Date.parse = (text) => (readable.test(text) ? readDate(text) : Number.NaN);

const callableModules = new Map();

Object.assign(globalThis, host.globals, {
  global: globalThis,
  requestAnimationFrame: (draw) => setTimeout(() => draw(host.now()), 16),
  cancelAnimationFrame: (id) => clearTimeout(id),
  nativePerformanceNow: host.now,
  TextEncoder: class {
    encoding = 'utf-8';
    encode = (text) => new Uint8Array(host.encode(text));
  },
  HermesInternal: {
    hasPromise: () => true,
    useEngineQueue: () => true,
    enablePromiseRejectionTracker() {},
    getRuntimeProperties: () => ({}),
  },
  RN$Bridgeless: true,
  RN$isRuntimeReady: () => true,
  RN$registerExceptionListener() {},
  RN$registerCallableModule: (name, load) => callableModules.set(name, load),
  /** Hears of what is thrown, and of React's complaints on the console, as about text outside of a text. */
  RN$handleException(error) {
    host.onError(error);
    return true;
  },
  nativeLoggingHook() {},
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
  __nativeComponentRegistry__hasComponent: (name) => name !== 'DebuggingOverlay',
});

/** Without it React would draw in microtasks, and nothing else would have its turn. */
globalThis.nativeRuntimeScheduler = {
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
  unstable_now: host.now,
  unstable_getCurrentPriorityLevel: () => 3,
  unstable_shouldYield: () => false,
  unstable_requestPaint() {},
  unstable_scheduleCallback(_priority, work) {
    const task = { work };
    const run = () => {
      task.work = task.work?.(false);
      if (task.work) later(run);
    };
    later(run);
    return task;
  },
  unstable_cancelCallback(task) {
    task.work = undefined;
  },
};

// --- React Native's modules

/** What the app reads from a module's answers. Any other member is a function that does nothing. */
const modules = {
  PlatformConstants: {
    getConstants: () => ({
      reactNativeVersion,
      isTesting: false,
      ...(isApple
        ? { osVersion: '18.2', systemName: 'iOS', interfaceIdiom: 'phone', forceTouchAvailable: false }
        : { Version: 35, Release: '15', Model: 'Phone', Brand: 'brand', Manufacturer: 'maker', uiMode: 'normal' }),
    }),
  },
  DeviceInfo: {
    getConstants: () => ({
      Dimensions: {
        window: size,
        screen: size,
        windowPhysicalPixels: sizeInPixels,
        screenPhysicalPixels: sizeInPixels,
      },
      isEdgeToEdge: true,
    }),
  },
  RNCSafeAreaContext: {
    getConstants: () => ({
      initialWindowMetrics: {
        insets: { top: 47, left: 0, right: 0, bottom: 34 },
        frame: { x: 0, y: 0, width: size.width, height: size.height },
      },
    }),
  },
  SourceCode: { getConstants: () => ({ scriptURL: 'file:///index.bundle' }) },
  StatusBarManager: { getConstants: () => ({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }) },
  I18nManager: { getConstants: () => ({ isRTL: false, localeIdentifier: 'en_US' }) },
  BlobModule: { getConstants: () => ({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' }) },
  SettingsManager: { getConstants: () => ({ settings: {} }) },
  AppState: {
    getConstants: () => ({ initialAppState: 'active' }),
    getCurrentAppState: (answer) => answer({ app_state: 'active' }),
  },
  RNCNetInfo: {
    getCurrentState: async () => ({ type: 'wifi', isConnected: true, isInternetReachable: true, details: {} }),
  },
  NativeMicrotasksCxx: { queueMicrotask: host.queueMicrotask },
  NativeIdleCallbacksCxx: {
    requestIdleCallback: (run) => later(() => run({ didTimeout: false, timeRemaining: () => 10 })),
    cancelIdleCallback: (id) => clearTimeout(id),
  },
  NativePerformanceCxx: {
    now: host.now,
    timeOrigin: () => 0,
    markWithResult: () => 0,
    getSupportedPerformanceEntryTypes: () => [],
  },
  PlatformLocalStorage: {
    multiGet: (keys, answer) =>
      later(() =>
        answer(
          null,
          keys.map((key) => [key, stored.get(key) ?? null]),
        ),
      ),
    multiSet: (pairs, answer) => {
      for (const [key, value] of pairs) stored.set(key, value);
      later(() => answer(null));
    },
    multiRemove: (keys, answer) => {
      for (const key of keys) stored.delete(key);
      later(() => answer(null));
    },
    getAllKeys: (answer) => later(() => answer(null, [...stored.keys()])),
  },
};

/** React Native and Expo ask whether these are there, and do without. */
const missing = new Set([
  'ExpoDevMenu',
  'ExpoDomWebViewModule',
  'ExpoGo',
  'EXDevLauncher',
  'NativeIntersectionObserverCxx',
  'NativeMutationObserverCxx',
  'NativeUnimoduleProxy',
  // iPhones are built without the second one.
  ...(isApple ? ['ToastAndroid', 'ExpoTrackingTransparency'] : ['ActionSheetManager']),
]);

/** One stand-in for each name, made when it is first asked for. */
const remember = (make) => {
  const made = new Map();
  return (name) => {
    if (!made.has(name)) made.set(name, make(name));
    return made.get(name);
  };
};

const nativeModule = remember((name) => {
  if (missing.has(name)) return null;
  const known = { getConstants: () => ({}), ...modules[name] };
  return new Proxy(known, {
    get(_known, member) {
      if (member in known || typeof member !== 'string' || member === 'then') return known[member];
      // Only questions are waited for.
      return /^(get|is|check|request|show|open|load|has|can)/.test(member) ? async () => null : () => undefined;
    },
  });
});
globalThis.__turboModuleProxy = nativeModule;
globalThis.nativeModuleProxy = new Proxy({}, { get: (_none, name) => nativeModule(name) });

// --- The views: kept as a tree, never laid out

const roots = new Map();
const clone = (view, children, props) => ({ ...view, props: { ...view.props, ...props }, children: [...children] });

globalThis.nativeFabricUIManager = {
  createNode: (tag, name, _root, props, handle) => ({
    tag,
    name,
    props: { ...props },
    handle,
    children: [],
    // By this name animations know what is native, and leave it whole.
    REANIMATED_MAGIC_KEY: true,
  }),
  cloneNode: (view) => clone(view, view.children),
  cloneNodeWithNewProps: (view, props) => clone(view, view.children, props),
  cloneNodeWithNewChildren: (view, children = []) => clone(view, children),
  // The children may be left out, to be appended one by one.
  cloneNodeWithNewChildrenAndProps: (view, ...rest) => clone(view, rest.length > 1 ? rest[0] : [], rest.at(-1)),
  createChildSet: () => [],
  appendChild(parent, child) {
    parent.children.push(child);
    return parent;
  },
  appendChildToSet: (set, child) => set.push(child),
  completeRoot(tag, views) {
    roots.set(tag, views);
  },
  registerEventHandler(dispatch) {
    host.dispatch = dispatch;
  },
  measure: (_view, answer) => answer(0, 0, size.width, 44, 0, 0),
  measureInWindow: (_view, answer) => answer(0, 0, size.width, 44),
  measureLayout: (_view, _parent, _fail, answer) => answer(0, 0, size.width, 44),
  getBoundingClientRect: () => [0, 0, size.width, 44],
  compareDocumentPosition: () => 0,
  findShadowNodeByTag_DEPRECATED: () => null,
  findNodeAtPoint() {},
  configureNextLayoutAnimation() {},
  sendAccessibilityEvent() {},
  setNativeProps() {},
  dispatchCommand() {},
  setIsJSResponder() {},
  unstable_DefaultEventPriority: 32,
  unstable_DiscreteEventPriority: 2,
  unstable_ContinuousEventPriority: 8,
  unstable_IdleEventPriority: 268435456,
  unstable_getCurrentEventPriority: () => 32,
};

// --- Expo's modules

class EventEmitter {
  listeners = {};
  addListener(name, listener) {
    this.listeners[name] ??= new Set();
    this.listeners[name].add(listener);
    return { remove: () => this.listeners[name].delete(listener) };
  }
  removeListener(name, listener) {
    this.listeners[name]?.delete(listener);
  }
  removeAllListeners(name) {
    delete this.listeners[name];
  }
  emit(name, ...words) {
    for (const listener of this.listeners[name] ?? []) listener(...words);
  }
  listenerCount(name) {
    return this.listeners[name]?.size ?? 0;
  }
}
class NativeModule extends EventEmitter {}
class SharedObject extends EventEmitter {
  release() {}
}
class SharedRef extends SharedObject {}

class FileSystemPath extends SharedObject {
  constructor(...parts) {
    super();
    this.uri = parts
      .map((part) => part?.uri ?? part)
      .join('/')
      .replace(/([^:/])\/+/g, '$1/');
  }
  validatePath() {}
  create() {}
  get exists() {
    return files.has(this.uri);
  }
  info() {
    return { exists: this.exists };
  }
  delete() {
    files.delete(this.uri);
  }
}
class FileSystemFile extends FileSystemPath {
  size = 1;
  textSync() {
    if (!this.exists) throw new Error(`There is no ${this.uri}`);
    return files.get(this.uri);
  }
  async text() {
    return this.textSync();
  }
  async bytes() {
    return new Uint8Array(3);
  }
  writeSync(content) {
    files.set(this.uri, content);
  }
  async write(content) {
    this.writeSync(content);
  }
}
class FileSystemDirectory extends FileSystemPath {
  listAsRecords() {
    return [];
  }
}

/** Expo's own class extends this one, and reads it through `super`. */
class NativeResponse extends SharedObject {
  get bodyUsed() {
    return false;
  }
  get redirected() {
    return false;
  }
  get url() {
    return this.answer.url;
  }
  get status() {
    return this.answer.status;
  }
  get statusText() {
    return this.answer.statusText;
  }
  get _rawHeaders() {
    return this.answer.headers;
  }
  async startStreaming() {
    return new Uint8Array(this.answer.body);
  }
  cancelStreaming() {}
  async arrayBuffer() {
    return new Uint8Array(this.answer.body).buffer;
  }
  async text() {
    return new TextDecoder().decode(this.answer.body);
  }
}
class NativeRequest extends SharedObject {
  constructor(response) {
    super();
    this.response = response;
  }
  async start(url, { method, headers }, body) {
    this.response.answer = await host.request(url, method, headers, body);
  }
  cancel() {}
}

class EncryptionKey extends SharedObject {
  static generate = async () => new EncryptionKey();
  static import = async () => new EncryptionKey();
  encoded = async () => 'key';
}
class SealedData extends SharedObject {
  static fromCombined = (text) => new SealedData(text);
  constructor(text) {
    super();
    this.text = text;
  }
  combined = async () => this.text;
}

const locale = { languageTag: 'en-US', languageCode: 'en', regionCode: 'US', currencyCode: 'USD' };
const expoModules = {
  ExpoLocalization: {
    getLocales: () => [{ ...locale, decimalSeparator: '.', digitGroupingSeparator: ',', textDirection: 'ltr' }],
    getCalendars: () => [{ calendar: 'gregory', timeZone: 'UTC', uses24hourClock: false, firstWeekday: 1 }],
  },
  ExpoSecureStore: {
    getValueWithKeySync: (name) => secrets.get(name) ?? null,
    getValueWithKeyAsync: async (name) => secrets.get(name) ?? null,
    setValueWithKeyAsync: async (value, name) => void secrets.set(name, value),
    deleteValueWithKeyAsync: async (name) => void secrets.delete(name),
  },
  // It locks nothing: nobody else is here.
  ExpoCryptoAES: {
    EncryptionKey,
    SealedData,
    encryptAsync: async (bytes) => new SealedData(new TextDecoder().decode(bytes)),
    decryptAsync: async ({ text }) => new TextEncoder().encode(text),
  },
  FileSystem: {
    FileSystemFile,
    FileSystemDirectory,
    documentDirectory: 'file:///documents/',
    cacheDirectory: 'file:///cache/',
    bundleDirectory: 'file:///bundle/',
  },
  ExpoFetchModule: { NativeRequest, NativeResponse },
  ExpoFontLoader: { getLoadedFonts: () => [] },
  ExpoApplication: {
    applicationId: 'app',
    androidId: 'phone',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
  },
  ExpoDevice: {
    brand: isApple ? 'Apple' : 'Brand',
    modelName: 'Phone',
    osVersion: isApple ? '18.2' : '15',
    isDevice: true,
  },
  ExpoCrypto: {
    getRandomValues: (bytes) => bytes.set(bytes.map(() => Math.random() * 256)),
    randomUUID: host.randomUUID,
  },
  ExpoUpdates: { isEnabled: false, isEmergencyLaunch: false, initialContext: {}, manifestString: null },
  ExponentConstants: { manifest: '{}', executionEnvironment: 'bare', statusBarHeight: 24 },
  ExpoAsset: { downloadAsync: async (address) => address },
};
const expoModule = remember((name) => {
  if (missing.has(name)) return undefined;
  const known = Object.assign(new NativeModule(), expoModules[name]);
  return new Proxy(known, {
    get(_known, member) {
      if (member in known || typeof member !== 'string' || member === 'then') return known[member];
      // A class, which the app's packages extend: always the same one.
      if (/^[A-Z]/.test(member)) {
        known[member] = class extends SharedObject {};
        return known[member];
      }
      if (/(Name|Version|Id|Directory|Path)$/.test(member)) return null;
      if (/Permission/.test(member)) return async () => ({ granted: true, canAskAgain: true, status: 'granted' });
      return /Sync$|^get(Last|Linking|Loaded)|^set|^clear/.test(member) ? () => null : async () => null;
    },
  });
});

globalThis.expo = {
  EventEmitter,
  NativeModule,
  SharedObject,
  SharedRef,
  modules: new Proxy({}, { has: (_none, name) => !missing.has(name), get: (_none, name) => expoModule(name) }),
  uuidv4: host.randomUUID,
  getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
  installOnUIRuntime() {},
};

// --- Animations run in native code: here they stand still, and no value is ever "dirty", that is, changed there

const still = new Proxy(
  {},
  {
    get(_none, member) {
      if (member === 'then') return undefined;
      return /Feature|Dirty|^is/.test(member) ? () => false : () => ({});
    },
  },
);
globalThis.__workletsModuleProxy = still;
globalThis.__reanimatedModuleProxy = still;

Object.assign(host, { roots, callableModules });
