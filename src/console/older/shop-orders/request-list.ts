/*
 * Decides how shop requests are counted, filtered and dated in the list. The tiles and the tabs
 * each judge a request by its status, and BEING_BOUGHT is shared by both. The functions are pure
 * and get the current time from the caller.
 */
import { startOfDay } from "../../../lib/time";
import type { ShopRequest, ShopRequestStatus } from "../../../older/shop-request";

const BEING_BOUGHT: ShopRequestStatus[] = [
  "payment_confirmed",
  "finding_traveler",
  "traveler_assigned",
  "item_purchased",
];

const isOneOf = ({ status }: ShopRequest, statuses: ShopRequestStatus[]): boolean =>
  statuses.some((one) => one === status);

type Tile = { label: string; counts: (request: ShopRequest, now: number) => boolean };

export const TILES: Tile[] = [
  { label: "Pending Quote", counts: (request) => isOneOf(request, ["pending_quote"]) },
  {
    label: "Payment Pending",
    counts: (request) => isOneOf(request, ["quote_sent", "payment_pending"]),
  },
  {
    label: "Active Orders",
    // Goods in transit count as active here, while the "active" tab leaves them to a tab of their
    // own.
    counts: (request) => isOneOf(request, [...BEING_BOUGHT, "in_transit"]),
  },
  {
    label: "Delivered Today",
    // Requests hardly change after delivery, so the last change serves as the delivery date.
    counts: (request, now) =>
      isOneOf(request, ["delivered", "completed"]) && request.updatedAt >= startOfDay(now),
  },
];

export const SHOP_ORDER_FILTERS = [
  { key: "all", label: "All" },
  { key: "pending_quote", label: "Pending Quote" },
  { key: "payment_pending", label: "Payment" },
  { key: "active", label: "Active" },
  { key: "in_transit", label: "In Transit" },
  { key: "delivered", label: "Delivered" },
  { key: "cancelled", label: "Cancelled" },
];

export function isShown(request: ShopRequest, filter: string): boolean {
  if (filter === "active") return isOneOf(request, BEING_BOUGHT);
  // Every other key must equal a status exactly, or its tab stays empty.
  return filter === "all" || request.status === filter;
}

/**
 * Largest first, because the search takes the first unit that fits.
 */
const UNITS = [
  [86_400, "d"],
  [3_600, "h"],
  [60, "m"],
] as const;

/** "3h ago", in full units; empty until the server time has arrived. */
export function requestTimeAgo({ createdAt }: Pick<ShopRequest, "createdAt">, now: number): string {
  if (!createdAt) return "";
  // A device clock that runs behind the server would give a negative age; it becomes 0.
  const seconds = Math.max(0, Math.floor((now - createdAt) / 1_000));
  // 7,300 seconds miss the day but reach the hour, giving "2h ago"; below 60 it counts seconds.
  const [size, unit] = UNITS.find(([least]) => seconds >= least) ?? [1, "s"];
  return `${Math.floor(seconds / size)}${unit} ago`;
}
