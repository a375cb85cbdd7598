import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

/** Of the settings: where these flows begin, and where they lead back to. */
interface ProfilePages {
  'Profile Settings': undefined;
  'Change Username Confirmed': undefined;
}
export interface EmailPages {
  'Change Email': undefined;
  'Confirm New Email': undefined;
}
export interface PasswordPages {
  'Change Password Current': undefined;
  'Change Password new': undefined;
  'Change Password Confirmed': undefined;
}

type Pages = ProfilePages & EmailPages & PasswordPages;
export const useProfileNavigation = () =>
  useNavigation<NativeStackNavigationProp<{ [Page in keyof Pages]: Pages[Page] }>>();
