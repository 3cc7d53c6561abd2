import { useEffect, useEffectEvent, useReducer, useState } from "react";
import type { Result } from "../lib/result";
import type { Sentence } from "../lib/sentence";
import type { LiveDocument } from "./live";

type Answer<T> = { question: string; attempt: number; result: Result<T | null> };

/**
 * Sends a request once and returns its state like a live read. Without a question nothing is
 * sent; a new question starts again. The last answer stays while `retry` sends the request again.
 */
export function useRequest<T>(
  question: string | null | undefined,
  ask: (question: string) => Promise<Result<T | null>>,
): LiveDocument<T> & {
  /** The reason of the failure; empty unless `failed`. */
  reason: Sentence;
} {
  const [attempt, retry] = useReducer((count: number) => count + 1, 0);
  const [answer, setAnswer] = useState<Answer<T> | null>(null);
  const send = useEffectEvent(ask);
  useEffect(() => {
    if (!question) return;
    let isCurrent = true;
    send(question).then((result) => isCurrent && setAnswer({ question, attempt, result }));
    return () => {
      isCurrent = false;
    };
  }, [question, attempt]);

  const latest = answer?.question === question ? answer?.result : undefined;
  const result = latest?.ok || answer?.attempt === attempt ? latest : undefined;
  return {
    value: result?.ok ? result.data : null,
    loading: Boolean(question) && !result,
    failed: result?.ok === false,
    reason: result?.ok === false ? result.reason : "",
    retry,
  };
}
