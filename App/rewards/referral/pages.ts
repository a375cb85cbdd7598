/**
 * Route parameters: the form takes none, the applied page's are optional.
 */
export type ReferralCodePageParams = {
  ReferralCodeForm: undefined;
  ReferralCodeApplied: { subtextTranslationKey?: string } | undefined;
};
