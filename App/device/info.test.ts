import { expect, it, vi } from 'vitest';
import { deviceInfo } from './info.ts';

vi.mock('expo-application', () => ({
  nativeApplicationVersion: '1.2',
  nativeBuildVersion: '3',
  applicationId: 'app',
}));
vi.mock('expo-device', () => ({ brand: 'Apple', modelName: 'iPhone', osVersion: '26' }));
vi.mock('expo-secure-store', () => ({
  AFTER_FIRST_UNLOCK: 0,
  getItem: () => null,
  setItem: () => {
    throw new Error('The disk is full');
  },
}));

it('an iPhone that can keep no id starts the app all the same', () => {
  expect(deviceInfo.uniqueId).toMatch(/^[\da-f-]{36}$/);
});
