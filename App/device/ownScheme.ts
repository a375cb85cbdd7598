import { environment } from '../core/environment.ts';

const { solanaScheme, tovraScheme, vellarinScheme } = environment;
const ownSchemes = [vellarinScheme, tovraScheme, solanaScheme].map((scheme) => `${scheme}:`.toLowerCase());

/** Whether a phone would bring the address to this app. */
export const hasOwnScheme = (address: string) => ownSchemes.some((scheme) => address.toLowerCase().startsWith(scheme));
