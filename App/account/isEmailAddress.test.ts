/*
 * Pins down which strings the anchored, case-insensitive pattern of `isEmailAddress` takes, with
 * quoted names and bracketed IPv4 hosts, and that two addresses or a leading space fail.
 */
import { expect, test } from 'vitest';
import { isEmailAddress } from './isEmailAddress.ts';

test.each([
  'ada@example.com',
  'ada.l+app@mail.example.co.uk',
  "o'neil@example.com",
  '"ada lovelace"@example.com',
  'ada@[192.168.0.1]',
])('%s is an address', (text) => expect(isEmailAddress(text)).toBe(true));

test.each([
  '',
  'ada',
  'ada@example',
  'ada@example.c',
  '.ada@example.com',
  'ada..l@example.com',
  'ada l@example.com',
  'ada@exa_mple.com',
  'ada@example.com, eve@example.com',
  ' ada@example.com',
])('"%s" is none', (text) => expect(isEmailAddress(text)).toBe(false));
