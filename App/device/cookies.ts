/** Vendors' pages are private here, and keep none. */
export const clearCookies = () => {};
