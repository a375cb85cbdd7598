import type { AddressComponent } from '../../vendors/places.ts';
import { getAlpha3 } from '../locale/countries.ts';

/** What address forms keep. The region stands in both fields: each platform's forms read another one. */
export interface FoundAddress {
  addressLine1: string;
  addressLine2: string;
  city: string;
  provinceOrRegion: string;
  state: string;
  postalCode: string;
  /** Three letters. */
  countryCode: string;
}

interface Found {
  /** Parts that the place lacks are empty texts: the applications join them. */
  address: FoundAddress;
  /** Nothing is missing, and the exchange can read all of it. Otherwise somebody has to look at the form. */
  isReady: boolean;
}

const isClean = (text: string, pattern: RegExp) => pattern.test(text) && !/\s\s/.test(text);
const isStreet = (text: string) => isClean(text, /^[a-zA-Z0-9/,_.\-\s#]+$/);
const isPlain = (text: string) => isClean(text, /^[a-zA-Z0-9_.\-\s]+$/);

/** `formCountry`: the country that the form held before. American states are named by their two letters. */
export function readPlace(components: AddressComponent[], formCountry?: string | null): Found {
  let [number, route, line2, city, region, country, postalCode] = ['', '', '', '', '', '', ''];
  for (const { longText = '', shortText = '', types = [] } of components) {
    for (const type of types) {
      if (type === 'street_number') number = longText;
      else if (type === 'route') route = longText;
      else if (type === 'subpremise') line2 = longText;
      else if (type === 'locality') city = longText;
      else if (type === 'administrative_area_level_1')
        region = formCountry === 'USA' || country === 'USA' ? shortText : longText;
      else if (type === 'country') country = getAlpha3(shortText) ?? '';
      else if (type === 'postal_code') postalCode = longText;
    }
  }
  return {
    address: {
      addressLine1: number ? `${number} ${route}` : route,
      addressLine2: line2,
      city,
      provinceOrRegion: region,
      state: region,
      postalCode,
      countryCode: country,
    },
    isReady: isStreet(number) && isStreet(route) && [city, region, postalCode].every(isPlain) && !!country,
  };
}
