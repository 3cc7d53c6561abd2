/*
 * Supplies made-up orders through a hook with the shape of a live list, so that screens can be
 * shown without a server.
 */
import { useEffect, useReducer, useState } from "react";
import type { ServiceKind } from "../../base/services";
import type { LiveList } from "../../platform/live";

/**
 * Resolves after 0.7 seconds; used for loading and for `approve`.
 */
const pause = () => new Promise((resolve) => setTimeout(resolve, 700));

export type ExampleOrder = {
  id: string;
  kind: ServiceKind;
  status: string;
  buyer: string;
  total: number;
  approve: () => Promise<unknown>;
};

const STATUSES = ["awaiting_bkash_confirmation", "confirmed", "delivered"];
const KINDS: ServiceKind[] = ["shop", "proxy", "auction"];
const BUYERS = ["Nusrat Jahan", "Rafiqul Islam", "Farzana Akter", "Tanvir Ahmed"];

/**
 * Status changes with each row and kind every three rows, so nine rows cover all pairs. Row 4 is
 * "ZM-4104", a confirmed proxy order with a total of 850 + 31676 % 24000 = 8526.
 */
const ORDERS: ExampleOrder[] = Array.from({ length: 360 }, (_, at) => ({
  id: `ZM-${4100 + at}`,
  kind: KINDS[Math.floor(at / 3) % 3] ?? "shop",
  status: STATUSES[at % 3] ?? "",
  buyer: BUYERS[at % 4] ?? "",
  total: 850 + ((at * 7919) % 24_000),
  approve: pause,
}));

/** Behaves like a live query: first loading, then rows. */
export function useExampleOrders(): LiveList<ExampleOrder> {
  const [attempt, retry] = useReducer((count: number) => count + 1, 0);
  // Starts at -1, which differs from attempt 0, so the first render is loading.
  const [answered, setAnswered] = useState(-1);
  useEffect(() => {
    let current = true;
    // An answer to an older attempt, or after unmounting, is dropped.
    pause().then(() => current && setAnswered(attempt));
    return () => {
      current = false;
    };
  }, [attempt]);
  const loading = answered !== attempt;
  return { rows: loading ? [] : ORDERS, loading, failed: false, retry };
}
