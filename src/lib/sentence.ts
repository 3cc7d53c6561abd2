/**
 * A text that reaches people from where no language is known, such as a reason for a refusal. What
 * only staff and sellers read is English alone.
 */
export type Sentence = string | { en: string; bn: string };

export const inEnglish = (sentence: Sentence): string =>
  typeof sentence === "string" ? sentence : sentence.en;

export const inBengali = (sentence: Sentence): string =>
  typeof sentence === "string" ? sentence : sentence.bn;

/** A text with sentences inside: `inBoth((say) => `${code}: ${say(reason)}`)`. */
export const inBoth = (write: (say: (sentence: Sentence) => string) => string): Sentence => ({
  en: write(inEnglish),
  bn: write(inBengali),
});

/** A text of a page that stands in a table, for `t(...text)`. */
export type Both = readonly [en: string, bn: string];
