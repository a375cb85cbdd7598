import { expect, test } from 'vitest';
import { readPlaidEvent } from './plaid.ts';

test.each([
  [
    'event?event_name=SELECT_INSTITUTION&institution_name=First+Harbor',
    { eventName: 'SELECT_INSTITUTION', institutionName: 'First Harbor' },
  ],
  ['exit?error_code=RATE_LIMIT', undefined],
])('on the way, plaidlink://%s reports %o', (address, event) => {
  expect(readPlaidEvent(`plaidlink://${address}`)).toEqual(event);
});
