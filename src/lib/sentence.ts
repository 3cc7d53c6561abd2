/** A text in both languages. */
export type Bilingual = { en: string; bn: string };

/**
 * A text for people whose language the code doesn't know, such as an error's reason. Texts that
 * only staff read are in English only.
 */
export type Sentence = string | Bilingual;

export const inEnglish = (sentence: Sentence): string =>
  typeof sentence === "string" ? sentence : sentence.en;

export const inBengali = (sentence: Sentence): string =>
  typeof sentence === "string" ? sentence : sentence.bn;

/** Builds a text that contains other sentences: `inBoth((say) => `${code}: ${say(reason)}`)`. */
export const inBoth = (write: (say: (sentence: Sentence) => string) => string): Bilingual => ({
  en: write(inEnglish),
  bn: write(inBengali),
});

/** Reads an English text and its Bengali translation, which is empty when there is none. */
export const storedSentence = (en: string, bn: string): Bilingual => ({ en, bn: bn || en });

/** For names and texts that people have written: they aren't translated. */
export const untranslated = (text: string): Bilingual => ({ en: text, bn: text });

/** Joins sentences with spaces and skips empty ones. */
export const joinSentences = (...sentences: Sentence[]): Bilingual =>
  inBoth((say) => sentences.map(say).filter(Boolean).join(" "));
