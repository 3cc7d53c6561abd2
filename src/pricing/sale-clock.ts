/*
 * Joins a minute clock with a timeout set for the next start or end of a sale.
 */
import { useEffect, useState } from "react";
import { useNow } from "../lib/hooks";
import { MINUTE_MS } from "../lib/time";
import type { ShopSale } from "./sale";

/** Returns the time, updated every minute and whenever one of the sales starts or ends. */
export function useSaleClock(
  products: Iterable<{ sale: Pick<ShopSale, "startsAt" | "endsAt"> | null } | null>,
): number {
  const minute = useNow();
  const [turn, setTurn] = useState(0);
  // The later one wins, so the time doesn't fall back to the last minute tick after a turn.
  const now = Math.max(minute, turn);

  const turns = [...products].flatMap((product) =>
    product?.sale ? [product.sale.startsAt, product.sale.endsAt] : [],
  );
  // Later turns are picked up after another tick. Without any, the minimum is Infinity.
  const next = Math.min(...turns.filter((time) => time > now && time <= now + 2 * MINUTE_MS));
  useEffect(() => {
    if (next === Number.POSITIVE_INFINITY) return;
    const timer = setTimeout(() => setTurn(next), next - Date.now());
    return () => clearTimeout(timer);
  }, [next]);
  return now;
}
