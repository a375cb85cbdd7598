import { CheckVerificationEmail } from '../../ui/pages/CheckVerificationEmail.tsx';

/** The link in the mail approves the device, and goes on with the sign-in. */
export const UnknownDeviceEmailSent = () => (
  <CheckVerificationEmail textTranslationKey="account.weDontRecgonizeThisDevicePleaseCheckYourEmailToContinueLoggingIn" />
);
