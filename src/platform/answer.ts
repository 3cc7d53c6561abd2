import { useEffect, useEffectEvent, useReducer, useState } from "react";
import type { Result } from "../lib/result";
import type { LiveDocument } from "./live";

type Answer<T> = { question: string; attempt: number; result: Result<T | null> };

/**
 * Asks once for what nobody has to follow, and tells of it as a live read does. Nothing is asked
 * without a question; another one starts afresh.
 */
export function useAnswer<T>(
  question: string | null | undefined,
  ask: (question: string) => Promise<Result<T | null>>,
): LiveDocument<T> {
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

  const isAnswered = answer?.question === question && answer?.attempt === attempt;
  const result = isAnswered ? answer?.result : undefined;
  return {
    value: result?.ok ? result.data : null,
    loading: Boolean(question) && !result,
    failed: result?.ok === false,
    retry,
  };
}
