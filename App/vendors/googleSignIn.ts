import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { environment } from '../core/environment.ts';

const { googleWebClientId: webClientId, googleIosClientId: iosClientId } = environment;

/** Android phones without Google's own services exist. */
export const isGoogleAvailable = async (): Promise<boolean> => {
  if (!webClientId) return false;
  if (process.env.EXPO_OS === 'ios') return !!iosClientId;
  return GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: false }).catch(() => false);
};

const configure = () => GoogleSignin.configure({ webClientId, iosClientId });

/** A token that tells who the user is; null when he thinks better of it. A failure has a `code`. */
export async function askGoogle(): Promise<string | null> {
  configure();
  const { data } = await GoogleSignin.signIn();
  return data?.idToken ?? null;
}

/** The next sign-in asks for the account again. */
export const forgetGoogle = async (): Promise<void> => {
  if (!(await isGoogleAvailable())) return;
  // Since the last sign-in the app may have ended, and with it what Android's side was told.
  configure();
  await GoogleSignin.signOut();
};
