import { TOVRA_REGIONS } from '../tovraUser/enums.ts';

const table = <Code extends string>(...codes: Code[]) =>
  Object.fromEntries(codes.map((code) => [code, code])) as { readonly [Each in Code]: Each };

/** The states of the European Union: their users pass a verification of its own before they trade tokenized stocks. */
export const TovraTokenizedEquitiesUserJurisdictionsRequireDagKyc = table(
  ...(['AUT', 'BEL', 'BGR', 'CYP', 'CZE', 'DEU', 'DNK', 'ESP', 'EST'] as const),
  ...(['FIN', 'FRA', 'GRC', 'HRV', 'HUN', 'IRL', 'ITA', 'LTU', 'LUX'] as const),
  ...(['LVA', 'MLT', 'NLD', 'POL', 'PRT', 'ROU', 'SVK', 'SVN', 'SWE'] as const),
);
export const TovraTokenizedEquitiesUserCountryRequireDagKyc = table(
  ...(['AT', 'BE', 'BG', 'CY', 'CZ', 'DE', 'DK', 'EE', 'ES'] as const),
  ...(['FI', 'FR', 'GR', 'HR', 'HU', 'IE', 'IT', 'LT', 'LU'] as const),
  ...(['LV', 'MT', 'NL', 'PL', 'PT', 'RO', 'SE', 'SI', 'SK'] as const),
);

/** `country` comes from the login status in two letters, `jurisdiction` from the user record in three. */
export const requiresDagKyc = (region: TOVRA_REGIONS, country: string | undefined, jurisdiction: string | undefined) =>
  region === TOVRA_REGIONS.TOVRA_COM &&
  ((country !== undefined && Object.hasOwn(TovraTokenizedEquitiesUserCountryRequireDagKyc, country)) ||
    (jurisdiction !== undefined && Object.hasOwn(TovraTokenizedEquitiesUserJurisdictionsRequireDagKyc, jurisdiction)));
