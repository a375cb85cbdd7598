import { expect, test } from 'vitest';
import { getProfileLinkIconName } from './getProfileLinkIconName.ts';

test.each([
  ['GitHub paper', '', 'github'],
  ['Chat', 'https://telegram.example', 'telegram'],
  ['Technical Paper', '', 'whitepaper'],
  ['Blog', 'https://Medium.com/coin', 'medium'],
  ['Forum', 'https://example.com', 'link'],
  [null, null, 'link'],
])('%s at "%s" gets the icon "%s"', (name, url, icon) => expect(getProfileLinkIconName(name, url)).toBe(icon));
