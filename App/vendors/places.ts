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
  const response = await fetch(`${environment.placesUrl}${path}`, {
    ...options,
    headers: {
      'Content-Type': 'application/json',
      'X-Goog-Api-Key': environment.placesKey,
      'X-Goog-FieldMask': mask,
    },
  });
  const answer = await response.json();
  if (!response.ok) throw new Error(answer.error?.message ?? response.statusText);
  return answer;
}

/**
 * Finds addresses. The service counts everything from the first letter to the lookup of a place as one search, by a token.
 * Both calls reject with the service's own words; without a key nothing is ever found.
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
