import { useEffect, useReducer, useRef, useState } from "react";
import { useNow, useStore } from "../lib/hooks";
import { reuseEqual } from "../lib/reuse-equal";
import { SECOND_MS } from "../lib/time";
import type { Operations } from "../operations";
import type { LiveState } from "../platform/live";
import { callOperation } from "../platform/operations";
import { ownWrites } from "../platform/transaction";
import { useOpenOrders } from "./staff-orders";

type Name = keyof Operations;

/** Pause between two calls with the same request, because orders may change all the time. */
const PAUSE_MS = SECOND_MS;

/** People type several letters: only the last request counts. */
const TYPING_MS = 100;

type Answer<N extends Name> = { to: string; value: ReturnType<Operations[N]> | null };

type OrderAnswer<N extends Name> = LiveState & {
  /**
   * Null until the first answer. A new request keeps the previous answer until its own comes.
   */
  value: ReturnType<Operations[N]> | null;
  /** False while the value answers an earlier request. */
  isCurrent: boolean;
};

/**
 * What an operation says about all orders, finished ones too. It is asked again when an open order
 * changes, since finished ones don't change before they are open again, when this page has written
 * something, and each minute for the rest. `rows` are other live records on which the answer
 * depends. Null asks nothing.
 */
export function useOrderAnswer<N extends Name>(
  name: N,
  request: Parameters<Operations[N]>[0] | null,
  rows?: readonly unknown[],
): OrderAnswer<N> {
  const isWanted = request !== null;
  const { rows: open, loading: isOpening } = useOpenOrders(isWanted);
  const isAsked = isWanted && !isOpening;
  const minute = useNow();
  const written = useStore(ownWrites);
  const wanted = JSON.stringify(request);
  const [attempt, retry] = useReducer((count: number) => count + 1, 0);
  const [answer, setAnswer] = useState<Answer<N> | null>(null);
  const last = useRef({ wanted: "", atMs: 0, sent: 0, shown: 0 });

  // biome-ignore lint/correctness/useExhaustiveDependencies: a change or a new attempt asks again.
  useEffect(() => {
    if (!isAsked) return;
    const ask = async () => {
      const call = ++last.current.sent;
      Object.assign(last.current, { wanted, atMs: Date.now() });
      const result = await callOperation(name, JSON.parse(wanted), { fallback: "", isRead: true });
      // A slow answer must not replace a newer one.
      if (last.current.wanted !== wanted || call < last.current.shown) return;
      last.current.shown = call;
      setAnswer((before) => {
        if (result.ok) return { to: wanted, value: reuseEqual(before?.value, result.data) };
        return before?.to === wanted ? before : { to: wanted, value: null };
      });
    };
    const { wanted: before, atMs } = last.current;
    const isTyping = before !== "" && before !== wanted;
    const rest = isTyping ? TYPING_MS : Math.max(0, atMs + PAUSE_MS - Date.now());
    const timer = setTimeout(ask, rest);
    return () => clearTimeout(timer);
  }, [isAsked, name, wanted, open, rows, written, attempt, minute]);

  const value = (isWanted && answer?.value) || null;
  return {
    value,
    isCurrent: value !== null && answer?.to === wanted,
    loading: isWanted && answer === null,
    failed: isWanted && answer !== null && value === null,
    retry,
  };
}
