export { setBiometricAnswer } from '../../device/biometrics.web.ts';
