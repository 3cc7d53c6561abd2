import { latinDigits } from "../../../src/lib/numbers";

const COUNTS: Record<string, number> = { one: 1, two: 2, three: 3, four: 4, five: 5 };

const sentences = new Intl.Segmenter("en", { granularity: "sentence" });

/** Shortens a text to its first sentences, and keeps a link with the sentence before it. */
function shorten(text: string, most: number): string {
  if (/https?:\/\//.test(text)) return text;
  const all = [...sentences.segment(text)].map(({ segment }) => segment);
  return all.slice(0, most).join("").trim();
}

const EMOJI = / ?(?:\p{Extended_Pictographic}\uFE0F?)+/gu;

const quoted = (notes: string, verb: string): string =>
  new RegExp(`${verb}[^.“"]*[“"]([^”"]+)[”"]`, "iu").exec(notes)?.[1] ?? "";

/**
 * Applies the style notes to an answer: "never more than three sentences" or "short", "no emoji",
 * "begin with “…”", "end with “…”".
 */
export function applyStyle(parts: readonly string[], notes: string): string[] {
  const [, count] = /(\d|one|two|three|four|five) sentences?/i.exec(latinDigits(notes)) ?? [];
  const most = count ? (COUNTS[count.toLowerCase()] ?? Number(count)) : 0;
  const isShort = /\b(?:short|brief)\b|ছোট/i.test(notes);
  const noEmoji = /\b(?:no|without|never use) emojis?\b/i.test(notes);
  if (parts.length === 0) return [];
  const styled = parts.map((part) => {
    const short = most || isShort ? shorten(part, most || 3) : part;
    return noEmoji ? short.replace(EMOJI, "") : short;
  });
  const [first = "", ...others] = styled;
  const begun = [quoted(notes, "begin"), first].filter(Boolean).join(" ");
  const last = quoted(notes, "end");
  const all = [begun, ...others];
  return last ? [...all.slice(0, -1), `${all.at(-1)} ${last}`] : all;
}
