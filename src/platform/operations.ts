import type { Operations } from "../operations";

/** Codes of the platform under which a back end refuses. */
export type RefusalCode =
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

export type Answer<Data> =
  { ok: true; data: Data } | { ok: false; reason: string; code: RefusalCode | undefined };

export type CallOptions = {
  /** What people read when the back end's own words are not for them. */
  fallback: string;
  /** Refusals whose own message people may read. */
  readable?: readonly RefusalCode[];
  /** Milliseconds to wait; 70 seconds unless given. */
  timeout?: number;
  /** Opens the line that a failure writes to the console. */
  tag?: string;
};

type Name = keyof Operations;

/** Calls a named operation of the back end. It answers; it never throws. */
export async function callOperation<N extends Name>(
  name: N,
  payload: Parameters<Operations[N]>[0],
  { fallback, readable = [], timeout = 70_000, tag = `[operation] ${name} failed:` }: CallOptions,
): Promise<Answer<ReturnType<Operations[N]>>> {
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
    const message = code && readable.includes(code) ? messageForPeople(error) : "";
    return { ok: false, reason: message || fallback, code };
  }
}

const refusalCode = (error: unknown): RefusalCode | undefined =>
  (error as { code?: string } | null)?.code?.replace(/^functions\//, "") as RefusalCode | undefined;

function messageForPeople(error: unknown): string {
  const { message = "", details } = error as { message?: string; details?: { message?: unknown } };
  if (typeof details?.message === "string") return details.message;
  // The SDK adds the HTTP status to the message.
  return message.replace(/\s*\[\d{3}\]$/, "");
}
