import { Platform } from 'react-native';
import { environment } from '../../core/environment.ts';
import type { FailureAction } from '../../core/requests/types.ts';
import { showAlert } from '../../device/alert';
import { LocaleManager } from '../locale/LocaleManager.ts';

interface Readable {
  name?: string;
  status?: number;
  message?: string;
  response?: { error?: string; message?: string; path?: string; timestamp?: string | number; exception?: string };
}
/** A payload as it may come: any field can be missing. */
const read = (action: FailureAction) => (action.payload ?? {}) as Readable;

/** Compares whole hosts and path segments: "https://tovra.example" is no home of "https://tovra.example.org". */
const isBelow = (base: string, endpoint = '') =>
  base !== '' && endpoint.startsWith(base) && (base.endsWith('/') || /^([/?#]|$)/.test(endpoint.slice(base.length)));

export const isApiError = (action: FailureAction) => ['ApiError', 'XHRError'].includes(read(action).name ?? '');

export const isTovraError = (action: FailureAction) =>
  action.type.startsWith('tovra') ||
  isBelow(environment.tovraComUrl, action.meta?.request?.endpoint) ||
  isBelow(environment.tovraUsUrl, action.meta?.request?.endpoint) ||
  read(action).response?.exception === 'TovraServiceException';

/** The tracker's web site; the platform has an address of its own and does not count. */
export const isVLError = (action: FailureAction) => isBelow(environment.dotComUrl, action.meta?.request?.endpoint);

/** A server that repeats another one's answer, and every upload, tells JSON inside of JSON. */
function findText(told: unknown): string | undefined {
  if (typeof told === 'object' && told !== null) {
    const { error, message } = told as { error?: unknown; message?: unknown };
    return findText(error) || findText(message);
  }
  if (typeof told !== 'string') return undefined;
  if (!told.trimStart().startsWith('{')) return told;
  try {
    return findText(JSON.parse(told));
  } catch {
    return told;
  }
}

/** Why the server refused, in its own words. */
export const getServerText = (action: FailureAction) => findText(read(action).response);

type Details = [title: string, code: string | undefined, ...more: (string | undefined)[]];

function titleAndCode(action: FailureAction): [string, string | undefined] {
  const { name, status, message } = read(action);
  const title = getServerText(action) || message || LocaleManager.singleton.t('somethingWentWrongAlert.unknownError');
  return [title, status ? String(status) : name];
}

export const pickTovraErrorDetails = (action: FailureAction): Details => [...titleAndCode(action), action.type];

export function pickVellarinErrorDetails(action: FailureAction): Details {
  const { error, path, timestamp } = read(action).response ?? {};
  // Support gets to read this, and the query of some addresses holds the keys of an exchange account.
  return [...titleAndCode(action), error, path?.split('?')[0], timestamp?.toString(), action.type];
}

/** From here a person can write to support; the ticket starts with what went wrong. */
export function showErrorDetailsAlert(
  title: string,
  code: string | undefined,
  type: string,
  payload: string,
  extraDetails: (string | undefined)[] = [],
  isExchange = false,
) {
  const { t, tLegacy } = LocaleManager.singleton;
  const close = { text: tLegacy('close'), style: 'cancel' as const };
  const contact = {
    text: t('contactSupport'),
    onPress: async () => {
      // Loaded late, so that the core can report failures without the navigators.
      const { mainNav } = await import('../../shell/open/mainNav.ts');
      const details = [code, ...extraDetails].filter(Boolean).join(' ');
      mainNav.navigate('NewSupportTicketStack', { errorInfo: `${title} (${details})` });
    },
  };
  const show = {
    text: t('alphaTesting.showError'),
    style: 'destructive' as const,
    onPress: () => showAlert(type, payload, [{ text: tLegacy('close') }]),
  };
  const shown = isExchange || environment.isDevOrStaging ? [show] : [];
  showAlert(
    title,
    t('somethingWentWrongAlert.errorMessage', { code: code ?? '', emoji: ' \u{1F62C}' }),
    Platform.OS === 'android' ? [...shown, close, contact] : [contact, ...shown, close],
  );
}

export function openErrorDetails(action: FailureAction) {
  const isExchange = isTovraError(action);
  const [title, code, ...more] = isExchange ? pickTovraErrorDetails(action) : pickVellarinErrorDetails(action);
  showErrorDetailsAlert(title, code, action.type, JSON.stringify(action.payload), more, isExchange);
}
