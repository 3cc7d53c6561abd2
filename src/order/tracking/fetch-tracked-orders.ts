import { callOperation } from "../../platform/operations";
import type { TrackedOrder } from "../operations";

const TIMEOUT_MS = 20_000;

export type TrackResult =
  | { ok: true; mode: "phone" | "ref"; phone: string; orders: TrackedOrder[] }
  /** "rate_limited", "network", or "invalid" for a text that is no number of either kind. */
  | { ok: false; error: string; orders: [] };

/** Looks orders up by phone number or order number; `phone` opens the sums of an order. */
export async function fetchTrackedOrders(q: string, phone?: string): Promise<TrackResult> {
  const answer = await callOperation(
    "trackOrders",
    { q, ...(phone && { phone }) },
    { fallback: "", timeout: TIMEOUT_MS, tag: "[order tracking] trackOrders failed:" },
  );
  if (!answer.ok) return { ok: false, error: "network", orders: [] };
  const { data } = answer;
  if (!data.ok) return { ok: false, error: data.error || "invalid", orders: [] };
  return {
    ok: true,
    mode: data.mode === "phone" ? "phone" : "ref",
    phone: data.phone ?? "",
    orders: data.orders ?? [],
  };
}
