import { answerWithin } from "../lib/connection";
import type { Sentence } from "../lib/sentence";
import { MINUTE_MS } from "../lib/time";
import { auth } from "./handles";
import { WORKER_URL } from "./settings";

export type WorkerAnswer<Data> =
  | ({ ok: true } & { data: Data })
  /** `status` is 0 without a response; `body` is the parsed response, if it could be read. */
  | { ok: false; status: number; error: Sentence; code?: string; body?: unknown };

export type WorkerRequest = {
  method?: "GET" | "POST";
  query?: Record<string, string>;
  body?: unknown;
  /** Sends the signed-in user's ID token too. */
  signedIn?: boolean;
  signal?: AbortSignal;
  /** True when calling it twice has the same effect as once. It is retried after a lost answer. */
  isRepeatable?: boolean;
};

/** Sends a request to the assistant worker. Returns errors; never throws. */
export async function callWorker<Data>(
  path: string,
  { isRepeatable = false, ...request }: WorkerRequest = {},
): Promise<WorkerAnswer<Data>> {
  const answer = await ask<Data>(path, request);
  const isLost = !answer.ok && answer.status === 0;
  return isLost && isRepeatable ? ask(path, request) : answer;
}

async function ask<Data>(
  path: string,
  { method = "POST", query, body, signedIn = false, signal }: WorkerRequest,
): Promise<WorkerAnswer<Data>> {
  try {
    const headers: Record<string, string> = {};
    if (body !== undefined) headers["Content-Type"] = "application/json";
    const token = signedIn ? await auth.currentUser?.getIdToken() : undefined;
    if (token) headers.Authorization = `Bearer ${token}`;
    const search = query ? `?${new URLSearchParams(query)}` : "";
    const response = await answerWithin(
      MINUTE_MS,
      fetch(`${WORKER_URL}${path}${search}`, {
        method,
        headers,
        body: body === undefined ? undefined : JSON.stringify(body),
        signal,
      }),
    );
    const { ok, status } = response;
    // An error from a gateway may not be JSON.
    const data = await response.json().catch((error) => (ok ? Promise.reject(error) : null));
    if (ok && data?.success !== false) return { ok: true, data };
    const { error = "", messageBn: bn, code } = data ?? {};
    return { ok: false, status, error: bn ? { en: error, bn } : error, code, body: data };
  } catch {
    return { ok: false, status: 0, error: "" };
  }
}
