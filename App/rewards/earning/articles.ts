/** In the help centre: how earning works. */
export const EARNING_ARTICLE = '4403578444955-Vellarin-Earn';
