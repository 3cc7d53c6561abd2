import { retryDelay } from "../lib/connection";
import { readEditConflicts } from "../lib/edit-conflicts";
import { asRecord, isRecord } from "../lib/records";
import { NOT_SENT, offlineText, type Result, refuse, UNKNOWN_OUTCOME } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import { MINUTE_MS } from "../lib/time";
import type { Operations } from "../operations";

/** Error codes that a back end may return. */
type RefusalCode =
  | "cancelled"
  | "invalid-argument"
  | "deadline-exceeded"
  | "not-found"
  | "already-exists"
  | "permission-denied"
  | "resource-exhausted"
  | "failed-precondition"
  | "aborted"
  | "out-of-range"
  | "unimplemented"
  | "internal"
  | "unavailable"
  | "unknown"
  | "unauthenticated";

/**
 * With these codes the back end's message is written for users; other messages are for
 * developers.
 */
const FOR_PEOPLE: readonly (RefusalCode | undefined)[] = [
  "invalid-argument",
  "not-found",
  "already-exists",
  "permission-denied",
  "resource-exhausted",
  "failed-precondition",
  "aborted",
  "unauthenticated",
];

/** With these codes the request may have been carried out, or may still be. */
const WITHOUT_ANSWER: readonly (RefusalCode | undefined)[] = [
  "internal",
  "unavailable",
  "deadline-exceeded",
  "cancelled",
  "unknown",
];

const TRY_AGAIN: Sentence = {
  en: "The connection broke before an answer came, so this may be done already. Try again to be sure: it is never done twice.",
  bn: "উত্তর আসার আগেই সংযোগ কেটে গেছে, কাজটি হয়তো হয়ে গেছে। নিশ্চিত হতে আবার চেষ্টা করুন, একই কাজ দুবার হবে না।",
};

const LOOK_FIRST: Sentence = {
  en: "The connection broke before an answer came, so this may be done already. Reload the page and look before you try again.",
  bn: "উত্তর আসার আগেই সংযোগ কেটে গেছে, কাজটি হয়তো হয়ে গেছে। আবার চেষ্টা করার আগে পেজটি রিফ্রেশ করে দেখে নিন।",
};

export type CallOptions = {
  /** Shown when the back end's message isn't written for users. */
  fallback: Sentence;
  /** Shown when nobody knows whether it was done. There is a general text for this. */
  unknown?: Sentence;
  /** Time-out for all attempts together, in milliseconds. */
  timeout?: number;
  /** Begins the console line of a failure. */
  tag?: string;
  /**
   * True when calling it twice has the same effect as once. It is then retried when its answer is
   * lost.
   */
  isRepeatable?: boolean;
  /** True when it changes nothing. A lost answer is then an ordinary failure, after retries. */
  isRead?: boolean;
};

type Name = keyof Operations;

const MOST_ATTEMPTS = 3;

/** Each attempt gets more time than the one before; together they take `timeout`. */
async function callAgain<T>(call: (timeout: number) => Promise<T>, timeout: number): Promise<T> {
  for (let attempt = 1; ; attempt++) {
    try {
      return await call((timeout * attempt) / 6);
    } catch (error) {
      if (attempt === MOST_ATTEMPTS || !WITHOUT_ANSWER.includes(refusalCode(error))) throw error;
      if (attempt > 1) await retryDelay();
    }
  }
}

/**
 * Calls a named operation of the back end. Returns errors; never throws. When the answer is lost,
 * `isUnknown` is true for the result.
 */
export async function callOperation<N extends Name>(
  name: N,
  payload: Parameters<Operations[N]>[0],
  options: CallOptions,
): Promise<Result<ReturnType<Operations[N]>>> {
  const { fallback, timeout = MINUTE_MS, tag = `[operation] ${name} failed:` } = options;
  const { isRead = false, isRepeatable = isRead } = options;
  let isSent = false;
  try {
    const [{ httpsCallable }, { functions }] = await Promise.all([
      import("firebase/functions"),
      import("./functions"),
    ]);
    isSent = navigator.onLine !== false;
    const call = (ms: number) => httpsCallable(functions, name, { timeout: ms })(payload);
    const { data } = await (isRepeatable && isSent ? callAgain(call, timeout) : call(timeout));
    return { ok: true, data: data as ReturnType<Operations[N]> };
  } catch (error) {
    console.error(tag, error);
    const code = refusalCode(error);
    if (isSent && !isRead && WITHOUT_ANSWER.includes(code)) {
      const { unknown = fallback && (isRepeatable ? TRY_AGAIN : LOOK_FIRST) } = options;
      return refuse(unknown, UNKNOWN_OUTCOME);
    }
    const inGeneral = navigator.onLine === false ? offlineText(fallback) : fallback;
    const reason = (FOR_PEOPLE.includes(code) && sentenceForPeople(error)) || inGeneral;
    const { meanwhile } = detailsOf(error);
    return {
      ...refuse(reason, isSent ? code : NOT_SENT),
      ...(isRecord(meanwhile) && { meanwhile: readEditConflicts(meanwhile) }),
    };
  }
}

const detailsOf = (error: unknown) => asRecord((error as { details?: unknown } | null)?.details);

const refusalCode = (error: unknown): RefusalCode | undefined =>
  (error as { code?: string } | null)?.code?.replace(/^functions\//, "") as RefusalCode | undefined;

function sentenceForPeople(error: unknown): Sentence {
  const { message: en, messageBn: bn } = detailsOf(error);
  if (typeof en === "string") return typeof bn === "string" ? { en, bn } : en;
  // The SDK adds the HTTP status to the message. A message of a single word is only an error
  // code.
  const { message = "" } = error as { message?: string };
  const words = message.replace(/\s*\[\d{3}\]$/, "");
  return words.includes(" ") ? words : "";
}
