import { expect, test } from 'vitest';
import { isWebLink } from '../core/webLinks.ts';
import { PLAID_OAUTH_REDIRECT_URI, readPlaidEvent } from './plaid.ts';

test.each([
  [
    'event?event_name=SELECT_INSTITUTION&institution_name=First+Harbor',
    { eventName: 'SELECT_INSTITUTION', institutionName: 'First Harbor' },
  ],
  ['exit?error_code=RATE_LIMIT', undefined],
])('on the way, plaidlink://%s reports %o', (address, event) => {
  expect(readPlaidEvent(`plaidlink://${address}`)).toEqual(event);
});

test("who comes back from a bank's own app is brought to this one on Android, too", () =>
  expect(isWebLink(`${PLAID_OAUTH_REDIRECT_URI}?oauth_state_id=1`)).toBe(true));
