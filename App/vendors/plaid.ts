import { environment } from '../core/environment.ts';
import { createEvent } from '../ui/utils/createEvent.ts';

// Plaid Link is a web page on which people choose their bank and sign in to it. It tells its end by an address.

/** Banks that let people sign in on a site of their own send them back here. */
export const PLAID_OAUTH_REDIRECT_URI = `${environment.dotComUrl}/plaid_oauth`;

interface PlaidAccount {
  id: string;
  name?: string;
  /** The end of its number. */
  mask?: string;
  verificationStatus?: string;
}
export interface PlaidSuccess {
  publicToken: string;
  metadata: { institution?: { name?: string }; accounts: PlaidAccount[] };
}
/** Without an error the user closed the page. */
export interface PlaidExit {
  error?: { errorCode?: string; errorMessage?: string };
}
export type PlaidEnd = { success: PlaidSuccess } | { exit: PlaidExit };

export interface PlaidVisit {
  token: string;
  onSuccess: (success: PlaidSuccess) => void;
  onExit?: (exit: PlaidExit) => void;
}

/** For the host that shows the page. */
export const plaidVisits = createEvent<PlaidVisit>();
export const openPlaidLink = (visit: PlaidVisit) => plaidVisits.emit(visit);

/** `returned` is the whole address to which the bank has sent the user back. */
export const getPlaidAddress = (token: string, returned?: string) =>
  `${environment.plaidLinkUrl}?${new URLSearchParams({
    isWebview: 'true',
    token,
    ...(returned && { receivedRedirectUri: returned }),
  })}`;

interface ToldAccount {
  _id?: string;
  id?: string;
  name?: string;
  mask?: string;
  verification_status?: string;
  meta?: { name?: string; number?: string };
}

function readAccounts(text: string | null): PlaidAccount[] {
  try {
    return (JSON.parse(text ?? '') as ToldAccount[]).map(({ _id, id, name, mask, verification_status, meta }) => ({
      id: _id ?? id ?? '',
      name: meta?.name ?? name,
      mask: meta?.number ?? mask,
      verificationStatus: verification_status,
    }));
  } catch {
    return [];
  }
}

/** Nothing for an address on the way. */
export function readPlaidEnd(address: string): PlaidEnd | undefined {
  const [, end, query] = /^plaidlink:\/\/(connected|exit)\/?(?:\?(.*))?$/.exec(address) ?? [];
  if (!end) return undefined;
  const told = new URLSearchParams(query);
  const read = (name: string) => told.get(name) ?? undefined;
  if (end === 'exit') {
    const errorCode = read('error_code');
    return { exit: errorCode ? { error: { errorCode, errorMessage: read('error_message') } } : {} };
  }
  return {
    success: {
      publicToken: told.get('public_token') ?? '',
      metadata: { institution: { name: read('institution_name') }, accounts: readAccounts(told.get('accounts')) },
    },
  };
}

const toCamelCase = (name: string) => name.replace(/_([a-z])/g, (_, letter: string) => letter.toUpperCase());

/** What the page reports on its way: the name of the event, and all that belongs to it. Nothing for another address. */
export function readPlaidEvent(address: string): Record<string, string> | undefined {
  const [, query] = /^plaidlink:\/\/event\/?\?(.*)$/.exec(address) ?? [];
  if (query === undefined) return undefined;
  return Object.fromEntries([...new URLSearchParams(query)].map(([name, value]) => [toCamelCase(name), value]));
}
