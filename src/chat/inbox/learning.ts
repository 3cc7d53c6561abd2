import { anyNumber, flag, type ReadBy, record, text } from "../../lib/record-table";
import { asRecord } from "../../lib/records";

/** The progress of learning from past chats. */
export const toLearnState = record({
  conversations: anyNumber,
  /** The number of team replies that were learned. */
  saved: anyNumber,
  /** The number of skipped replies, by reason. */
  skipped: (stored: unknown): Record<string, number> =>
    Object.fromEntries(
      Object.entries(asRecord(stored)).map(([reason, count]) => [reason, anyNumber(count)]),
    ),
  done: flag,
  /** The start of the period; 0 for all chats. */
  sinceMs: anyNumber,
  startedAt: anyNumber,
  updatedAt: anyNumber,
  error: text(),
});

export type LearnState = ReadBy<typeof toLearnState>;

/** Reasons for skipping a reply. */
export const LEARN_SKIP_LABELS = {
  money: "had prices or payment details",
  numbers: "had phone or account numbers",
  old_bot: "were the old bot",
  already_known: "already learned",
  media_only: "photos only",
  too_long: "too long",
  too_short: "emoji only",
};

/** The periods to choose from, in days; 0 for all chats. */
export const LEARN_RANGES = [
  [90, "Last 3 months"],
  [365, "Last 12 months"],
  [0, "Everything"],
] as const;

/**
 * "Left out 7: 4 had prices or payment details, 3 photos only."; empty when nothing was skipped.
 */
export function skippedText({ skipped }: LearnState): string {
  const known = Object.entries(LEARN_SKIP_LABELS)
    .map(([reason, label]) => ({ label, count: skipped[reason] ?? 0 }))
    .filter(({ count }) => count > 0);
  if (known.length === 0) return "";
  const total = known.reduce((sum, { count }) => sum + count, 0);
  const parts = known.map(({ label, count }) => `${count.toLocaleString()} ${label}`);
  return `Left out ${total.toLocaleString()}: ${parts.join(", ")}.`;
}
