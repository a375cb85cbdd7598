import { environment } from '../core/environment.ts';

export interface Translation {
  translatedText: string;
}

/**
 * One translation for each text, in the same order; an empty list when the service fails, and the texts themselves
 * when it has nothing to say. Never rejects.
 */
export async function translateText(texts: string[] = [], target = 'en'): Promise<(Translation | string)[]> {
  try {
    const key = encodeURIComponent(environment.translateKey);
    const response = await fetch(`${environment.translateUrl}/language/translate/v2?key=${key}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json; charset=utf-8' },
      body: JSON.stringify({ format: 'text', q: texts, target }),
    });
    const answer = await response.json();
    if (!response.ok || answer.error) return [];
    return answer.data?.translations ?? texts;
  } catch {
    return [];
  }
}
