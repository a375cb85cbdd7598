import { Networking } from 'react-native';

/** Those of all pages and requests: they lie in one place. Android has no private pages. */
export const clearCookies = () => Networking.clearCookies(() => {});
