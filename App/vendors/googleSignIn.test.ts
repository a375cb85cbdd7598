import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { expect, test, vi } from 'vitest';
import { forgetGoogle } from './googleSignIn.ts';

vi.mock('../core/environment.ts', () => ({ environment: { googleWebClientId: 'ours' } }));
// Android's side knows nobody until it is configured, which does not outlast the app.
vi.mock('@react-native-google-signin/google-signin', () => {
  let isReady = false;
  const signOut = vi.fn(async () => {
    if (!isReady) throw new Error('apiClient is null - call configure() first');
  });
  const configure = () => {
    isReady = true;
  };
  return { GoogleSignin: { configure, signOut, hasPlayServices: async () => true } };
});

test('whoever signs out after a new start is asked for the account again', async () => {
  await forgetGoogle();
  expect(GoogleSignin.signOut).toHaveBeenCalledOnce();
});
