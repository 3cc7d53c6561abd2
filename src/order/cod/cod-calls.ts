import { list, number, type ReadBy, record, text, word } from "../../lib/record-table";

/** An order is cancelled after this many unanswered calls. */
export const COD_MAX_NO_ANSWER = 3;

export const CALL_OUTCOME_LABELS = {
  no_answer: "No answer",
  confirmed: "Confirmed",
  declined: "Buyer said no",
  wrong_number: "Wrong number",
} as const;

export type CallOutcome = keyof typeof CALL_OUTCOME_LABELS;

export const COD_CALL = record({
  atMs: number(),
  outcome: word<CallOutcome>(),
  by: text(),
  note: text(),
});

export type CodCall = ReadBy<typeof COD_CALL>;

export const COD_CALLS_COLLECTION = "v4CodCalls";

/**
 * The calls that staff made about a checkout, by its key. They are stored apart from its orders,
 * which buyer and sellers may read.
 */
export const COD_CALLS = record({
  calls: list(COD_CALL),
  /** When the last call was made, so that staff pages read only the recent ones. */
  lastCallMs: number(),
});

export const countNoAnswer = (calls: readonly CodCall[]): number =>
  calls.filter(({ outcome }) => outcome === "no_answer").length;

/** Why a checkout is cancelled, and the outcome to record for the call. */
export const COD_CANCEL_REASONS = {
  cod_no_answer: { label: `No answer after ${COD_MAX_NO_ANSWER} calls`, outcome: null },
  cod_declined: { label: "Buyer does not want it any more", outcome: "declined" },
  cod_wrong_number: { label: "Wrong or switched-off number", outcome: "wrong_number" },
} as const satisfies Record<string, { label: string; outcome: CallOutcome | null }>;

export type CodCancelReason = keyof typeof COD_CANCEL_REASONS;
