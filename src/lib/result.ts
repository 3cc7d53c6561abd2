import type { EditConflicts } from "./edit-conflicts";
import { inEnglish, type Sentence } from "./sentence";

export type Refusal = {
  ok: false;
  /** Shown next to the button that was pressed. */
  reason: Sentence;
  /** The platform's error code. */
  code?: string | undefined;
  /** Conflicting changes by somebody else that have to be decided first. */
  meanwhile?: EditConflicts;
};

/** The outcome of an action that may fail. */
export type Result<Data = void> = { ok: true; data: Data } | Refusal;

export const DONE: Result = { ok: true, data: undefined };

export const refuse = (reason: Sentence, code?: string): Refusal => ({
  ok: false,
  reason,
  ...(code && { code }),
});

/** The code when the answer was lost: nobody knows whether it was done. */
export const UNKNOWN_OUTCOME = "unknown";

/** The code when the browser was offline, so that nothing was sent. */
export const NOT_SENT = "not-sent";

export const isUnknown = (result: { ok: true } | Refusal): boolean =>
  !result.ok && result.code === UNKNOWN_OUTCOME;

/** Throw this inside of `attempt`: its text becomes the reason that people read. */
export class Refused extends Error {
  readonly refusal: Refusal;

  constructor(reason: Sentence, more: Pick<Refusal, "meanwhile"> = {}) {
    super(inEnglish(reason));
    this.refusal = { ...refuse(reason), ...more };
  }
}

export const messageOf = (error: unknown): string =>
  error instanceof Error ? error.message : String(error);

export const NO_CONNECTION: Sentence = {
  en: "No internet connection. Check your network and try again.",
  bn: "ইন্টারনেট সংযোগ নেই। সংযোগ দেখে আবার চেষ্টা করুন।",
};

const NO_ANSWER: Sentence = {
  en: "No answer came. Check your connection and try again.",
  bn: "কোনো উত্তর আসেনি। ইন্টারনেট সংযোগ দেখে আবার চেষ্টা করুন।",
};

/** Says that there is no connection when the browser is offline, unless the text already does. */
export const offlineText = (text: Sentence): Sentence =>
  inEnglish(text).includes("connection") ? text : NO_CONNECTION;

/** Doesn't say that it failed: a write may have arrived although its answer was lost. */
export const unansweredText = (): Sentence =>
  navigator.onLine === false ? NO_CONNECTION : NO_ANSWER;

const codeOf = (error: unknown) => (error as { code?: string } | null)?.code;

/** True when the server could not be reached. */
export const wasUnanswered = (error: unknown): boolean =>
  ["unavailable", "storage/retry-limit-exceeded"].includes(codeOf(error) ?? "");

/** True when the access rules denied it. */
export const wasForbidden = (error: unknown): boolean => codeOf(error) === "permission-denied";

/**
 * Shows the error's own message, or this text when it has none. The messages are in English, so
 * Bengali readers always get this text.
 */
export const messageOr =
  (fallback: Sentence) =>
  (error: unknown): Sentence => {
    if (wasUnanswered(error)) return unansweredText();
    const message = messageOf(error) || inEnglish(fallback);
    return typeof fallback === "string" ? message : { en: message, bn: fallback.bn };
  };

/**
 * Runs an action that may fail and returns its outcome; never throws. `tag` begins the console
 * line of a failure, `fallback` is the text that people read.
 */
export async function attempt<Data>(
  work: () => Promise<Data>,
  { tag, fallback }: { tag: string; fallback: Sentence | ((error: unknown) => Sentence) },
): Promise<Result<Data>> {
  try {
    return { ok: true, data: await work() };
  } catch (error) {
    if (error instanceof Refused) return error.refusal;
    console.error(tag, error);
    if (typeof fallback === "function") return refuse(fallback(error));
    return refuse(wasUnanswered(error) ? unansweredText() : fallback);
  }
}

/** Runs an action for one item after the other; returns the items for which it failed. */
export async function attemptEach<Item>(
  items: readonly Item[],
  work: (item: Item) => Promise<Result<unknown>>,
): Promise<{ item: Item; reason: Sentence }[]> {
  const refused: { item: Item; reason: Sentence }[] = [];
  for (const item of items) {
    const answer = await work(item);
    if (!answer.ok) refused.push({ item, reason: answer.reason });
  }
  return refused;
}
