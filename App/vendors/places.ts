import { randomUUID } from 'expo-crypto';
import { environment } from '../core/environment.ts';

export interface PlacePrediction {
  placeId: string;
  /** The street part. */
  mainText: string;
  /** Town, region and country. */
  secondaryText: string;
}
export interface AddressComponent {
  longText?: string;
  shortText?: string;
  types?: string[];
}

interface Suggestion {
  placePrediction?: {
    placeId: string;
    structuredFormat?: { mainText?: { text?: string }; secondaryText?: { text?: string } };
  };
}

async function ask<Answer>(path: string, mask: string, options?: RequestInit): Promise<Answer> {
  const headers = {
    'Content-Type': 'application/json',
    'X-Goog-Api-Key': environment.placesKey,
    'X-Goog-FieldMask': mask,
  };
  const { isOk, answer } = await fetch(`${environment.placesUrl}${path}`, { ...options, headers })
    .then(async (response) => ({ isOk: response.ok, answer: await response.json() }))
    .catch(() => ({ isOk: false, answer: undefined }));
  if (!isOk || !answer) throw new Error(answer?.error?.message);
  return answer;
}

/**
 * Finds addresses. The service counts everything from the first letter to the lookup of a place as one search, by a token.
 * Both calls reject with the service's own words, if it has any; without a key nothing is ever found.
 */
export function createPlaceSearch() {
  let sessionToken = randomUUID();
  return {
    async predict(input: string): Promise<PlacePrediction[]> {
      if (!environment.placesKey) return [];
      const { suggestions = [] } = await ask<{ suggestions?: Suggestion[] }>(
        '/v1/places:autocomplete',
        'suggestions.placePrediction.placeId,suggestions.placePrediction.structuredFormat',
        { method: 'POST', body: JSON.stringify({ input, sessionToken }) },
      );
      return suggestions.flatMap(({ placePrediction: place }) =>
        place
          ? {
              placeId: place.placeId,
              mainText: place.structuredFormat?.mainText?.text ?? '',
              secondaryText: place.structuredFormat?.secondaryText?.text ?? '',
            }
          : [],
      );
    },
    async lookUp(placeId: string): Promise<AddressComponent[]> {
      const token = sessionToken;
      sessionToken = randomUUID();
      const path = `/v1/places/${encodeURIComponent(placeId)}?sessionToken=${token}`;
      return (await ask<{ addressComponents?: AddressComponent[] }>(path, 'addressComponents')).addressComponents ?? [];
    },
  };
}
