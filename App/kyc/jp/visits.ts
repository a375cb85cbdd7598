import { keyValueStorage } from '../../device/storage/keyValue';

const KEY = 'kyc.visitedSite';

// The site that was given the exchange's session. Its storage outlives the page, and an app that is ended closes no page:
// what is noted here is cleared when the app starts again.
export const noteVisit = (site: string) => keyValueStorage.setItem(KEY, site);
export const readVisit = () => keyValueStorage.getItem(KEY);
export const forgetVisit = () => keyValueStorage.removeItem(KEY);
