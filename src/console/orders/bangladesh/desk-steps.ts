/*
 * Sorts orders into the five steps of the Bangladesh desk and works out what staff need to see for
 * each. One table describes the steps, another maps order statuses to them, and the grouping joins
 * the two with the time an order has waited. Everything is computed from the orders and the moment
 * passed in, with nothing kept between calls. Parcels of the flying step can then be grouped once
 * more by who carries them.
 */
import { DAY_MS } from "../../../lib/time";
import type { Order } from "../../../order/order";
import { extraDueBdt, toCollectBdt } from "../../../order/order-money";
import type { OrderStatus, PAID_ORDER_STATUSES, StatusTable } from "../../../order/status";
import { stageEnteredAtMs } from "../../../staff/orders/timer";

type Step = {
  label: string;
  hint: string;
  /**
   * The status that the step's button sets, with the button's text; null where the desk has
   * nothing more to do.
   */
  next: { status: OrderStatus; label: string } | null;
  /** Days until an order counts as late; null for never. */
  lateAfter: number | null;
  tone: string;
};

/**
 * The order of the entries is the order of the steps on the desk. "as const satisfies" checks each
 * entry against Step and still keeps the exact keys, from which BdDeskStepKey is made.
 */
const STEPS = {
  pack: {
    label: "Weighed — pack it",
    hint: "Weighed at Zemora Japan. Pack it, then mark it ready.",
    next: { status: "ready_to_ship", label: "Packed — ready" },
    lateAfter: 3,
    tone: "#6D28D9",
  },
  handover: {
    label: "Give to a traveler",
    hint: "Packed. Write who carries it (name + flight) — tick several to give them to one traveler.",
    next: { status: "shipped", label: "Give to traveler" },
    lateAfter: 7,
    tone: "#B45309",
  },
  flying: {
    label: "With the traveler",
    hint: "On the way to Bangladesh. When it lands, hand it to the courier (add their tracking).",
    next: { status: "in_transit", label: "Landed — to courier" },
    lateAfter: 5,
    tone: "#1D4ED8",
  },
  courier: {
    label: "In Bangladesh",
    hint: "With the courier (or office pickup). Collect anything still due, then mark delivered.",
    next: { status: "delivered", label: "Delivered" },
    lateAfter: 5,
    tone: "#0F766E",
  },
  delivered: {
    label: "Delivered (14 days)",
    hint: "Delivered in the last 14 days.",
    next: null,
    lateAfter: null,
    tone: "#166534",
  },
} as const satisfies Record<string, Step>;

export type BdDeskStepKey = keyof typeof STEPS;

export type BdDeskStep = Step & { key: BdDeskStepKey };

/** Steps of a parcel from the weigh-in in Japan to the customer. */
export const BD_DESK_STEPS: BdDeskStep[] = Object.entries<Step>(STEPS).map(([key, step]) => ({
  key: key as BdDeskStepKey,
  ...step,
}));

const STEP_AT: StatusTable<typeof PAID_ORDER_STATUSES, BdDeskStepKey | null> = {
  confirmed: null,
  processing: "pack",
  ready_to_ship: "handover",
  shipped: "flying",
  in_transit: "courier",
  delivered: "delivered",
  completed: null,
};

const DELIVERED_SHOWN_MS = 14 * DAY_MS;

/** Null for orders that still have to be bought or weighed. */
export function bdDeskStep({ kind, status, weighIn }: Order): BdDeskStepKey | null {
  // Processing covers both sides of the weigh-in, so the status alone can't tell whether a parcel
  // is ready to pack.
  if (kind !== "proxy" || (status === "processing" && !weighIn)) return null;
  // Statuses that the table doesn't list, such as cancelled, give undefined, which becomes null
  // here.
  return STEP_AT[status] ?? null;
}

/**
 * Packing is timed from the weigh-in, since the order may have been processing for long before
 * that. Without a weigh-in time, and in the other steps, the time of reaching the status counts.
 */
const bdStepSince = (order: Order): number =>
  (order.status === "processing" && order.weighIn?.at) || stageEnteredAtMs(order);

export type BdDeskRow = {
  id: string;
  order: Order;
  /** When the order reached this step, and full days since then. */
  sinceMs: number;
  days: number;
  isLate: boolean;
  /** The open balance, and the part of it for extra weight. */
  dueBdt: number;
  extraDueBdt: number;
  /** 0 before the weigh-in. */
  kg: number;
};

/** Orders by step: longest waiting first, but latest delivery first. */
export function groupBdDesk(
  orders: readonly Order[],
  now: number,
): Record<BdDeskStepKey, BdDeskRow[]> {
  const groups: Record<BdDeskStepKey, BdDeskRow[]> = {
    pack: [],
    handover: [],
    flying: [],
    courier: [],
    delivered: [],
  };
  for (const order of orders) {
    const key = bdDeskStep(order);
    if (!key) continue;
    const { lateAfter }: Step = STEPS[key];
    const sinceMs = bdStepSince(order);
    // Compared in milliseconds and not in full days: exactly 14 days is still shown, a millisecond
    // more is not.
    if (key === "delivered" && now - sinceMs > DELIVERED_SHOWN_MS) continue;
    // A time slightly ahead of now would give -1 and is held at 0.
    const days = Math.max(0, Math.floor((now - sinceMs) / DAY_MS));
    // Late begins on the day of the limit: packing, with a limit of 3, is late at 72 hours but not
    // at 71. For the weight, a charged weight of 0 or none falls back to the measured one, then to
    // 0.
    groups[key].push({
      id: order.id,
      order,
      sinceMs,
      days,
      isLate: lateAfter !== null && days >= lateAfter,
      dueBdt: toCollectBdt(order),
      extraDueBdt: extraDueBdt(order),
      kg: order.weighIn?.chargedKg || order.weighIn?.weightKg || 0,
    });
  }
  for (const rows of Object.values(groups)) rows.sort((a, b) => a.sinceMs - b.sinceMs);
  // Must follow the sort above, which has put the oldest delivery first.
  groups.delivered.reverse();
  return groups;
}

export type TravelerGroup = { name: string; rows: BdDeskRow[]; kg: number; days: number };

/** Parcels by traveller, longest on the way first. */
export function groupByTraveler(rows: readonly BdDeskRow[]): TravelerGroup[] {
  const groups = new Map<string, TravelerGroup>();
  // Sorts a copy, as the caller's rows must stay in their order. A Map keeps the order of
  // insertion, so the group with the oldest parcel comes out first.
  for (const row of [...rows].sort((a, b) => a.sinceMs - b.sinceMs)) {
    const name = row.order.tracking?.carrierName.trim() || "Traveler not written";
    // The key ignores case, while the name shown is the spelling on the group's oldest parcel.
    const group = groups.get(name.toLowerCase()) ?? { name, rows: [], kg: 0, days: 0 };
    group.rows.push(row);
    group.kg += row.kg;
    group.days = Math.max(group.days, row.days);
    groups.set(name.toLowerCase(), group);
  }
  return [...groups.values()];
}
