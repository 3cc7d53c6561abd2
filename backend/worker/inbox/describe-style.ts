/*
 * Measures a set of the team's replies and turns the shares that exceed a limit into short
 * instructions. Without replies each share is 0 and the length falls back to two sentences.
 */
import { isBengali } from "../zemu/language";

const sentences = new Intl.Segmenter("en", { granularity: "sentence" });

const COUNTS = ["one", "two", "three", "four", "five"];

/** Describes how the team writes its replies, as instructions for the assistant. */
export function describeStyle(replies: readonly string[]): string {
  const share = (isSo: (reply: string) => boolean): number =>
    replies.filter(isSo).length / (replies.length || 1);
  const lengths = replies
    .map((reply) => [...sentences.segment(reply)].length)
    .sort((a, b) => a - b);
  // Of ten sorted lengths this takes the ninth, so a single very long reply doesn't set the limit.
  // A result of 7 is still written as “five”, the last word in COUNTS.
  const usual = lengths[Math.floor(lengths.length * 0.8)] ?? 2;
  const most = COUNTS[Math.min(usual, COUNTS.length) - 1] ?? "two";
  const notes = [
    `Friendly and short, at most ${most} sentence${usual > 1 ? "s" : ""}.`,
    share((reply) => /\p{Extended_Pictographic}/u.test(reply)) > 0.2
      ? "A smile now and then is fine."
      : "No emoji.",
    share((reply) => /আপু|ভাই|\b(?:apu|vai|bhai)\b/i.test(reply)) > 0.15 &&
      "Call customers আপু or ভাই, as the team does.",
    share((reply) => isBengali(reply) === true) > 0.5 && "Bengali, unless they write in English.",
    share((reply) => reply.trim().endsWith("?")) > 0.3 && "Ask back what is still missing.",
  ];
  return notes.filter(Boolean).join(" ");
}
