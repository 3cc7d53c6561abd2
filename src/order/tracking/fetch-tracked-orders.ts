import { callOperation } from "../../platform/operations";
import type { TrackedOrder } from "../operations";

const TIMEOUT_MS = 20_000;

export type TrackResult =
  | { ok: true; mode: "phone" | "ref"; phone: string; orders: TrackedOrder[] }
  /** "rate_limited", "network", or "invalid" when the text is neither kind of number. */
  | { ok: false; error: string; orders: [] };

/**
 * Finds orders by phone number or order number; with `phone`, an order number also returns
 * private details.
 */
export async function fetchTrackedOrders(q: string, phone?: string): Promise<TrackResult> {
  const answer = await callOperation(
    "trackOrders",
    { q, ...(phone && { phone }) },
    {
      fallback: "",
      timeout: TIMEOUT_MS,
      tag: "[order tracking] trackOrders failed:",
      isRead: true,
    },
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
