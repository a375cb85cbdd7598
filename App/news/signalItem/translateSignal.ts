import { type Translation, translateText } from '../../vendors/translate.ts';
import type { Poll, PollChoice } from '../polls/types.ts';
import type { RichTextRun } from '../signals/richText.ts';

/** The translation service has names of its own for these. */
const serviceNames: Record<string, string> = { 'zh-Hans': 'zh-CN', 'zh-Hant': 'zh-TW', 'tl-PH': 'tl' };

/** One for each text, or nothing. Texts that come back as they went count as nothing. */
async function translate(texts: string[], languageCode: string): Promise<Translation[] | undefined> {
  const answer = await translateText(texts, serviceNames[languageCode] ?? languageCode);
  const translations = answer.filter((one) => typeof one === 'object');
  return translations.length && translations.length === texts.length ? translations : undefined;
}

/** Links and symbols stay as they are; the plain text between them gets its `translatedText`. */
export async function translateSignalRichText(
  runs: RichTextRun[],
  languageCode: string,
): Promise<RichTextRun[] | undefined> {
  const translations = await translate(
    runs.map(({ textType, text }) => (textType === 'TEXT' ? text : '')),
    languageCode,
  );
  return (
    translations &&
    runs.map((run, index) =>
      run.textType === 'TEXT' ? { ...run, translatedText: translations[index]?.translatedText } : run,
    )
  );
}

export type TranslatedChoice = PollChoice & { translatedText?: string };

export interface SignalTranslation {
  transformedRichTextWithTranslations: RichTextRun[];
  /** Both absent without a poll. */
  transformedPollRichTextWithTranslations?: RichTextRun[];
  pollChoicesWithTranslations?: TranslatedChoice[];
}

/** All of it, or nothing: half a translation would be taken for a whole one. */
export async function translateSignal(
  runs: RichTextRun[],
  poll: Poll | undefined,
  languageCode: string,
): Promise<SignalTranslation | undefined> {
  const transformedRichTextWithTranslations = await translateSignalRichText(runs, languageCode);
  if (!transformedRichTextWithTranslations) return undefined;
  if (!poll) return { transformedRichTextWithTranslations };

  const choices = poll.transformedChoices;
  const [question, answers] = await Promise.all([
    translateSignalRichText(poll.transformedRichText, languageCode),
    translate(
      choices.map(({ text }) => text ?? ''),
      languageCode,
    ),
  ]);
  if (!question || !answers) return undefined;
  return {
    transformedRichTextWithTranslations,
    transformedPollRichTextWithTranslations: question,
    pollChoicesWithTranslations: choices.map((choice, index) => ({
      ...choice,
      translatedText: answers[index]?.translatedText,
    })),
  };
}
