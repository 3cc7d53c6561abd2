import { readEditConflicts } from "../lib/edit-conflicts";
import { asRecord, isRecord } from "../lib/records";
import { offlineText, type Result, refuse } from "../lib/result";
import type { Sentence } from "../lib/sentence";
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

export type CallOptions = {
  /** Shown when the back end's message isn't written for users. */
  fallback: Sentence;
  /** Time-out in milliseconds; 70 seconds by default. */
  timeout?: number;
  /** Begins the console line of a failure. */
  tag?: string;
  /**
   * True when calling it twice has the same effect as once. It is then retried when its answer is
   * lost.
   */
  isRepeatable?: boolean;
};

type Name = keyof Operations;

/** Calls a named operation of the back end. Returns errors; never throws. */
export async function callOperation<N extends Name>(
  name: N,
  payload: Parameters<Operations[N]>[0],
  options: CallOptions,
): Promise<Result<ReturnType<Operations[N]>>> {
  const { fallback, timeout = 70_000, tag = `[operation] ${name} failed:`, isRepeatable } = options;
  try {
    const [{ httpsCallable }, { functions }] = await Promise.all([
      import("firebase/functions"),
      import("./functions"),
    ]);
    const { data } = await httpsCallable(functions, name, { timeout })(payload);
    return { ok: true, data: data as ReturnType<Operations[N]> };
  } catch (error) {
    console.error(tag, error);
    const code = refusalCode(error);
    if (isRepeatable && code === "internal") {
      return callOperation(name, payload, { ...options, isRepeatable: false });
    }
    const inGeneral = navigator.onLine === false ? offlineText(fallback) : fallback;
    const reason = (FOR_PEOPLE.includes(code) && sentenceForPeople(error)) || inGeneral;
    const { meanwhile } = detailsOf(error);
    return {
      ...refuse(reason, code),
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
