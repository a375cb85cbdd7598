import { environment } from '../core/environment.ts';

const termsUrl = `${environment.tovraComUrl}/equities_terms`;

/** What buyers of tokenized stocks should read. */
export const stockDocuments = {
  productTerms: `${termsUrl}/tokenized-stock-product-tos.pdf`,
  termsOfService: `${termsUrl}/tokenized-equities-tos.pdf`,
  /** Empty when not configured. */
  helpArticle: environment.equitiesHelpUrl,
} as const;
