/** A text in both languages. */
export type Bilingual = { en: string; bn: string };

/**
 * A text that reaches people from where no language is known, such as a reason for a refusal. What
 * only staff and sellers read is English alone.
 */
export type Sentence = string | Bilingual;

export const inEnglish = (sentence: Sentence): string =>
  typeof sentence === "string" ? sentence : sentence.en;

export const inBengali = (sentence: Sentence): string =>
  typeof sentence === "string" ? sentence : sentence.bn;

/** A text with sentences inside: `inBoth((say) => `${code}: ${say(reason)}`)`. */
export const inBoth = (write: (say: (sentence: Sentence) => string) => string): Bilingual => ({
  en: write(inEnglish),
  bn: write(inBengali),
});

/** What is stored as an English text and its Bengali, which is empty where nobody has translated it. */
export const storedSentence = (en: string, bn: string): Bilingual => ({ en, bn: bn || en });

/** A name, or what somebody has written: nobody translates it. */
export const sameInBoth = (text: string): Bilingual => ({ en: text, bn: text });

/** Sentences one after the other, without the empty ones. */
export const joinSentences = (...sentences: Sentence[]): Bilingual =>
  inBoth((say) => sentences.map(say).filter(Boolean).join(" "));
